/*
 * Turns the prizes of a draw into tables of finished text for the details page. prizesOf splits
 * them into regular, multiplied and Double Play ones; payoutTables decides which tables the game
 * gets, and the row functions write their cells. Prizes are compared by matchKey rather than by
 * the match as written, and for some of them a fixed text replaces the amount.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { freeTicket, matchKey, type Prize, prizesOf } from 'site/game/common/utils/prizesOf';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';

/** A match, how many had it, and what each was paid. */
type PayoutRow = readonly [match: string, winners: string, prize: string];

export interface PayoutTable {
  /**
   * The details page derives the ids of tab and panel from this, so a new name needs a container
   * there.
   */
  name: 'prize' | 'multiplier' | 'doubleplay';
  title: string;
  columns: readonly string[];
  rows: readonly PayoutRow[];
}

/**
 * Taken off their object, so neither may depend on `this`.
 */
const { formatNumber, ticketAmount } = commonutils;
const texts = common.winningNumberDetails;
const none = '-';

/** Prizes that are no amount, or not the one that the platform names. */
const namedPrizes: Record<string, Record<string, string | undefined> | undefined> = {
  powerball: { '5/5+PB': common.jackpot },
  megamillions: { '5/5+Mega': common.jackpot },
  luckyforlife: { '5/5+LB': common.thousandDollarsADay, '5/5': common.twentyFiveThousandDollarsAYear },
  cashforlife: { '5/5+CB': common.thousandDollarsADay, '5/5': common.thousandDollarsAWeek },
};
const freeTicketPrize = 'Free Tkt';
/**
 * Shown whatever amount the draw gives for this match; other Double Play prizes show their own.
 */
const topDoublePlay = { key: '5/5+PB', prize: '$10,000,000' };

/**
 * The default steps in only for `undefined`, so a caller can pass on a lookup that found nothing
 * and still get the amount.
 */
const rowOf = ({ match, winners, amount }: Prize, prize = ticketAmount(amount)): PayoutRow => [
  match,
  formatNumber(winners),
  prize,
];

const regularRow = ({ classname }: GameConfig, prize: Prize) => {
  const key = matchKey(prize.match);
  // Comes before the named prizes and replaces the match as well: `3/6 Free Tkt` with an amount of
  // 0 becomes `3/6` and `Free Tkt`.
  if (key === freeTicket.key) return rowOf({ ...prize, match: freeTicket.match }, freeTicketPrize);
  return rowOf(prize, namedPrizes[classname]?.[key]);
};

/** A jackpot is not multiplied. */
const multipliedRow = ({ classname }: GameConfig, { match }: Prize, multiplied: readonly Prize[]): PayoutRow => {
  const key = matchKey(match);
  const prize = multiplied.find((other) => matchKey(other.match) === key);
  // Dashes also stand in when no multiplied prize has this match. In powerball `5/5` finds its
  // multiplied $2,000,000, while `5/5+PB` has a named prize and gets dashes even if a multiplied
  // one was found.
  return prize && !namedPrizes[classname]?.[key] ? rowOf(prize) : [match, none, none];
};

/** What a draw paid: with its numbers alone, with the game's multiplier, and in Double Play. */
export const payoutTables = (game: GameConfig, draw: DrawInfoModel): PayoutTable[] => {
  const { isPowerball, isMega, displayName, i18n } = game;
  const { regular, multiplied, doublePlay } = prizesOf(draw);
  const columns = [texts.match, texts.winners, texts.prizeAmount];
  // The regular table is there for every game, even without rows, and comes first, which makes it
  // the open tab.
  const tables: PayoutTable[] = [
    {
      name: 'prize',
      title: `${isPowerball ? `${displayName} ` : ''}${common.prizesPaid}`,
      columns,
      rows: regular.map((prize) => regularRow(game, prize)),
    },
  ];
  // The rows run over the regular prizes, so this table lists the same matches in the same order
  // as the first, whatever was multiplied.
  if (isPowerball || isMega) {
    tables.push({
      name: 'multiplier',
      title: isPowerball ? common.prizePayoutsMultiplier.powerball : common.prizePayoutsMultiplier.megamillions,
      columns: [
        texts.match,
        `${texts.winnersWith}\u00a0${i18n.megaplier}`,
        `${texts.prizeAmountWith}\u00a0${i18n.megaplier}`,
      ],
      rows: regular.map((prize) => multipliedRow(game, prize, multiplied)),
    });
  }
  // The game alone is not enough: the draw must have Double Play numbers too, or the table is left
  // out.
  if (isPowerball && draw.hasDoublePlayWinningNumbers()) {
    tables.push({
      name: 'doubleplay',
      title: common.prizePayoutsDoublePlay.powerball,
      columns,
      rows: doublePlay.map((prize) =>
        rowOf(prize, matchKey(prize.match) === topDoublePlay.key ? topDoublePlay.prize : undefined),
      ),
    });
  }
  return tables;
};
