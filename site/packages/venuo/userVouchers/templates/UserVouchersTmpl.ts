/*
 * Draws the frame of the voucher page: heading, scan button and an empty place for the tabs. The
 * skeleton card fills that place until the view hands it to its TabWidget. The view finds button
 * and place by their data-qb-selector values, so these must change on both sides together.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/stored-voucher.css';

export const UserVouchersTmpl = () => {
  const { myVouchersHeader, scan, aVoucher } = common.myVoucher;
  return html`
    <div class="page">
      <div class="card__head">
        <h1 class="page__title">${myVouchersHeader}</h1>
        <button type="button" class="btn btn--light btn--small" data-qb-selector="scanVoucher">${icon('scan-barcode')} <span>${scan}<br>${aVoucher}</span></button>
      </div>
      <div class="page__tabs" data-qb-selector="voucherTabs">
        <div class="skeleton skeleton--card" aria-hidden="true"></div>
      </div>
    </div>`;
};
