/*
 * Builds the purchases that a demo player has already made when the demonstration begins.
 * pastPurchases chooses a history by user name; the longer one mixes hand-picked orders with
 * everyday plays and sorts them by age. Wagers come from wagerFor, which prices them by the game's
 * rules and fills the boards with random numbers, so the numbers differ on each call while the
 * prices stay the same. The results are Purchase objects with a few extra facts about their past.
 */
import { type RuleSet, rulesOf } from './api/v1/draw-games/rules/ruleSets';
import { einstantGames } from './api/v2/einstant-games/games';
import { generateNumbers } from './generateNumbers';
import type { InstantGameWager } from './instantPlays';
import type { SentWager } from './lotteryTransactions';
import { instantGameItem, type Purchase, type PurchaseItem, wagerItem } from './purchases';

/**
 * Fills one row. Whatever a game lacks, such as bonus numbers or a bet type, is left out of the
 * board altogether instead of being set to undefined.
 */
const boardOf = (rules: RuleSet, multiplier: boolean): SentWager['boards'][number] => {
  const { minSecondarySelections: bonus = 0, secondarySelectionsHighNumber: highestBonus = 0 } = rules;
  // Games with named draws take digits from 0 to 9, each drawn on its own, so a digit may repeat.
  // The others ask generateNumbers for numbers from 1 up to the game's highest.
  const numbers = rules.drawNames
    ? Array.from({ length: rules.minPrimarySelections }, () => Math.floor(10 * Math.random()))
    : generateNumbers([], rules.maxPrimarySelections, 1, rules.primarySelectionsHighNumber);
  // The numbers are random either way; this only decides whether the row is labelled as picked by
  // the machine or by the player.
  const isQuickPick = Math.random() < 0.5;
  return {
    multiplier,
    ...(rules.drawNames && { betType: 'Str' }),
    primarySelections: numbers.map(String),
    primarySelectionsQuickpicked: isQuickPick,
    quickPickCount: isQuickPick ? numbers.length : 0,
    quickpick: isQuickPick,
    ...(bonus && {
      secondarySelections: generateNumbers([], bonus, 1, highestBonus).map(String),
      secondarySelectionsQuickpicked: isQuickPick,
      secondaryQuickPickCount: isQuickPick ? bonus : 0,
    }),
  };
};

/** Quick picks that the game's rules allow. */
export const wagerFor = (
  gameName: string,
  { plays = 1, duration = 1, multiplier = false }: { plays?: number; duration?: number; multiplier?: boolean } = {},
): SentWager => {
  const rules = rulesOf(gameName);
  // Price of one play in one draw. With a basePrice of 200 and a multiplierPrice of 100, two plays
  // over three draws cost 300 * 2 * 3 = 1800, while the stake field below stays at 200.
  const stake = rules.basePrice + (multiplier ? (rules.multiplierPrice ?? 0) : 0);
  // Of Lotto two rows are one play.
  const rows = gameName === 'loto' ? 2 * plays : plays;
  // The price counts plays and not rows, so two plays of loto have four boards but are charged as
  // two.
  return {
    type: 'NORMAL',
    gameName,
    duration,
    delay: 0,
    ...(rules.drawNames && { drawNames: ['EVENING'] }),
    price: stake * plays * duration,
    stake: rules.basePrice,
    boards: Array.from({ length: rows }, () => boardOf(rules, multiplier)),
    discountAmount: 0,
    status: null,
    error: null,
  };
};

interface PastPurchase extends Purchase {
  /**
   * May be a fraction: 0.25 is six hours.
   */
  daysAgo: number;
  /** It was called off at once, and paid back. */
  isVoided?: boolean;
  /** So many numbers of its first play were drawn. */
  hits?: number;
}

/**
 * Derived from the second parameter of wagerFor, so new options there are accepted here as well.
 */
type Play = Parameters<typeof wagerFor>[1];

/**
 * The changes replace whole fields of the finished wager and nothing is recalculated, so a change
 * of boards needs its own price, as in frontPair. They reach only the wager; fields of the item
 * itself, such as outcome, are spread over the result by the caller.
 */
const played = (game: string, play?: Play, changes?: Partial<SentWager>): PurchaseItem =>
  wagerItem({ ...wagerFor(game, play), ...changes });

/** Three months of a game that is drawn twice a week. */
const subscribed = (game: string, subscription: PurchaseItem['subscription'] = {}): PurchaseItem => ({
  ...played(game, { duration: 26 }),
  type: 'SUBSCRIPTION',
  subscription,
});

/**
 * Looks the game up by versionId, not by id. An unknown number throws, so a wrong entry shows up
 * as soon as the history is built.
 */
const instantGame = (revealVersionId: number, play: Partial<InstantGameWager>): PurchaseItem => {
  const game = einstantGames.find(({ versionId }) => versionId === revealVersionId);
  if (!game) throw new Error(`there is no instant game ${revealVersionId}`);
  const { id, name: revealName, price, organizationName, productId, lotteryGridNumber } = game;
  const wager = { revealId: Number(id), revealVersionId, revealName, organizationName, productId, lotteryGridNumber };
  // The play comes last and may override any field before it. A game without a price counts as 0.
  return instantGameItem({ ...wager, wagerType: 'BUY', amount: price ?? 0, ...play });
};

const lost = { playResult: 'LOSE', prizeValue: 0, prizeDivision: null };

/**
 * The amount is in dollars, unlike the prices in cents: with a basePrice of 200, three plays come
 * to 600, and $2 off leaves the 400 set on the order that uses it.
 */
const discount = { prizeType: 'DISCOUNT', description: '$2 off', prize: { discountPrize: { amount: 2 } } };

