/*
 * Builds the scanner's start page: a card with the button for scanning tickets, and below it a
 * grid of games for looking up winning numbers. The games go to `GameGridTmpl` just as they were
 * passed in. The second section gets its accessible name from its heading, so the heading's id and
 * `aria-labelledby` must change together.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { GameGridTmpl } from 'site/game/common/templates/GameGridTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import 'site/skin/ticket-check.css';

export const barcodeScannerHomeTmpl = ({ games }: { games: readonly GameConfig[] }) => html`
  <div class="page">
    <h1 class="page__title">${common.barcodeScannerTitle}</h1>
    <section class="card">
      <img class="ticket-check__picture" src="${image('scan-barcode')}" alt="">
      <h2 class="ticket-check__question">${common.seeIfAWinner}</h2>
      <button type="button" class="btn btn--gold btn--block" data-qb-selector="scanMyTickets">${icon('scan-barcode')} ${common.scanMyTickets}</button>
    </section>
    <section aria-labelledby="winningNumbersByGame">
      <h2 class="ticket-check__games" id="winningNumbersByGame">${common.orCheckWinningNumbers}</h2>
      ${GameGridTmpl(games)}
    </section>
  </div>`;
