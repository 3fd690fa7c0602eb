/*
 * Builds the page for one draw of a game: its date, its balls and tables of what it paid. A draw
 * without winning numbers gets a single notice instead, so the prizes are looked up only for a
 * drawn one. They come in three lists, and a list without rows leaves out its whole section, title
 * included.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { type Prize, prizesOf } from 'site/game/common/utils/prizesOf';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { PaddedBallsTmpl } from './PaddedBallsTmpl';
import 'site/skin/draw-details.css';
import 'site/skin/past-draw.css';
import 'site/skin/prizes.css';

/** A draw and what it paid. */
export const DrawGameWinNumDetailTmpl = (game: GameConfig, draw: DrawInfoModel) => html`
  <div class="page game--${game.classname}">
    <h1 class="sr-only">${game.displayName}</h1>
    ${draw.hasWinningNumbers() ? Details(game, draw) : html`<p class="card">${t(common.notAvailable)}</p>`}
  </div>`;

const Details = (game: GameConfig, draw: DrawInfoModel) => {
  const { megaplier } = game.i18n;
  const { regular, multiplied, doublePlay } = prizesOf(draw);
  const date = commonutils.formatDate(draw.getCloseTime(), common.dateFormats.winningNumbersDateFormat);
  // Parts that may be missing come out as false or null, which counts on `html` printing nothing
  // for those. `!!date` is there so that an empty date also becomes false.
  return html`
    <section class="card draw-details">
      <div class="past-draw">
        <h2>${common.draw}${!!date && `: ${date}`}</h2>
        ${PaddedBallsTmpl(game, draw)}
        ${megaplier && draw.getMultiplier() ? html`<p>${megaplier} ® X ${draw.getMultiplier()}</p>` : null}
      </div>
    </section>
    ${regular.length > 0 && Payouts(common.prizePayouts, regular)}
    ${multiplied.length > 0 && Payouts(common.multiplierPrizePayouts, multiplied)}
    ${doublePlay.length > 0 && Payouts(common.prizePayoutsDoublePlay.powerball, doublePlay)}`;
};

/**
 * Callers check the length first: an empty list would leave a table with nothing but its head.
 */
const Payouts = (title: string, prizes: readonly Prize[]) => html`
  <section class="card">
    <h2 class="card__title">${title}</h2>
    <table class="prizes">
      <thead><tr><th>${common.matches}</th><th>${common.winners}</th><th>${common.payout}</th></tr></thead>
      <tbody>
        ${prizes.map(({ match, winners, amount }) => html`<tr><th>${match}</th><td>${commonutils.formatNumber(winners)}</td><td>${commonutils.ticketAmount(amount)}</td></tr>`)}
      </tbody>
    </table>
  </section>`;