/**
 * Built on call because wagerFor draws new numbers each time.
 */
const freeTicket = () => ({
  prizeType: 'FREE_TICKET',
  description: 'A free Lotto play for five plays',
  freeTickets: { ...wagerFor('loto'), price: 0, status: 'SUCCESS', promotion: { prizeType: 'FREE_TICKET' } },
});

/** With Vexa Match. */
const frontPair: Partial<SentWager> = {
  price: 150,
  addonPlayed: true,
  addonWagers: [{ boards: [{ selections: ['1'], stake: 100 }] }],
  boards: [{ multiplier: true, betType: 'Frn2', primarySelections: ['7', '6'] }],
};

/**
 * Paid in points, 200 unless stated. The code goes into both the reference and the item's data, so
 * the two agree.
 */
const voucher = (daysAgo: number, voucherCode: string, price = 200): PastPurchase => ({
  daysAgo,
  product: 'VOUCHER',
  reference: `VOU_PAY_${voucherCode}`,
  items: [{ type: 'VOUCHER', price, inPoints: true, data: { voucherCode } }],
});

/** One of each kind that an order history may tell of. */
const particularOrders = (): Omit<PastPurchase, 'daysAgo'>[] => [
  { items: [subscribed('pwrb', { autoRenew: true })] },
  { items: [subscribed('csh5', { status: 'PENDING' })] },
  { items: [subscribed('loto'), { type: 'DISCOUNT', price: -150, data: { discountAmount: 150 } }] },
  { items: [{ ...played('pwrb', { plays: 3 }, { promotion: discount }), price: 400 }] },
  { items: [played('csh5', { plays: 2 }, { paymentType: 'POINTS', paymentAmount: 200 }), played('mega')] },
  { items: [instantGame(498, lost), instantGame(462, lost)] },
  {
    id: '5d0c8a1e-36f2-4b97-8c04-e1f7a92b6d38',
    items: [
      played('pwrb', { plays: 5 }, { promotion: freeTicket() }),
      { ...played('loto', {}, { price: 0 }), type: 'FREE_WAGER' },
    ],
    hits: 3,
  },
  { items: [played('mega'), { ...played('c4l'), outcome: 'FAILED' }] },
  {
    items: [
      { ...played('life'), outcome: 'FAILED' },
      { ...subscribed('c4l'), outcome: 'FAILED' },
    ],
  },
  { items: [{ ...played('pck3', {}, frontPair), addOnPrize: 500 }] },
  { items: [played('loto')], isVoided: true },
];

/**
 * The order matters: demoPurchases repeats the list from its third entry on.
 */
const usualPlays: [game: string, play?: Play][] = [
  ['pwrb', { plays: 2, multiplier: true }],
  ['mega', { duration: 2 }],
  ['loto', { plays: 2 }],
  ['pck3'],
  ['csh5', { plays: 3 }],
  ['c4l'],
  ['pck4'],
];

const demoPurchases = (): PastPurchase[] => {
  // Seven plays and then the last five again make twelve orders, each with its own random numbers.
  const usualOrders = [...usualPlays, ...usualPlays.slice(2)].map(([game, play]) => ({ items: [played(game, play)] }));
  const orders = [...particularOrders(), ...usualOrders];
  // The 11 particular and 12 usual orders lie a quarter of a day apart, from 23 / 4 = 5.75 days
  // ago down to 0.25. The other entries are not written in order of age, so the closing sort is
  // what puts the oldest first; entries of equal age keep the order they have here.
  return [
    { daysAgo: 120, items: [subscribed('mega', { autoRenew: true, renewalStatus: 'RENEW_FAILED' })] },
    { daysAgo: 96, items: [subscribed('loto', { autoRenew: true, renewalStatus: 'RENEWED' })] },
    { daysAgo: 50, items: [subscribed('c4l', { status: 'CANCELED' })] },
    { daysAgo: 45, items: [subscribed('life', { status: 'TERMINATED' })] },
    voucher(45, 'DF5TYQ3S'),
    ...orders.map((order, index) => ({ ...order, daysAgo: (orders.length - index) / 4 })),
    voucher(9, 'M4XPLB7K', 100),
    voucher(4, 'RT8VHCD2'),
    { daysAgo: 3, comment: 'Gift payment', items: [{ type: 'GIFT_VOUCHER', price: 200, description: 'Gift' }] },
    voucher(1, 'KQZ3WMNA'),
    // Most of the points that all of this has earned: 300 are left.
    { daysAgo: 0.6, items: [played('pwrb', { plays: 7 }, { paymentType: 'POINTS', paymentAmount: 1400 })] },
  ].sort((one, other) => other.daysAgo - one.daysAgo);
};

/** It was sent, and no answer came. */
const unansweredPurchase = (): PastPurchase => {
  // The same id goes on the purchase and on its wager. buy looks up earlier orders by such an id
  // and settles one that is still pending instead of charging again.
  const requestId = crypto.randomUUID();
  return { daysAgo: 1, requestId, items: [{ ...played('pwrb', {}, { requestId }), outcome: 'PENDING' }] };
};

/** What a demo player has bought before the demonstration begins, oldest first. */
export const pastPurchases = (userName: string): PastPurchase[] => {
  // Names must match exactly, including case; any other player starts without a history.
  if (userName === 'Demo') return demoPurchases();
  if (userName !== 'LowBalanceUser') return [];
  // Already oldest first, so no sort is needed. The game has been started but not played to its
  // end.
  return [{ daysAgo: 2, items: [instantGame(327, { revealStatus: 'STARTED' })] }, unansweredPurchase()];
};
