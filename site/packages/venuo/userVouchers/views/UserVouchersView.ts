/*
 * Lists the stored vouchers under an active and a closed tab, and lets the player scan, play with
 * or delete one. A visit draws the frame, then closes the guest's voucher if it is used up, and
 * only then builds the tabs, so that this voucher shows under the right one. The view keeps no
 * list of its own: it remembers the open tab and reads StoredVouchers again whenever that tab is
 * drawn.
 */
import $ from 'jquery';
import {
  type StoredVoucher,
  StoredVouchers,
} from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { setHtml } from 'site/js/utils/common/dom';
import { collapse } from 'site/js/utils/common/motion';
import { store } from 'site/js/utils/common/store';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { session } from 'site/js/utils/session/Session';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { AnonymousUtils } from 'site/packages/venuo/anonymousVouchers/utils/AnonymousUtils';
import { UserVouchersTmpl } from '../templates/UserVouchersTmpl';
import { VoucherActiveTabContentTmpl, VoucherClosedTabContentTmpl } from '../templates/VoucherTabTmpl';
import { closeUsedUpVoucher } from '../utils/closeUsedUpVoucher';

const texts = common.myVoucher;

/**
 * The first entry is the tab taken as open at the start. Each status is compared as it stands with
 * that of the stored vouchers, so a voucher with another status would show under neither tab.
 */
const tabs = [
  { name: texts.activeTab, status: 'active', template: VoucherActiveTabContentTmpl },
  { name: texts.closedTab, status: 'closed', template: VoucherClosedTabContentTmpl },
] as const;

/**
 * Undefined when no voucher is stored under the button's code; the handlers then do nothing.
 */
const voucherOf = ({ currentTarget }: ViewEvent) =>
  StoredVouchers.getStoredVoucher(currentTarget.dataset.voucherId ?? '');

/** Asks twice. */
const isDeletionWanted = async () =>
  (await ask('confirm', {
    data: {
      header: texts.confirmPopupHeader,
      body: texts.confirmPopupBody,
      confirmButtonLabel: texts.yes,
      cancelButtonLabel: texts.no,
      sideBySide: true,
    },
  })) &&
  (await ask('confirm', {
    data: {
      header: common.PushNotifications.ALERT_TITLE,
      body: common.remove_voucher_message,
      confirmButtonType: 'danger',
    },
  }));

/** A 401 refuses whoever was signed in until then. */
const isRefusalOfVoucher = (error: unknown) =>
  error instanceof ServiceError && error.isRefusal && error.request.status !== 401;

/** Plays on with a voucher. One that the platform refuses is closed. */
const signIn = async (voucher: StoredVoucher) => {
  try {
    await AnonymousUtils.login(voucher);
  } catch (error) {
    // For example, a 400 closes the voucher and shows the alert, while a 401 or 500 only shows the
    // alert. The error is not thrown on, so play() can leave this promise unawaited.
    if (isRefusalOfVoucher(error)) StoredVouchers.markVoucherAsClosed(voucher.code);
    globalmessagenotifier.showAlert(common.scanner.iosDatabaseChanged, common.loginFailed);
  }
};

/**
 * Whoever plays with it is signed out: else the voucher used before would count as theirs, and be closed or upgraded in
 * its place. Nor does the next start sign in with that one.
 */
const deleteVoucher = ({ code }: StoredVoucher) => {
  // Both branches look up a voucher in the store, so they must run before the deletion below;
  // afterwards the lookup could name another voucher or none.
  if (session.playerData && session.anonymousVoucherLogin) {
    if (code === StoredVouchers.getGuestVoucher()?.code) void session.logout();
  } else if (code === StoredVouchers.getLastUsedVoucher()?.code) {
    // Nobody plays as a guest here, so there is no guest session to end, only the mark to remove.
    // With "used-first" and "used-last" stored, only deleting "used-last" gets here.
    store.remove(keptPlayer.guest);
  }
  StoredVouchers.deleteStoredVoucher(code);
};

/** The vouchers that were played with on this phone. */
export class UserVouchersView extends BaseView {
  #tabs?: TabWidget;
  #openTab: (typeof tabs)[number] = tabs[0];

  override events() {
    return {
      'click [data-qb-selector="scanVoucher"]': this.scanVoucher,
      'click [data-qb-selector="play"]': this.play,
      'click [data-qb-selector="delete"]': this.delete,
    };
  }

  async handlePageChange() {
    await this.changePage();
    // Must finish before the tabs are built, or a voucher closed by it could still be listed as
    // active. A failure is only logged, and the page opens all the same.
    await this.during(closeUsedUpVoucher().catch(() => console.log('[UserVouchersView] the voucher stays open')));
    const widgetTabs = tabs.map((tab) => ({ name: tab.name, callback: () => this.#open(tab) }));
    this.#tabs = new TabWidget(widgetTabs, this.$('[data-qb-selector="voucherTabs"]')[0]).render();
  }

  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(UserVouchersTmpl());
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#tabs?.remove();
  }

  async scanVoucher() {
    await this.during(AnonymousUtils.scanBarcode());
    // The scan may have changed the stored vouchers, so the tab that was open is drawn afresh.
    this.#open(this.#openTab);
  }

  play(event: ViewEvent) {
    const voucher = voucherOf(event);
    if (!voucher) return;
    // Not awaited: the player leaves for the start page at once, and a failed sign-in shows its
    // alert there.
    void signIn(voucher);
    this.redirect('#');
  }

  async delete(event: ViewEvent) {
    const voucher = voucherOf(event);
    if (!voucher || !(await this.during(isDeletionWanted()))) return;
    deleteVoucher(voucher);
    // The voucher is already gone from the store while its row still collapses; inert keeps the
    // row's buttons from being used in that time.
    const row = $(event.currentTarget).closest('[data-qb-selector="voucherContainer"]').prop('inert', true);
    await this.during(collapse(row));
    this.#open(this.#openTab);
  }

  #open(tab: (typeof tabs)[number]) {
    // Remembered so that a later scan or deletion redraws this tab and not the first one.
    this.#openTab = tab;
    const vouchers = StoredVouchers.getStoredVouchers().filter(({ status }) => status === tab.status);
    setHtml(this.$('[data-qb-tab="container"]'), tab.template(vouchers));
  }
}
