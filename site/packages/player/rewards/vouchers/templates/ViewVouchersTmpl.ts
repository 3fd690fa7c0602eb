/*
 * Markup of the voucher list: the page itself, the card of one voucher and the note for an empty
 * result. The view finds its places by their data-qb names and a tapped voucher by the code on its
 * button.
 */
import type { DrawGamesVoucher } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { VoucherTmpl, valueInMoney } from './VoucherTmpl';

export const ViewVouchersTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${common.rewards.viewVouchers}</h1>
    <div data-qb="filters"></div>
    <div><ul class="vouchers" data-qb="vouchers">${VouchersWaitingTmpl()}</ul></div>
  </div>`;

/**
 * Stands in the list from the first drawing, so the page is not blank while the vouchers are read.
 */
const VouchersWaitingTmpl = () =>
  Array.from({ length: 3 }, () => html`<li class="skeleton skeleton--card" aria-busy="true"></li>`);

/**
 * The value is given in money here, while the details popup gives it in points.
 */
export const VoucherItemTmpl = (voucher: DrawGamesVoucher) => html`
  <li class="card">
    ${VoucherTmpl(
      voucher,
      valueInMoney(voucher),
      html`<button type="button" class="btn btn--light btn--block" data-qb-selector="viewVoucher" data-voucher-id="${voucher.voucherCode}">${common.rewards.viewVoucher}</button>`,
    )}
  </li>`;

export const NoVouchersTmpl = () => html`
  <li class="empty-state empty-state--part">
    <span class="empty-state__icon">${icon('ticket')}</span>
    <p class="empty-state__text" role="status">${common.myTransactions.noHistoryResult}</p>
  </li>`;
