/*
 * Builds the page of codes: a card for each playslip with instruction, logo, number of rows and
 * price, followed by two general notes, or a message if there are no playslips.
 */
import { NoPlaysTmpl } from 'site/game/common/templates/NoPlaysTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';

/**
 * The frame is left empty here. The view looks it up by the client id in its selector and draws
 * the code into it once the page stands.
 */
const Code = ({ wager, game }: GameWager, instruction: string) => html`
  <section class="card game--${game.classname}">
    <p class="card__text">${instruction}</p>
    <div class="qr">
      <div class="qr__frame" data-qb-selector="canvas-${wager.cid}"></div>
      <img class="qr__logo" src="${gameImage(game)}" alt="${game.displayName}">
    </div>
    <dl class="facts">
      <div><dt>${common.tickets}:</dt><dd>${wager.get('rows')?.length ?? 0}</dd></div>
      <div><dt>${common.total}:</dt><dd>${dollars(wager.get('price') ?? 0)}</dd></div>
    </dl>
  </section>`;

export const PlayslipBarcodeTmpl = ({ playslips, format }: { playslips: readonly GameWager[]; format: string }) => {
  // Any format other than "qrcode" gets the barcode wording; nothing else here depends on it.
  const instruction = format === 'qrcode' ? common.playslipScanQR : common.playslipScanBarcode;
  return html`
    <div class="page">
      ${
        playslips.length
          ? html`
            ${playslips.map((playslip) => Code(playslip, instruction))}
            <p class="card__text">${common.playslipNotValidAge}</p>
            <p class="card__text">${common.screenBrightnessMessage}</p>`
          : NoPlaysTmpl('There are no playslips to show here.')
      }
    </div>`;
};
