/*
 * Shows the received and the sent gifts in two rows and lets the player accept, refuse or repeat
 * one. Opening the page renders the rows empty-handed, then a single request fills both. The
 * buttons carry just a gift's code, so accepting and repeating fetch the whole gift first. After
 * an accepted or refused gift both rows are read again rather than patched.
 */
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { dclick } from 'site/js/utils/common/taps';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { MainTmpl, NoReceivedGiftTmpl, NoSentGiftTmpl, ReceivedGiftTmpl, SentGiftTmpl } from '../templates/MainTmpl';
import { acceptGift } from '../utils/receiveGift';
import { GiftsWidget } from '../widgets/GiftsWidget';

const codeOf = ({ currentTarget }: ViewEvent) => currentTarget.dataset.code ?? '';

/** The gifts that the player has received and sent, and the ways to more. */
export class MainView extends BaseView {
  #received?: GiftsWidget;
  #sent?: GiftsWidget;
  /** One at a time; the lists tell what became of it. */
  readonly #change = dclick(async (change: () => Promise<unknown>) => {
    try {
      // A falsy result means that nothing has changed, and the rows stay as they are. The reading
      // is not awaited, so the surrounding try cannot see it fail and it needs its own catch.
      if (await change()) void this.#read().catch((error) => this.showError(error));
    } catch (error) {
      this.showError(error);
    }
  });

  override events() {
    return {
      'click [data-qb-selector="acceptGift"]': this.accept,
      'click [data-qb-selector="rejectGift"]': this.reject,
      'click [data-qb-selector="sendAnotherGift"]': this.sendAnother,
    };
  }

  async handleChangePage() {
    // Drops a half-written gift, so that a new one started from here begins empty.
    GavrelVoucherServiceManager.clearGiftData();
    void this.changePage();
    try {
      // Filling the rows needs the widgets that `render` makes. Before that, the optional calls in
      // `#read` do nothing.
      await this.#read();
    } catch (error) {
      this.showAlert(UserError.textOf(error), undefined, '#');
    }
  }

  override render() {
    navmanager.backButtonUrl = undefined;
    this.renderPanels({ showNav: true });
    this.renderTemplate(MainTmpl());
    // A second render replaces the row elements, so the old widgets must stop observing theirs
    // before the new ones take over.
    this.#endRows();
    const place = (name: string) => this.$(`[data-qb="${name}"]`)[0] as HTMLElement;
    this.#received = new GiftsWidget({
      el: place('received'),
      itemTemplate: ReceivedGiftTmpl,
      emptyTemplate: NoReceivedGiftTmpl,
    });
    this.#sent = new GiftsWidget({ el: place('sent'), itemTemplate: SentGiftTmpl, emptyTemplate: NoSentGiftTmpl });
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    // Without this the observers would go on watching rows of a page that is gone.
    this.#endRows();
  }

  accept(event: ViewEvent) {
    const code = codeOf(event);
    // What `acceptGift` resolves to decides whether the rows are read again.
    void this.#change(async () => acceptGift(await GavrelVoucherServiceManager.getVoucher(code)));
  }

  reject(event: ViewEvent) {
    const code = codeOf(event);
    void this.#change(() => GavrelVoucherServiceManager.rejectVoucher(code));
  }

  /** To the same receiver. */
  async sendAnother(event: ViewEvent) {
    if (session.isSelfExcluded) {
      messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
      return;
    }
    try {
      const gift = await this.during(GavrelVoucherServiceManager.getVoucher(codeOf(event)));
      const { name, email, phoneNumber } = gift.get('giftReceiver');
      // Only the receiver is taken over, not the message or the amount. The name is passed on as
      // it came, already percent-encoded, unlike in the first step, which encodes what is typed.
      GavrelVoucherServiceManager.setGiftData({
        receiverName: name,
        receiverEmail: email,
        receiverNumber: phoneNumber,
      });
      this.redirect('#gavrels/send/2');
    } catch (error) {
      this.showError(error);
    }
  }

  async #read() {
    const { received, sent } = await this.during(GavrelVoucherServiceManager.getSentAndRecivedVouchers());
    this.#received?.show(received);
    this.#sent?.show(sent);
  }

  #endRows() {
    this.#received?.remove();
    this.#sent?.remove();
  }
}
