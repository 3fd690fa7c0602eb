/*
 * Supplies the starting state of demo accounts: limits, message preferences, pockets and sample
 * subscriptions. The exports are functions that build new objects on each call, because balances
 * are later changed in place: changeMoney and buy add to and subtract from the pockets directly. A
 * shared constant would let one player's purchases show up in another player's account.
 */
import type { Pocket } from 'site/js/utils/session/PlayerData';

/** Money in cents; what a new player of the built-in platform starts with. */

const period = { valueLeft: null, status: 'ACTIVE', beginTime: null, freezeEndTime: null, endTime: null };

/**
 * Copies the fields of period into each limit, so limits built from it share no object. The value
 * is in cents: 10_000 is $100.00.
 */
const limit = (type: string, value: number, currentPeriodBeginTime: number) => ({
  ...period,
  type,
  value,
  currentPeriodBeginTime,
  currentPeriodEndTime: null,
});

/**
 * The entries ending in Max stand beside the ordinary ones as separate limits, told apart by their
 * type alone.
 */
export const standardLimits = () => [
  limit('Reserve Daily Game', 10_000, 1392794426053),
  limit('Reserve Monthly Game', 10_000, 1392794426634),
  limit('Reserve Weekly Game', 10_000, 1392794426064),
  limit('Reserve Daily Game Max', 999_999, 0),
  limit('Reserve Weekly Game Max', 9_999_999, 0),
  limit('Reserve Monthly Game Max', 99_999_999, 0),
];

/**
 * Called once for each of the four blackout times, so that switching one on leaves the others off.
 */
const noBlackout = () => ({ enabled: false, startTime: '00:00', endTime: '00:00' });
/**
 * Called separately for pushClients and sms, so that a change to one channel does not reach the
 * other.
 */
const fewMessages = () => ({ ALARM: true, PROMOTION: false, MAINTENANCE: true, ALERT: false });

/**
 * Only email starts with all four kinds of message on; the other two channels begin with ALARM and
 * MAINTENANCE.
 */
export const standardPreferences = () => ({
  preferredChannel: 'EMAIL',
  pushClients: fewMessages(),
  sms: fewMessages(),
  email: { ALARM: true, PROMOTION: true, MAINTENANCE: true, ALERT: true },
  smsVerified: false,
  emailVerified: false,
  emailFormat: 'HTML',
  smsPersonalBlackoutTime: noBlackout(),
  smsGlobalBlackoutTime: noBlackout(),
  pushClientPersonalBlackoutTime: noBlackout(),
  pushClientGlobalBlackoutTime: noBlackout(),
});

/**
 * A record with a single pocket under the key wallet. In emptyPockets the pocket of that type is
 * found under default instead, which is the key that changeMoney reads.
 */
export const wallet = (balance: number): Record<string, Pocket> => ({
  wallet: { type: 'wallet', balance, currency: 'USD' },
});

/**
 * Starts at zero. For winningPocket, changeMoney then keeps the balance from exceeding that of the
 * default pocket.
 */
const money = (type: string): Pocket => ({ type, balance: 0, frozenBalance: null, currency: 'USD' });
/**
 * The null currency marks a balance that is counted in points, not in cents.
 */
const points = (type: string, balance: number): Pocket => ({ type, balance, frozenBalance: null, currency: null });

/** No money, but points to play with. */
export const emptyPockets = (): Record<string, Pocket> => ({
  default: money('wallet'),
  bonusPocket: money('bonusPocket'),
  gamingPocket: money('gamingPocket'),
  winningPocket: money('winningPocket'),
  points: points('points', 250),
  draw_points: points('draw_points', 1_000_000),
});

/** One subscription that has ended and was renewed, one that runs. */
export const demoSubscriptions = () => [
  {
    id: '3297',
    status: 'EXPIRED',
    autoRenew: true,
    wager: {
      type: 'SUBSCRIPTION',
      duration: 4,
      drawIds: ['2', '3', '4', '5'],
      drawId: '2',
      gameName: 'Mega Millions',
      price: 800,
      boards: [
        {
          primarySelections: ['10', '33', '35', '36', '48'],
          secondarySelections: ['29'],
          quickpick: false,
          multiplier: true,
          primarySelectionsQuickpicked: false,
          secondarySelectionsQuickpicked: false,
        },
      ],
      transactionTime: 1397807098591,
    },
    drawTimes: [1392354000000, 1392777960000, 1392958800000, 1393304400000],
    discountAmount: 0,
    renewalStatus: 'RENEWED',
    refundAmount: 0,
    created: 1397807098591,
    lastModified: 1399758787383,
  },
  {
    id: '3298',
    status: 'ACTIVE',
    autoRenew: false,
    wager: {
      type: 'SUBSCRIPTION',
      duration: 4,
      drawIds: ['3', '4', '5', '6'],
      drawId: '3',
      gameName: 'Lotto',
      price: 400,
      boards: [
        {
          primarySelections: ['11', '25', '35', '36', '39', '56'],
          quickpick: false,
          multiplier: false,
          primarySelectionsQuickpicked: false,
        },
      ],
      transactionTime: 1397810726207,
    },
    drawTimes: [1392865200000, 1393124400000, 1393470000000, 1393729200000],
    discountAmount: 0,
    renewalStatus: 'NOT_RENEWED',
    refundAmount: 0,
    created: 1397810726207,
    lastModified: 1400105232130,
  },
];
