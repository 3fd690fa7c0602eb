import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';

/** What made the old wager that very purchase. */
const ofThePurchase = [
  'id',
  'requestId',
  'serialNumber',
  'status',
  'error',
  'drawId',
  'drawIds',
  'drawStartDate',
  'drawEndDate',
  'discountAmount',
  'promotion',
  'subscriptionId',
  'playslipId',
  'voucherCode',
] as const;

/** A wager as a new one, which the player can change and play. */
export const again = (played: WagerModel) => {
  const attributes = structuredClone(played.attributes);
  for (const name of ofThePurchase) delete attributes[name];
  return new WagerModel(attributes);
};
