import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagerutils } from './WagerUtils';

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
  'paymentType',
  'paymentAmount',
  'discountAmount',
  'promotion',
  'subscriptionId',
  'playslipId',
  'voucherCode',
] as const;

/** A wager as a new one, paid in money, which the player can change and play. */
export const again = (played: WagerModel) => {
  const attributes = structuredClone(played.attributes);
  for (const name of ofThePurchase) delete attributes[name];
  const wager = new WagerModel(attributes);
  // Prices and rules know a bet type by its label, and the platform has a name of its own for it.
  const betType = wagerutils.getBetTypeLabel(wager, wager.get('betType'));
  return betType ? wager.set('betType', betType) : wager;
};
