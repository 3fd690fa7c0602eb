import { dollars } from 'site/game/common/utils/costLabels';
import { html, type Markup } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import { winnerPicture } from '../utils/winnerPicture';
import 'site/skin/winners.css';

export interface RecentWinner {
  gameClassname: string;
  gameDisplayname: string;
  recentWinnerName: string;
  recentWinnerLocation: string;
  /** Cents, with "," between thousands. */
  recentWinnerTotal: string;
  /** An address, or a path below that of the winners' documents. */
  recentWinnerImg: string;
}

/** A winner with the game and the prize; `index` tells the card's place for a share button. */
export const WinnerCardTmpl = (winner: RecentWinner, index: number, action?: Markup) => {
  // Without an action the card stands on a page, which has room for a whole picture.
  const picture = action ? 'winner__portrait' : 'winner__banner';
  const cents = Number.parseInt(winner.recentWinnerTotal.replaceAll(',', ''), 10);
  return html`
    <section class="winner game--${winner.gameClassname}">
      <div class="winner__share" data-qb-selector="container${index}"></div>
      <img class="winner__logo" src="${gameImage(winner.gameClassname)}" alt="${winner.gameDisplayname} ${common.ariaLabel.winners}">
      <img class="${picture}" src="${winnerPicture(winner)}" alt="${winner.recentWinnerName}">
      ${action ? html`<h3>${winner.recentWinnerName}</h3>` : html`<h2>${winner.recentWinnerName}</h2>`}
      <p class="winner__place">${winner.recentWinnerLocation}</p>
      <b class="winner__amount">${dollars(cents)}</b>
      ${action}
    </section>`;
};

const viewAll = html`<button type="button" class="btn btn--light btn--block" data-qb-selector="viewAll">${common.viewAll}</button>`;

export const RecentWinnersPopupTmpl = ({ slides }: { slides: readonly RecentWinner[] }) => html`
  <div class="winners" id="recentWinnersPopupTmpl">
    <h2 class="winners__title">${icon('trophy')} ${common.recentWinners}</h2>
    <div id="message"></div>
    ${CarouselTmpl({ slides: slides.map((slide, index) => WinnerCardTmpl(slide, index, viewAll)), mark: 'swipe-carousel-recent-winners', label: common.recentWinners })}
    <div class="carousel__arrows" data-qb-selector="swipe-arrows"></div>
  </div>`;
