/*
 * Shows a ticket in a draw that has not taken place yet, with countdowns and the ways to copy or
 * manage its subscription. The base class loads the ticket and the draw, renders the page and then
 * asks for the sharing widget, so the handlers here can rely on both models being set.
 */
import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { common } from 'site/nls/i18n';
import { UpcomingDrawDetailsTmpl } from '../templates/UpcomingDrawDetailsTmpl';
import { offerTicketSharing } from '../utils/offerTicketSharing';
import { ScanStoreNotifyManager } from '../utils/ScanStoreNotifyManager';
import { startCountdowns } from '../utils/startCountdowns';
import { TicketDrawView } from './TicketDrawView';

/** A ticket whose draw is still to come. */
export class UpcomingDrawDetailsView extends TicketDrawView {
  override readonly title = common.upcomingDraws;
  override readonly backUrl = '#myTickets';

  override events() {
    // Without the base class's events the delete button and the tabs would no longer answer.
    return {
      ...super.events(),
      'click [data-qb-selector="copySubscriptionBtn"]': this.copySubscription,
      'click [data-qb-selector="manageSubscriptionBtn"]': this.manageSubscription,
    };
  }

  override getTemplate() {
    return UpcomingDrawDetailsTmpl;
  }

  override render(): this {
    super.render();
    // It is handed the view's element, which super.render() has just filled.
    startCountdowns(this.$el);
    return this;
  }

  copySubscription() {
    return ScanStoreNotifyManager.copySubscription(this.ticketModel);
  }

  /** The subscription's page leads back here. */
  manageSubscription() {
    const { id, subscriptionId } = this.ticketModel.attributes.wager as StoredWager;
    // The base class's render() clears this again once the page is back. Draw 12 and wager 7 give
    // #myTickets/upcoming/12/7.
    navmanager.backButtonUrl = `#myTickets/upcoming/${this.drawModel.get('id')}/${id}`;
    this.redirect(`#player/mytransactions/subscription/detail/${subscriptionId}`);
  }

  override initSocialSharingWidget() {
    // Each number brings a space after it: boards 1, 2 with 9 and 3, 4 with 5 become "1 2 9  and 3
    // 4 5 ".
    const boards = ScanStoreNotifyManager.getBoardsNumbers(this.ticketModel.attributes.wager as StoredWager);
    return offerTicketSharing('UpcomingPage', {
      place: this.sharePlace,
      classname: this.ticketModel.get('gameClassName'),
      subject: common.sharing.s2nUpcommingTitle,
      about: boards
        .map(({ primary, secondary }) => [...primary, ...secondary].map((number) => `${number} `).join(''))
        .join(' and '),
    });
  }
}
