/*
 * Builds on TicketDrawView to show a won draw, with ways to buy again, see the playslip and share
 * the prize. Most actions pass the ticket on to ScanStoreNotifyManager; deleting first checks for
 * a free ticket or a second chance. PastLostDrawDetailsView inherits all this and replaces the
 * template.
 */
import { commonutils } from 'site/js/utils/common/CommonUtils';
import type { Markup } from 'site/js/utils/common/html';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { PastWonDrawDetailsTmpl } from '../templates/PastWonDrawDetailsTmpl';
import { freeTicketsWon } from '../utils/freeTicketsWon';
import { offerTicketSharing, sharedName } from '../utils/offerTicketSharing';
import { ScanStoreNotifyManager, type TicketDraw } from '../utils/ScanStoreNotifyManager';
import { TicketDrawView } from './TicketDrawView';

/** A ticket that has won in a draw. */
export class PastWonDrawDetailsView extends TicketDrawView {
  override readonly title = common.pastDraws;
  override readonly backUrl = '#myTickets/tab/1';

  override events() {
    return {
      ...super.events(),
      'click [data-qb-selector="addToCart"]': commonutils.dclick(this.addToCart),
      'click [data-qb-selector="showPlayslip"]': this.showPlayslip,
      'click [data-qb-selector="reBuyNow"]': this.reBuyNow,
    };
  }

  /**
   * The return type is given in general terms so that a subclass can return another template.
   */
  override getTemplate(): (parameters: TicketDraw) => Markup {
    return PastWonDrawDetailsTmpl;
  }

  addToCart() {
    return ScanStoreNotifyManager.addToCart(this.ticketModel);
  }

  showPlayslip() {
    return ScanStoreNotifyManager.showPlayslip(this.ticketModel);
  }

  reBuyNow() {
    return ScanStoreNotifyManager.reBuyNow(this.ticketModel);
  }

  /** A ticket that could still win in second chance is not given away unasked. */
  override async deleteItem() {
    // A free ticket won in this draw, or no second chance to offer, leads straight to the parent's
    // way of deleting.
    const hasFreeTicket = freeTicketsWon({ ticket: this.ticketModel, draw: this.drawModel }) > 0;
    if (hasFreeTicket || !this.ticketModel.isSecondChanceAvailable()) return super.deleteItem();
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'ticketSecondChance',
      // An arrow function, because the popup calls it detached from its options and `this` would
      // be lost.
      onEnter: () => this.playForSecondChance(),
      // With no draws to come and no prize in other draws the ticket is deleted at once; otherwise
      // the parent's step comes first.
      onDelete: () => (this.ticketModel.isOver() && !this.prizeInOtherDraws ? this.onDeleteItem() : super.deleteItem()),
    });
  }

  /**
   * Success and failure both end in a message, which the second chance popup waits for with its
   * buttons disabled.
   */
  async playForSecondChance() {
    try {
      await this.during(ScanStoreNotifyManager.playForSecondChance(this.ticketModel));
      this.showAlert(common.wagerHasBeenSubmittedForSecondChance, common.submitForASecondChance, '#secondChance');
    } catch (error) {
      this.showError(error);
    }
  }

  /**
   * The amount shared is the prize of the draw shown, not the total of the ticket.
   */
  override initSocialSharingWidget() {
    const classname = this.ticketModel.get('gameClassName');
    return offerTicketSharing('PastWonPage', {
      place: this.sharePlace,
      classname,
      subject: sharedName(classname),
      about: commonutils.currencyCentsToDollarsFormatted(this.ticketModel.getPrize(this.drawModel)),
    });
  }
}
