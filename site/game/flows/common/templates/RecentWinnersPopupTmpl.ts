import { mobileconfig } from 'site/config/MobileConfig';
import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import 'site/skin/winners.css';

export interface RecentWinner {
  gameClassname: string;
  gameDisplayname: string;
  recentWinnerName: string;
  recentWinnerLocation: string;
  /** Cents, with "," between thousands. */
  recentWinnerTotal: string;
  /** Below the address of the winners' documents. */
  recentWinnerImg: string;
}

const Winner = (winner: RecentWinner, index: number) => {
  const cents = Number.parseInt(winner.recentWinnerTotal.replaceAll(',', ''), 10);
  return html`
    <section class="winner game--${winner.gameClassname}">
      <div class="winner__share" data-qb-selector="container${index}"></div>
      <img class="winner__logo" src="${gameImage(winner.gameClassname)}" alt="${winner.gameDisplayname} ${common.ariaLabel.winners}">
      <img class="winner__portrait" src="${mobileconfig.cms.endPoints.recentWinnersPrefix.url}${winner.recentWinnerImg}" alt="${winner.recentWinnerName}">
      <h3>${winner.recentWinnerName}</h3>
      <p class="winner__place">${winner.recentWinnerLocation}</p>
      <b class="winner__amount">${dollars(cents)}</b>
      <button type="button" class="btn btn--light btn--block" data-qb-selector="viewAll">${common.viewAll}</button>
    </section>`;
};

export const RecentWinnersPopupTmpl = ({ slides }: { slides: readonly RecentWinner[] }) => html`
  <div class="winners" id="recentWinnersPopupTmpl">
    <h2 class="winners__title">${icon('trophy')} ${common.recentWinners}</h2>
    <div id="message"></div>
    ${CarouselTmpl({ slides: slides.map(Winner), mark: 'swipe-carousel-recent-winners', label: common.recentWinners })}
    <div class="carousel__arrows" data-qb-selector="swipe-arrows"></div>
  </div>`;
