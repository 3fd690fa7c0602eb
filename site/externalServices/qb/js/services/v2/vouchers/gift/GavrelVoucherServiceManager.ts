/*
 * Reads, creates, claims, accepts and rejects gift vouchers, and keeps the one gift that is being
 * prepared. Each operation goes through the shared request helpers with an address and an error
 * key, and resolves to the model or collection that they give back. The prepared gift is state of
 * the module: setGiftData fills it in steps, getGiftData hands it out, and the caller passes its
 * attributes to createVoucher. Sending does not empty it; clearGiftData does, which also runs on
 * logout.
 */
import { type GavrelVoucher, GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { GavrelVouchersCollection } from 'site/externalServices/qb/js/models/GavrelVouchersCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { readAllPages } from 'site/externalServices/qb/js/utils/readAllPages';
import { readFilled, write, writePurchase } from 'site/externalServices/qb/js/utils/request';
import { BaseModel } from 'site/js/models/BaseModel';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

const keys = {
  list: 'ERROR.KTS.Vouchers.Gift.GetVouchers',
  read: 'ERROR.KTS.Vouchers.Gift.GetVoucher',
  create: 'ERROR.KTS.Vouchers.Gift.CreateVoucher',
  verify: 'ERROR.KTS.Vouchers.Gift.VerifyVoucher',
  accept: 'ERROR.KTS.Vouchers.Gift.AcceptVoucher',
  reject: 'ERROR.KTS.Vouchers.Gift.RejectVoucher',
} as const;

interface VoucherFilter {
  ownershipType?: 'OWNER' | 'CREATOR';
  externalId?: string;
  states?: readonly string[];
  types?: readonly string[];
  /** Epoch milliseconds. */
  dateFrom?: number;
  dateTo?: number;
  sortBy?: string;
  sortAscending?: boolean;
  size?: number;
}

const addressOf = (filter: VoucherFilter) => {
  // Only an ascending order is sent: false and undefined both leave the parameter out.
  const parameters = {
    'ownership-type': filter.ownershipType,
    externalId: filter.externalId,
    states: filter.states,
    types: filter.types,
    'date-from': filter.dateFrom,
    'date-to': filter.dateTo,
    'sort-by': filter.sortBy,
    'sort-ascending': filter.sortAscending ? 'true' : undefined,
    size: filter.size,
  };
  // Drops undefined, '' and 0 by the first test. An empty array is truthy, but String([]) is '',
  // so the second test drops it; ['A', 'B'] stays and is written as "A,B".
  const chosen = Object.entries(parameters).filter(([, value]) => value && String(value));
  return ExternalServiceUrlBuilder.buildUrl(new GavrelVouchersCollection().url(), Object.fromEntries(chosen));
};

/** What the pages enter into the outgoing gift. */
interface GiftData {
  receiverName?: string | null;
  receiverEmail?: string | null;
  receiverNumber?: string | null;
  /** In cents. */
  amount?: string;
  personalMessage?: string | null;
}

/**
 * setGiftData looks up its target here, so a new text in GiftData needs an entry too.
 */
const receiverFields = {
  receiverName: 'name',
  receiverEmail: 'email',
  receiverNumber: 'phoneNumber',
  personalMessage: 'message',
} as const;

/** The one that the player is about to send. */
let outgoing = new GavrelVoucherModel();

/** Gifts between players. Rejects with the text for the player. */
export const GavrelVoucherServiceManager = {
  async getVouchers(filter: VoucherFilter = {}) {
    const choice = { url: addressOf(filter), mayBeLeftOut: true };
    const reading = quietly(() => readAllPages(new GavrelVouchersCollection(), 'vouchers', keys.list, choice));
    return (await reading).model;
  },

  getReceivedVouchers: () => GavrelVoucherServiceManager.getVouchers({ ownershipType: 'OWNER' }),

  getSentVouchers: () => GavrelVoucherServiceManager.getVouchers({ ownershipType: 'CREATOR' }),

  async getSentAndRecivedVouchers() {
    // Both can be called off the object because they name it instead of using `this`.
    const { getSentVouchers, getReceivedVouchers } = GavrelVoucherServiceManager;
    // The two lists are read at the same time, and a failure of either rejects the whole.
    const [sent, received] = await Promise.all([getSentVouchers(), getReceivedVouchers()]);
    return { sent, received };
  },

  async getVoucher(code: string) {
    const voucher = new GavrelVoucherModel({ code });
    return (await readFilled(voucher, keys.read, { url: voucher.getVoucherURL() })).model;
  },

  createVoucher(fields: GavrelVoucher) {
    // The fixed values come after the spreads, so they win over the caller's, while an amount in
    // voucherValue is kept.
    const voucher = new GavrelVoucherModel({
      ...fields,
      state: 'ACTIVE',
      voucherValue: { ...fields.voucherValue, valueType: 'MONEY' },
      voucherPayment: { ...fields.voucherPayment, paymentType: 'MONEY' },
    });
    return writePurchase(voucher, keys.create);
  },

  /** Makes the gift of this code the player's own, to be accepted or rejected. */
  async assignVoucher(code: string) {
    const voucher = new GavrelVoucherModel({ code, state: 'CONFIRMED' });
    const { model, response } = await write(voucher, keys.verify, { url: voucher.getVerifyURL() });
    // Without a response the model holds just what was sent, so the gift is read by its code.
    return response ? model : GavrelVoucherServiceManager.getVoucher(code);
  },

  /** Pays it into the player's wallet. The message to the giver is markup. */
  async acceptVoucher(voucher: GavrelVoucherModel, message = '') {
    const { code, state } = voucher.attributes;
    // The reply fills a new model, so the caller's voucher keeps its old state.
    const accepted = new GavrelVoucherModel({ code });
    const attrs = { code, state, giftReceiver: { message } };
    return (await write(accepted, keys.accept, { url: accepted.urlRoot(), attrs })).model;
  },

  async rejectVoucher(code: string) {
    const url = new GavrelVoucherModel().vouchersURL();
    const answer = new BaseModel({ code, reason: 'PLAYER' });
    return (await write(answer, keys.reject, { url, type: 'PUT' })).model;
  },

  /** Changes what is named, be it to nothing. */
  setGiftData({ amount, ...texts }: GiftData) {
    // A copy, so the object inside the model is not changed before `set`.
    const giftReceiver = { ...outgoing.get('giftReceiver') };
    for (const [name, text] of Object.entries(texts)) giftReceiver[receiverFields[name as keyof typeof texts]] = text;
    outgoing.set({ giftReceiver });
    // An undefined amount keeps the old one; '1500' is stored as 1500.
    if (amount !== undefined) outgoing.set({ voucherValue: { value: Number.parseInt(amount, 10) } });
    return outgoing;
  },

  getGiftData: () => outgoing,

  clearGiftData() {
    // Replaced, not emptied: a model handed out earlier keeps its values but is no longer the one
    // being filled.
    outgoing = new GavrelVoucherModel();
  },
};

messagebus.subscribe(
  EVENTS.SESSION_LOGOUT_COMPLETE,
  GavrelVoucherServiceManager,
  GavrelVoucherServiceManager.clearGiftData,
);
