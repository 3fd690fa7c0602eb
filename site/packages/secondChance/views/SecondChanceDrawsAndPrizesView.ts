/*
 * Lists draws with a filter by game and state and two orders to sort by. A new filter choice reads
 * from the platform again, while a new order only redraws what was already read. The base class
 * runs the page and calls back here for the widget, the first reading, the sorting and the detail
 * on a tile.
 */
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import { common } from 'site/nls/i18n';
import { SecondChanceFilterWidget } from '../filters/SecondChanceFilterWidget';
import { DrawFactTmpl, dateText } from '../templates/SecondChanceDrawsTmpl';
import { SecondChanceGameManager } from '../utils/SecondChanceGameManager';
import { SecondChanceDrawsAndPrizesDetailsView } from './SecondChanceDrawsAndPrizesDetailsView';
import { SecondChanceDrawsView } from './SecondChanceDrawsView';

/** What the draws are sorted by, the highest first. */
const orders = { newestFirst: 'openDate', highestValueOfPrize: 'totalPrizeValue' } as const;

/** The draws that a player can still enter, or has entered. */
export class SecondChanceDrawsAndPrizesView extends SecondChanceDrawsView {
  #order: keyof typeof orders = 'newestFirst';
  override readonly title = common.drawsAndPrizes;
  override readonly details = new SecondChanceDrawsAndPrizesDetailsView({ panels: this.panels });

  override renderFilterWidget(el: HTMLElement) {
    // Each render makes a new widget, which marks its first order as pressed. Without this line, a
    // player who comes back could see one order marked and the draws sorted by the other.
    this.#order = 'newestFirst';
    return new SecondChanceFilterWidget({
      el,
      title: common.drawsToBeShown,
      choices: [
        { name: common.allDraws, value: 'all' },
        { name: common.openForSubmissions, value: 'open' },
      ],
      orders: [
        { name: common.newestFirst, value: 'newestFirst' },
        { name: common.highestValueOfPrize, value: 'highestValueOfPrize' },
      ],
      // The function holds the type and the choice it was made with, so trying again repeats the
      // same reading.
      onFilter: ({ type, choice }) => void this.showDraws(() => SecondChanceGameManager.getDraws(type, choice)),
      onSort: (order) => {
        this.#order = order;
        this.drawList();
      },
    });
  }

  override readFirst() {
    return SecondChanceGameManager.getDraws('all', 'all');
  }

  override inOrder(draws: readonly SecondChanceDraw[]) {
    const field = orders[this.#order];
    // Null counts as 0, so a draw without the value goes last. Draws that tie keep the order in
    // which getDraws returned them.
    return [...draws].sort((one, other) => Number(other[field]) - Number(one[field]));
  }

  override tileDetail({ openDate }: SecondChanceDraw) {
    // False leaves the tile without this detail, where a date of null could not be shown as one.
    return openDate !== null && DrawFactTmpl(common.openForSubmissions, dateText(openDate));
  }
}
