/*
 * Plays the life of gift vouchers: one player buys a gift, another enters its code and accepts it,
 * and the money is credited. A gift is stored with its sender, so finding one means going through
 * the gifts of all players. It starts as ACTIVE, becomes NOT_PAID when the code is entered and
 * VALIDATED when accepted, or DELETED when rejected; `moveTo` guards these steps. Who gave and who
 * took a gift is kept for the checks and stripped from answers.
 */
import { buy, credit } from 'site/externalServices/qb/js/mock/buying';
import { type DemoPlayer, PlayerPart, players, sameName, signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import { inRange, pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, sale } from 'site/js/mock/MockHandler';

type State = 'ACTIVE' | 'NOT_PAID' | 'CONFIRMED' | 'VALIDATED' | 'DELETED' | 'CANCELLED' | 'EXPIRED';

interface Receiver {
  name?: string | null;
  email?: string | null;
  phoneNumber?: string | null;
  message?: string | null;
}

/** Money in cents. */
interface Gift {
  code: string;
  externalId: string;
  type: 'GIFT_VOUCHER';
  state: State;
  voucherValue: { value: number; valueType: 'MONEY' };
  voucherPayment: { amount: number; paymentId: string; paymentType: 'MONEY' };
  issueTime: number;
  expirationTime: number;
  lastUpdateTime: number;
  /** The giver is called by name. */
  gift: { name: string; creator: string; giftAttributes: null };
  giftReceiver: Receiver;
}

/**
 * The two ids decide whose lists a gift appears in. They must not reach the client, so a stored
 * gift goes through `shown` before it is answered.
 */
interface KeptGift extends Gift {
  /** The id of who paid for it; nobody of this device when absent. */
  giver?: string;
  /** The id of who has entered its code. */
  taker?: string;
}

const day = 86_400_000;

const giftOf = (
  code: string,
  value: number,
  creator: string,
  giftReceiver: Receiver,
  state: State = 'ACTIVE',
): Gift => ({
  code,
  externalId: crypto.randomUUID(),
  type: 'GIFT_VOUCHER',
  state,
  voucherValue: { value, valueType: 'MONEY' },
  voucherPayment: { amount: value, paymentId: crypto.randomUUID(), paymentType: 'MONEY' },
  issueTime: Date.now(),
  expirationTime: Date.now() + 30 * day,
  lastUpdateTime: Date.now(),
  gift: { name: `Gift ${value} of MONEY`, creator, giftAttributes: null },
  giftReceiver,
});

const nameOf = ({ personalInfo }: DemoPlayer) => [personalInfo.firstName, personalInfo.lastName].join(' ');
const addressOf = ({ personalInfo }: DemoPlayer) => personalInfo.emails.PERSONAL.address;

const received: [code: string, value: number, state: State][] = [
  ['A6CD92NE', 500, 'ACTIVE'],
  ['K3MP71TX', 1000, 'NOT_PAID'],
  ['R8VB45QW', 2500, 'CONFIRMED'],
  ['H2JN68YD', 150, 'VALIDATED'],
  ['T9FG03LC', 500, 'DELETED'],
  ['W5XS82ZA', 1500, 'CANCELLED'],
  ['B7QE19UK', 1000, 'EXPIRED'],
];

const demoGifts = (demo: DemoPlayer): KeptGift[] => {
  const me = { name: nameOf(demo), email: addressOf(demo), message: 'Good luck!' };
  const friend = { name: 'Joan%20Field', email: 'joan.field@example.com', message: 'Happy%20birthday' };
  const payment = ledger.of(demo).orders.find(({ items }) => items[0]?.type === 'GIFT_VOUCHER');
  // Takes the time of the order that paid for the gift, so that the gift and its booking tell of
  // the same moment. Without such an order it counts as sent now.
  const issueTime = payment?.timestampCreate ?? Date.now();
  return [
    { ...giftOf('P4LD26VR', 200, nameOf(demo), friend, 'VALIDATED'), issueTime, giver: demo.id },
    ...received.map(([code, value, state]) => giftOf(code, value, 'Joan Field', me, state)),
  ];
};

/** No mail arrives, so that codes have to be known: GIFT0001 is the first. */
const sentCode = /^GIFT(\d+)$/;

/** Those that a player has sent; with Demo stand those from outside, too. */
const gifts = new PlayerPart('gifts', (player) => (player.profile.userName === 'Demo' ? demoGifts(player) : []));

/** What was sent here stays with whom it was sent to, as if it came from outside. */
players.handovers.push((before, after) => {
  // Demo gifts are left behind, as they are made anew. The sent ones lose their giver, so they no
  // longer count as sent by this player, but they keep code, state and taker.
  const sent = gifts.of(before).filter(({ code }) => sentCode.test(code));
  gifts.of(after).push(...sent.map(({ giver, ...gift }) => gift));
});

const allGifts = () => players.all.flatMap((player) => gifts.of(player));

const giftWith = (code?: string) => {
  const gift = allGifts().find((one) => one.code === code);
  if (!gift) throw new Refusal('VOUCHER_NOT_FOUND');
  return gift;
};

const shown = ({ giver, taker, ...gift }: KeptGift): Gift => gift;

/**
 * Once a code was entered, the taker alone counts, even if the gift was addressed to somebody
 * else. Until then the e-mail address decides.
 */
const isMine = ({ taker, giftReceiver }: KeptGift) => {
  const me = signedIn();
  return taker ? taker === me.id : sameName(giftReceiver.email ?? '', addressOf(me));
};

const list = (request: InterceptedRequest) => {
  const { id } = signedIn();
  const ownership = request.query.get('ownership-type');
  const states = request.query.get('states')?.split(',');
  // Without an ownership, gifts sent and gifts received are both listed; OWNER leaves out the
  // first kind and CREATOR the second.
  const wanted = allGifts()
    .filter((gift) => (ownership !== 'OWNER' && gift.giver === id) || (ownership !== 'CREATOR' && isMine(gift)))
    .filter(({ state }) => states?.includes(state) ?? true)
    .filter(({ issueTime }) => inRange(request, issueTime));
  const { items, envelope } = pageOf(request, wanted);
  return { body: { ...envelope, vouchers: items.map(shown) } };
};

const nextCode = () => {
  const numbers = allGifts().map(({ code }) => Number(sentCode.exec(code)?.[1] ?? 0));
  // Other codes count as 0, so P4LD26VR beside GIFT0001 leads to GIFT0002. The extra 0 covers an
  // empty list, where `Math.max` would give -Infinity.
  return `GIFT${String(Math.max(0, ...numbers) + 1).padStart(4, '0')}`;
};

const send = (request: InterceptedRequest) => {
  const { giftReceiver, voucherValue } = bodyOf<Partial<Gift>>(request);
  const value = voucherValue?.value ?? 0;
  // Written as `!(value > 0)` so that a value that is not a number is refused along with zero and
  // negative ones.
  if (!giftReceiver?.name || !(giftReceiver.email || giftReceiver.phoneNumber) || !(value > 0)) {
    throw new Refusal('VOUCHER_INVALID');
  }
  const giver = signedIn();
  const gift = giftOf(nextCode(), value, nameOf(giver), giftReceiver);
  // Paid before it is stored: when the purchase is refused by an error, no gift is left behind.
  buy({ comment: 'Gift payment', items: [{ type: 'GIFT_VOUCHER', price: value, description: 'Gift', data: gift }] });
  gifts.of().push({ ...gift, giver: giver.id });
  return { body: gift };
};

/**
 * The check comes first, so a refused step leaves the gift untouched. After it, the stored object
 * itself is changed and a copy without the ids is returned.
 */
const moveTo = (gift: KeptGift, state: State, from: readonly State[]) => {
  if (!from.includes(gift.state)) throw new Refusal('VOUCHER_WRONG_STATE');
  return shown(Object.assign(gift, { state, lastUpdateTime: Date.now() }));
};

const entered: State[] = ['NOT_PAID', 'CONFIRMED'];
/**
 * The other four states are final here: no step leads out of them.
 */
const open: State[] = ['ACTIVE', ...entered];

/** A gift belongs to the first who enters its code. */
const enterCode = ({ parameters }: InterceptedRequest) => {
  const gift = giftWith(parameters.code);
  const { id } = signedIn();
  if (gift.giver === id) throw new Refusal('SELF_GIFT_FORBIDDEN');
  if (gift.taker && gift.taker !== id) throw new Refusal('VOUCHER_WRONG_STATE');
  // The state is checked before the taker is set, so a gift that is already over gets no taker.
  // The same player may enter the code again, which sets a CONFIRMED gift back to NOT_PAID.
  const body = moveTo(gift, 'NOT_PAID', open);
  gift.taker = id;
  return { body };
};

const accept = (request: InterceptedRequest) => {
  const gift = giftWith(bodyOf<Gift>(request).code);
  if (!isMine(gift)) throw new Refusal('VOUCHER_WRONG_STATE');
  // The move has to come before the credit: a second attempt finds the gift VALIDATED and fails
  // here, before any money is added.
  const body = moveTo(gift, 'VALIDATED', entered);
  credit({ amount: gift.voucherValue.value, type: 'VALUE LOAD', comment: `Gift from ${gift.gift.creator}` });
  return { body };
};

/** Links do it for a player who is not signed in. */
const reject = (request: InterceptedRequest) => {
  const { code, reason } = bodyOf<{ code: string; reason?: string }>(request);
  if (!reason) throw new Refusal('VOUCHER_INVALID');
  moveTo(giftWith(code), 'DELETED', open);
  return { body: {} };
};

export const initialize = () => {
  const path = '/vouchers/gift';
  answer({ verb: 'GET', path, reply: list });
  sale({ verb: 'POST', path, reply: send });
  answer({ verb: 'PUT', path, reply: accept });
  answer({
    verb: 'GET',
    path: '/vouchers/:code/gift',
    reply: ({ parameters }) => ({ body: shown(giftWith(parameters.code)) }),
  });
  answer({ verb: 'PUT', path: '/vouchers/:code/gift/verify', reply: enterCode });
  answer({ verb: 'PUT', path: '/v2/vouchers', reply: reject });
};
