/*
 * Shows all winners of one draw in a popup, below the draw's name and the worth of its prizes.
 * Each prize is spread over as many rows as it has winners, and the table is left out when the
 * draw has no prizes.
 */
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { prizeText } from './SecondChanceDrawsTmpl';
import 'site/skin/prizes.css';

/**
 * Takes the winner's place for a prize nobody won, so that the prize keeps a row.
 */
const nobody = { playerName: '--', playerMunicipality: '--' };

/**
 * A first prize with two winners and a second with none give three rows: two that repeat the first
 * prize's worth, and one with "--" for both name and city.
 */
export const SecondChanceAllWinnersPopupTmpl = ({ draw }: { draw: SecondChanceDraw }) => html`
  <div id="secondChancePopup" class="popup__dialog">
    <div class="popup__head">
      <h3 class="popup__title">${draw.drawName}</h3>
      <p>${common.valueOfPrizes}: <b class="second-chance__prize">${prizeText(draw.totalPrizeValue)}</b></p>
    </div>
    ${
      draw.drawPrizes.length > 0 &&
      html`
        <table class="prizes">
          <thead><tr><th scope="col">${common.prizes}</th><th scope="col" colspan="2">${common.winnersAndCity}</th></tr></thead>
          <tbody>
            ${draw.drawPrizes.flatMap(({ totalPrizeValue, drawPrizeWinners }) =>
              (drawPrizeWinners.length ? drawPrizeWinners : [nobody]).map(
                ({ playerName, playerMunicipality }) => html`
                  <tr><th scope="row">${prizeText(totalPrizeValue)}</th><td>${playerName}</td><td>${playerMunicipality}</td></tr>`,
              ),
            )}
          </tbody>
        </table>`
    }
  </div>`;
