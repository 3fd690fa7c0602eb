/*
 * Renders three buttons for a guest: two side by side for vouchers, and a full-width one below for
 * registering. Their data-qb-selector names tell them apart.
 */
import { html, t } from 'site/js/utils/common/html';

/**
 * Callers pass a popup's whole text object, so each such object needs these three keys.
 */
interface WaysOn {
  scanNewVoucher: string;
  useDifferentVoucher: string;
  upgradeToRegistered: string;
}

/** How a guest goes on: with another voucher, or as a player. */
export const GuestWaysOnTmpl = ({ scanNewVoucher, useDifferentVoucher, upgradeToRegistered }: WaysOn) => html`
  <div class="popup__actions popup__actions--side-by-side">
    <button type="button" class="btn btn--primary btn--small" data-qb-selector="scanNewVoucher"><span>${t(scanNewVoucher)}</span></button>
    <button type="button" class="btn btn--light btn--small" data-qb-selector="useDifferentVoucher"><span>${t(useDifferentVoucher)}</span></button>
  </div>
  <button type="button" class="btn btn--light btn--small btn--block" data-qb-selector="upgradeToRegistered"><span>${t(upgradeToRegistered)}</span></button>`;
