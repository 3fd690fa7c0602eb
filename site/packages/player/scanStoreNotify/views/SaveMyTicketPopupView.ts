import Backbone from 'backbone';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { SaveMyTicketPopupTmpl } from '../templates/SaveMyTicketPopupTmpl';
import { changeTab } from '../utils/changeTab';
import { reviewList } from '../utils/reviewList';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    saveMyTickets: PopupOptions;
  }
}

const page = '#myTickets';

/** The page may be on screen already, without the new tickets. */
const showTickets = () => {
  if (navutils.getCurrentRoute() === page) Backbone.history.loadUrl();
  else navutils.redirect(page);
};

/** Shows the tickets that were scanned, one after the other, before they are saved together. */
export class SaveMyTicketPopupView extends BaseCarouselPopupView<PopupOptions> {
  override popupType = 'standard popup--game';

  override events() {
    return {
      'click [data-qb-selector="tab"]': this.changeTab,
      'click [data-qb-selector="saveAndExitBtn"]': this.saveAndExit,
      'click [data-qb-selector="scanTicketBtn"]': this.scanTicket,
    };
  }

  override getTemplate() {
    return SaveMyTicketPopupTmpl(reviewList.wagers);
  }

  override carouselOptions() {
    return {
      dots: false,
      arrows: this.el.querySelector('[data-qb-selector="swipe-arrows"]'),
      on: {
        slideChange: ({ activeIndex }: { activeIndex: number }) =>
          void this.$('[data-qb-selector="currentSlideNumber"]').text(activeIndex + 1),
      },
    };
  }

  changeTab(event: ViewEvent) {
    changeTab(this.$el, event);
  }

  async saveAndExit() {
    const tickets = reviewList.wagers.map((wager) => ({
      serialNumber: wager.get('serialNumber'),
      gameName: wager.get('gameName') ?? null,
    }));
    this.disableButton(this.$('.ticket__save .btn'));
    try {
      await externalservicemanager.savePlayerTicket(tickets);
    } catch (error) {
      // The alert takes the place of the review, which then goes on as it was.
      this.showAlert(UserError.textOf(error), common.failureCallbackGenericTitle, undefined, () =>
        messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'saveMyTickets' }),
      );
      return;
    }
    reviewList.clear();
    this.close();
    showTickets();
  }

  scanTicket() {
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'scanTicket',
      createElTemplateParams: { addMoreTickets: true },
    });
  }
}
