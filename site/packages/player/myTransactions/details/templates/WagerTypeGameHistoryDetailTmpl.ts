/*
 * Shows a ticket of a draw game: a list of facts, then the numbers of each play. Keno and pick
 * games have facts of their own, and a ticket whose game is unknown still gets the general ones.
 * Much is read from the body in the transaction's comments, so the helpers take the whole
 * transaction and fetch that body themselves. Each helper returns a list of facts, which the main
 * template spreads into its own in the order of the page.
 */
import type { PlayerWagerModel } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { CountedNumbersTmpl } from 'site/game/common/templates/CountedNumbersTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { HistoryUtils } from '../../utils/HistoryUtils';
import { playedNumbers } from '../utils/playedNumbers';
import { AmountTmpl } from './AmountTmpl';
import { EntryFactsTmpl } from './EntryTmpl';
import type { GameDetail } from './GameDetailTmpl';

/**
 * Taken from the parameter of `EntryFactsTmpl`, so the helpers' lists always fit what it accepts.
 */
type Facts = Parameters<typeof EntryFactsTmpl>[0];

/** "2026-03-05" */
const dateText = (date: string) =>
  date ? commonutils.formatDate(`${date}T00:00Z`, common.dateFormats.historyDateFormat, 'UTC') : '';

/**
 * Keno tells its draws by number, other games by date. With a count of 0, or one that is not a
 * number, a single draw is shown instead of a first and a last.
 */
const drawFacts = (transaction: PlayerWagerModel, draws: number, isKeno?: boolean): Facts => {
  const { startDrawNumber = '', endDrawNumber = '' } = transaction.attributes;
  if (isKeno && !draws) return [[common.drawNumber, startDrawNumber]];
  if (isKeno) {
    return [
      [common.startDrawNumber, startDrawNumber],
      [common.endDrawNumber, endDrawNumber],
    ];
  }
  const body = transaction.getComments();
  const [first, last] = [transaction.getDrawStartDate(body), transaction.getDrawEndDate(body)].map(dateText);
  if (!draws) return [[common.drawDate, first ?? '']];
  return [
    [common.startDraw, first ?? ''],
    [common.endDraw, last ?? ''],
  ];
};

/**
 * Divides by the number of draws, so the caller must make sure that it is above 0. An amount of
 * -500 over 2 draws gives -250 for each.
 */
const costPerDraw = ({ attributes }: PlayerWagerModel, draws: number) => {
  const { transactionAmount = 0, transactionPointAmount: points = 0 } = attributes;
  return points > 0 ? HistoryUtils.pointsText(points / draws) : HistoryUtils.moneyText(transactionAmount / draws);
};

/**
 * The add-on's price comes from the first grid of the game's configuration, not from the ticket,
 * and is 0 for an unknown game. The prize is listed only when it is above 0.
 */
const addOnFacts = (transaction: PlayerWagerModel, game?: GameConfig): Facts => {
  const body = transaction.getComments();
  if (!transaction.getAddOnValues(body)) return [];
  const prize = Number(transaction.getAddOnAmount(body) ?? 0);
  return [[common.addOn, dollars(game?.grids?.[0]?.stake ?? 0)], prize > 0 && [common.addOnPrize, dollars(prize)]];
};

export const WagerTypeGameHistoryDetailTmpl = ({ transaction, game }: GameDetail) => {
  const { isKeno, isPickGame } = game ?? {};
  // May become NaN, which the comparisons and checks below treat like 0.
  const draws = Number(transaction.getNumberOfDraws());
  const plays = playedNumbers(transaction, game);
  const betType = game && transaction.getBetType(transaction.getComments());
  // The label needs nothing of a wager but its game's name, so a bare object stands in for one.
  const betTypeLabel = betType && wagerutils.getBetTypeLabel({ attributes: { gameName: game.apiName } }, betType);
  const modifier = isKeno ? common.multiplier : common.wagerLevelModifier;
  return html`
    ${EntryFactsTmpl([
      ...drawFacts(transaction, draws, isKeno),
      [common.id, transaction.get('id')],
      [common.wagerNoOfDraws, draws],
      isKeno === true && [common.spots, plays[0]?.primary.length ?? 0],
      isKeno === true && [common.purchasePrice, AmountTmpl(transaction.attributes)],
      isKeno === true && game?.hasStake === true && draws > 0 && [common.ticketPrice, costPerDraw(transaction, draws)],
      isPickGame === true && !!betTypeLabel && [common.playStyle, betTypeLabel],
      ...addOnFacts(transaction, game),
      !isPickGame && [modifier, transaction.getMultipiler() === '1' ? common.yes : common.no],
      [common.amount, AmountTmpl(transaction.attributes)],
    ])}
    <h2 class="card__title">${common.wagerNumbers}</h2>
    <ul>
      ${plays.map((play) => html`<li class="wager-item__board">${CountedNumbersTmpl({ ...play, classname: game?.classname })}</li>`)}
    </ul>`;
};
