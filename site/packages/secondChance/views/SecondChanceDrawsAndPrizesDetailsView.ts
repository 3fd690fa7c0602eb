/*
 * Fills the details page for a draw that can be entered: its dates, type and number and the
 * player's submissions, with a button that opens the popup for submitting a ticket.
 */
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import type { Fact } from '../templates/SecondChanceDrawDetailsTmpl';
import { dateText } from '../templates/SecondChanceDrawsTmpl';
import { SecondChanceDrawDetailsView } from './SecondChanceDrawDetailsView';

/**
 * Gives a list of one fact or of none, so spreading it leaves out the label together with a
 * missing date. Null and 0 both count as missing.
 */
const dateFact = (label: string, date: number | null): Fact[] => (date ? [[label, dateText(date)]] : []);

export class SecondChanceDrawsAndPrizesDetailsView extends SecondChanceDrawDetailsView {
  override readonly button = common.submitTicket;

  override factsOf(draw: SecondChanceDraw): Fact[] {
    return [
      ...dateFact(common.openForSubmissions, draw.openDate),
      ...dateFact(common.entryDeadline, draw.entryDeadline),
      ...dateFact(common.winnersPostedBy, draw.winnersPostedBy),
      [common.drawType, draw.drawType?.toUpperCase()],
      [common.drawNumber, draw.drawNumber],
      [common.mySubmissions, draw.playerNumEntries],
    ];
  }

  /**
   * The draw is not passed on: the popup opens the same way from each of them.
   */
  override act() {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'submitTicket' });
  }
}
