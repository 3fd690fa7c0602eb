/*
 * Builds the popup that shows several playslips in a carousel, one slide per wager. Slide leaves a
 * frame empty for each wager, to be found by its selector.
 */
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { html } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';

/**
 * The wager's cid ends the selectors of slide, logo and frame, so wagers that share a cid could
 * not be told apart.
 */
const Slide = ({ wager: { cid }, game }: GameWager) => html`
  <div class="qr__slide" data-qb-selector="gameSlide-${cid}">
    <img class="qr__logo" src="${gameImage(game)}" alt="${game.displayName} ${common.playslip}" data-qb-selector="gameLogo-${cid}">
    <div class="qr__frame game--${game.classname}" data-qb-selector="canvas-${cid}"></div>
  </div>`;

export const ShowQCodeCarouselPopupTmpl = ({
  title = common.menuNavPlayslips,
  playslips,
}: {
  title?: string;
  playslips: readonly GameWager[];
}) => html`
  <div class="qr" data-qb-selector="qCodePopupView">
    <h2 data-qb-selector="popupTitle">${title}</h2>
    ${CarouselTmpl({ slides: playslips.map(Slide), label: title })}
  </div>`;
