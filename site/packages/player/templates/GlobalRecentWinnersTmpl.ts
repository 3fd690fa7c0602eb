import { type RecentWinner, WinnerCardTmpl } from 'site/game/flows/common/templates/RecentWinnersPopupTmpl';
import { html } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';

/** Without winners while they are on their way. */
export const GlobalRecentWinnersTmpl = (winners?: readonly RecentWinner[]) => html`
  <div class="page">
    <h1 class="page__title">${common.menuNavWinnerGallery}</h1>
    ${!winners && html`<span class="skeleton skeleton--tile"></span>`}
    ${winners?.length === 0 && html`<p class="card">${common.noResults}</p>`}
    ${
      winners &&
      winners.length > 0 &&
      html`
        ${CarouselTmpl({ slides: winners.map((winner, index) => WinnerCardTmpl(winner, index)), label: common.menuNavWinnerGallery })}
        <div class="carousel__arrows" data-qb-selector="swipe-arrows"></div>`
    }
  </div>`;
