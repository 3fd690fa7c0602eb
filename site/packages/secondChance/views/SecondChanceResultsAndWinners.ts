/*
 * Fills in a general list of draws for those with known winners. The base class supplies the list;
 * this class gives it the title, the details view, the filter, the first reading and the fact
 * shown on a tile. The filter and the first reading both ask the same manager for winners, by game
 * type and period.
 */
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import { common } from 'site/nls/i18n';
import { SecondChanceFilterWidget } from '../filters/SecondChanceFilterWidget';
import { DrawFactTmpl } from '../templates/SecondChanceDrawsTmpl';
import { SecondChanceGameManager } from '../utils/SecondChanceGameManager';
import { SecondChanceDrawsView } from './SecondChanceDrawsView';
import { SecondChanceResultsAndWinnersDetailsView } from './SecondChanceResultsAndWinnersDetailsView';

/** The draws whose winners are known. */
export class SecondChanceResultsAndWinners extends SecondChanceDrawsView {
  override readonly title = common.resultsAndWinners;
  /**
   * Field initialisers run after the base constructor: `panels` must be set by then, and that
   * constructor cannot yet use this view.
   */
  override readonly details = new SecondChanceResultsAndWinnersDetailsView({ panels: this.panels });

  override renderFilterWidget(el: HTMLElement) {
    return new SecondChanceFilterWidget({
      el,
      title: common.drawsToBeShown,
      choices: [
        { name: common.lastYear, value: 'lastyear' },
        { name: common.lastMonth, value: 'lastmonth' },
        { name: common.lastWeek, value: 'lastweek' },
      ],
      showsGames: true,
      // The reading goes over as a function, so it starts only when showDraws calls it.
      onFilter: ({ type, choice }) => void this.showDraws(() => SecondChanceGameManager.getWinners(type, choice)),
    });
  }

  override readFirst() {
    // The same period as the first choice in the filter.
    return SecondChanceGameManager.getWinners('all', 'lastyear');
  }

  override tileDetail({ totalWinners }: SecondChanceDraw) {
    return DrawFactTmpl(common.numberOfWinners, totalWinners);
  }
}
