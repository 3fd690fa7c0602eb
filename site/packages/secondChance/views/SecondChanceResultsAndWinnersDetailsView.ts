/*
 * Shows the facts of one finished draw and has a button that opens a popup with its winners. The
 * same draw object supplies the facts and goes into the popup.
 */
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import type { Fact } from '../templates/SecondChanceDrawDetailsTmpl';
import { SecondChanceDrawDetailsView } from './SecondChanceDrawDetailsView';

export class SecondChanceResultsAndWinnersDetailsView extends SecondChanceDrawDetailsView {
  override readonly button = common.seeAllWinners;

  /**
   * The order here is the order of the list. A draw without a type gives undefined as its value
   * instead of throwing.
   */
  override factsOf(draw: SecondChanceDraw): Fact[] {
    return [
      [common.numberOfWinners, draw.totalWinners],
      [common.totalSubmissions, draw.numEntries],
      [common.drawType, draw.drawType?.toUpperCase()],
    ];
  }

  override act(draw: SecondChanceDraw) {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'secondChanceWinners', createElTemplateParams: { draw } });
  }
}
