/*
 * Builds the two popups about a single voucher, one with its details and one to confirm it, on a
 * shared frame. The details come with an empty place for the wager, which VoucherWagerTmpl fills
 * after the wager has been read separately.
 */
import type { DrawGamesVoucher } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { PlayedNumbersTmpl } from 'site/game/common/templates/PlayedNumbersTmpl';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { BarcodeTmpl } from 'site/js/templates/BarcodeTmpl';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { VoucherTmpl, valueInMoney } from './VoucherTmpl';
import 'site/skin/barcode.css';
import 'site/skin/wager-item.css';

const texts = common.rewards;

/**
 * `actions` is left undefined for a voucher that can no longer be used, so the frame has to do
 * without buttons.
 */
const VoucherPopupTmpl = (name: string, voucher: Markup, actions?: Markup) => html`
  <div class="popup__dialog">
    <h2 class="popup__title">${texts.voucherViewPopupTitle} ${name}</h2>
    <div id="message" role="alert"></div>
    <p>${texts.voucherViewMessage}</p>
    ${voucher}
    ${actions}
  </div>`;

/** What a retailer's terminal reads; only while the voucher can still be used. */
const Bars = (code: string) => html`<div class="voucher__bars">${BarcodeTmpl(code, 'CODE128A')}</div>`;

export const VoucherDetailsPopupTmpl = (name: string, voucher: DrawGamesVoucher) => {
  // Any state but 'ACTIVE', a missing one included, takes away both the bar code and the download
  // button.
  const isActive = voucher.voucherState === 'ACTIVE';
  return VoucherPopupTmpl(
    name,
    VoucherTmpl(
      voucher,
      [common.points, String(voucher.voucherValue ?? 0)],
      html`<div data-qb="wager"></div>${isActive && Bars(voucher.voucherCode)}`,
    ),
    isActive
      ? html`<div class="popup__actions"><button type="button" class="btn btn--primary btn--block" data-qb-selector="save">${texts.voucherDownload}</button></div>`
      : undefined,
  );
};

/** The game and the numbers that the voucher pays for. */
export const VoucherWagerTmpl = (game: GameConfig, boards: WagerModel['attributes']['boards']) => {
  // The model is made only to turn boards into rows, the form that the number helpers below take.
  // If none come out, the list stays empty.
  const rows = new WagerModel({ boards }).populateRowsFromBoards().get('rows') ?? [];
  return html`
    <p>${texts.gameName}: <b>${game.displayName}</b></p>
    <ul class="wager-item__boards">
      ${rows.map((row) =>
        PlayedNumbersTmpl({
          primary: wagerutils.getPrimaryNumbers(row),
          secondary: wagerutils.getSecondaryNumbers(row),
          classname: game.classname,
          isQuickPick: wagerutils.isQPRow(row),
        }),
      )}
    </ul>`;
};

/**
 * Both popups mark their main button 'save', but each view binds its own handler: here it confirms
 * the voucher, in the details it downloads it. The value is in money, where the details popup
 * gives points.
 */
export const VoucherValidationDetailsPopupTmpl = (name: string, voucher: DrawGamesVoucher) =>
  VoucherPopupTmpl(
    name,
    VoucherTmpl(voucher, valueInMoney(voucher)),
    html`
      <div class="popup__actions">
        <button type="button" class="btn btn--primary btn--block" data-qb-selector="save">${common.confirm}</button>
        <button type="button" class="btn btn--text btn--block" data-qb-selector="popupClose">${common.close}</button>
      </div>`,
  );
