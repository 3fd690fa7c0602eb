/*
 * Turns a list of vouchers into the content of the active or the closed tab. Both share the same
 * row; active vouchers add a part for playing on, and an empty list gets a message instead of
 * rows. The buttons carry the voucher's code in data-voucher-id, by which the view finds the
 * voucher again after a click.
 */
import type { StoredVoucher } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, type Markup, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

const texts = common.myVoucher;

/**
 * The voucherContainer mark belongs on the outermost element: from the delete button the view
 * climbs to it and collapses the whole row.
 */
const RowTmpl = ({ code, dateUsed }: StoredVoucher, more?: Markup) => html`
  <li class="card stored-voucher" data-qb-selector="voucherContainer" data-voucher-id="${code}">
    <div class="stored-voucher__main">
      <p class="stored-voucher__code">${texts.voucherCode.trim()}: <b>${code}</b></p>
      <p class="card__text">${texts.lastUsed}: ${commonutils.formatDate(dateUsed, common.dateFormats.cartEstimateDateFormat)}</p>
    </div>
    <button type="button" class="btn btn--text btn--icon" data-qb-selector="delete" data-voucher-id="${code}">${icon('trash-2', texts.delete)}</button>
    ${more}
  </li>`;

const ListTmpl = (rows: readonly Markup[]) => html`
  <div class="stored-vouchers">
    <p class="card__text">${texts.tabTip}</p>
    <ul class="stored-vouchers">${rows}</ul>
  </div>`;

const EmptyTmpl = (header: string, tip: string) => html`
  <div class="empty-state empty-state--part">
    <span class="empty-state__icon">${icon('ticket')}</span>
    <h2 class="empty-state__title">${header}</h2>
    ${tip !== '' && html`<p class="empty-state__text">${t(tip)}</p>`}
  </div>`;

/**
 * The pill depends on upcomingDrawDate being set at all; the date is not compared with today.
 */
const PlayTmpl = ({ code, upcomingDrawDate }: StoredVoucher) => html`
  ${upcomingDrawDate !== undefined && html`<p class="pill pill--brand">${icon('hourglass')} ${texts.pendingTickets}</p>`}
  <button type="button" class="btn btn--light btn--block stored-voucher__play" data-qb-selector="play" data-voucher-id="${code}">${texts.play}</button>`;

export const VoucherActiveTabContentTmpl = (vouchers: readonly StoredVoucher[]) =>
  vouchers.length
    ? ListTmpl(vouchers.map((voucher) => RowTmpl(voucher, PlayTmpl(voucher))))
    : EmptyTmpl(texts.noActiveVouchersHeader, texts.noActiveVouchersTip);

/**
 * RowTmpl is wrapped in a function because map also passes the index, which would otherwise arrive
 * as `more` and end up in the row.
 */
export const VoucherClosedTabContentTmpl = (vouchers: readonly StoredVoucher[]) =>
  vouchers.length
    ? ListTmpl(vouchers.map((voucher) => RowTmpl(voucher)))
    : EmptyTmpl(texts.noClosedVouchersHeader, texts.noClosedVouchersTip);
