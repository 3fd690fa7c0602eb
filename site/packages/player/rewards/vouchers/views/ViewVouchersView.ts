/*
 * Lists the player's vouchers with filters, orders and a count. They are read once for each page
 * change and kept in memory; a new filter or order only sets a field and runs #show again over the
 * same records, without another request. The filter and scroll widgets belong to the view, which
 * ends them on removal and before each new drawing.
 */
import { viewVouchersFilters } from 'site/config/catalogFilters';
import type { DrawGamesVoucher } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { DrawGamesVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/DrawGamesVoucherServiceManager';
import { setHtml } from 'site/js/utils/common/dom';
import { PagedRecords } from 'site/js/utils/common/pages';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { CatalogFilterWidget } from 'site/js/widgets/CatalogFilterWidget';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';
import { common } from 'site/nls/i18n';
import { NoVouchersTmpl, ViewVouchersTmpl, VoucherItemTmpl } from '../templates/ViewVouchersTmpl';

const rewards = '#player/rewards';

/**
 * 'ALL' is no choice of its own, because choosing nothing already stands for every state.
 */
const states = viewVouchersFilters.voucherStates
  .filter((state) => state !== 'ALL')
  .map((state) => ({ text: state, value: state }));

/**
 * A minus in front turns the order round: 'issueDate' puts the oldest first, '-issueDate' the
 * newest.
 */
const orders = [
  { name: 'Voucher Code (a-z)', order: 'voucherCode' },
  { name: 'Voucher Code (z-a)', order: '-voucherCode' },
  { name: 'Expiring Soonest', order: 'expirationDate' },
  { name: 'Expiring Last', order: '-expirationDate' },
  { name: 'Recently Issued', order: '-issueDate' },
  { name: 'Last Issued', order: 'issueDate' },
];

/** The vouchers that the player has bought or been given. */
export class ViewVouchersView extends BaseView {
  /** Nothing until they are read. */
  #vouchers?: readonly DrawGamesVoucher[];
  /** None for all. */
  #states: readonly string[] = [];
  #order?: string;
  #filter?: CatalogFilterWidget;
  #list?: InfinityScrollWidget<DrawGamesVoucher>;

  override events() {
    return { 'click [data-qb-selector="viewVoucher"]': this.openDetails };
  }

  async handlePageChange() {
    // The choices of an earlier visit are cleared before the page is drawn; without vouchers #show
    // does nothing until the new ones have been read.
    this.#vouchers = undefined;
    this.#states = [];
    this.#order = undefined;
    void this.changePage();
    try {
      const { model } = await this.during(quietly(() => DrawGamesVoucherServiceManager.getVouchers()));
      this.#vouchers = model.models.map(({ attributes }) => attributes as DrawGamesVoucher);
      await this.#show();
    } catch (error) {
      this.showError(error, rewards);
    }
  }

  override render() {
    navmanager.backButtonUrl = rewards;
    this.renderPanels({ backUrl: rewards });
    this.renderTemplate(ViewVouchersTmpl());
    // A page drawn again would otherwise leave the widgets of the last drawing running beside the
    // new ones.
    this.#endParts();
    const place = (name: string) => this.$(`[data-qb="${name}"]`)[0] as HTMLElement;
    this.#filter = new CatalogFilterWidget({
      el: place('filters'),
      groups: [{ name: 'voucherState', title: 'Voucher States', choices: states }],
      orders,
      counted: common.myVoucher.aVoucher,
      // A result without a voucherState falls back to an empty list, which takes the filter off.
      onFilter: ({ voucherState = [] }) => {
        this.#states = voucherState;
        void this.#show();
      },
      onSort: (order) => {
        this.#order = order;
        void this.#show();
      },
    }).render();
    this.#list = new InfinityScrollWidget({ el: place('vouchers'), itemTemplate: VoucherItemTmpl });
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#endParts();
  }

  openDetails({ currentTarget }: ViewEvent) {
    // The button carries only the code, so the whole record is looked up among those in memory;
    // the popup needs it for its first drawing.
    const voucher = this.#vouchers?.find(({ voucherCode }) => voucherCode === currentTarget.dataset.voucherId);
    if (!voucher) return;
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'voucherDetails', createElTemplateParams: { voucher } });
  }

  async #show() {
    // The filter can be used while the vouchers are still being read. The choice stays in its
    // field and takes effect when handlePageChange calls this method at the end.
    if (!this.#vouchers) return;
    // With #states at ['ACTIVE'] a voucher without a state counts as '' and drops out; with an
    // empty #states it stays in.
    const shown = new PagedRecords(this.#vouchers, {
      perPage: 20,
      order: this.#order,
      where: ({ voucherState = '' }) => !this.#states.length || this.#states.includes(voucherState),
    });
    // Counts `all`, everything that passed the filter, and not a page of 20.
    this.$('[data-qb="catalog-count"]').text(shown.all.length);
    await this.#list?.show(shown);
    // The list writes into this same element, so the note has to wait until it is done; put there
    // earlier, it could be overwritten.
    if (!shown.all.length) setHtml(this.$('[data-qb="vouchers"]'), NoVouchersTmpl());
  }

  /**
   * Unsets both fields as well, so a second call, say a removal after a failed drawing, finds
   * nothing to end.
   */
  #endParts() {
    this.#filter?.remove();
    this.#list?.destroy();
    this.#filter = undefined;
    this.#list = undefined;
  }
}
