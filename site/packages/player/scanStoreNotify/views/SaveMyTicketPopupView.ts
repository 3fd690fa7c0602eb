import Backbone from 'backbone';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { ask } from 'site/js/utils/messages/ask';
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
  #isSaving = false;

  override events() {
    return {
      'click [data-qb-selector="tab"]': this.changeTab,
      'click [data-qb-selector="saveAndExitBtn"]': this.saveAndExit,
      'click [data-qb-selector="scanTicketBtn"]': this.scanTicket,
      'click [data-qb="remove"]': this.removeTicket,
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

  /** × and Back lose what was scanned. */
  override async closePopup() {
    if (this.#isSaving) return;
    const data = {
      header: common.leavePage,
      body: common.scannedTicketsAreNotSaved,
      confirmButtonLabel: common.yes,
      cancelButtonLabel: common.no,
      confirmButtonType: 'danger',
    } as const;
    if (await ask('confirm', { data })) reviewList.clear();
    else reviewList.open();
  }

  /** The browser's way back takes the page from under the popup: it is asked for over the one that comes. */
  override close(cancelled?: boolean) {
    const isPageLeft = this.isOpen && navutils.isLeavingPage();
    super.close(cancelled);
    if (isPageLeft && !this.#isSaving && reviewList.wagers.length) setTimeout(() => this.closePopup());
  }

  changeTab(event: ViewEvent) {
    changeTab(this.$el, event);
  }

  async saveAndExit() {
    this.#isSaving = true;
    this.disableButton(this.$('.ticket__save .btn'));
    try {
      await reviewList.save([...reviewList.wagers]);
    } catch (error) {
      // The alert takes the place of the review, which then goes on with what is not saved.
      this.showAlert(UserError.textOf(error), common.failureCallbackGenericTitle, undefined, reviewList.open);
      return;
    }
    this.#goOn();
  }

  removeTicket({ currentTarget }: ViewEvent) {
    reviewList.remove(reviewList.wagers.filter(({ cid }) => cid === currentTarget.dataset.id));
    this.#goOn();
  }

  scanTicket() {
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'scanTicket',
      createElTemplateParams: { addMoreTickets: true },
    });
  }

  /** With the tickets that are left, or without any to the page. */
  #goOn() {
    if (reviewList.wagers.length) return reviewList.open();
    this.close();
    showTickets();
  }
}
