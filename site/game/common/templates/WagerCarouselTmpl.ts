/*
 * Lays out wagers of one game as slides below a title and a counter. Each wager's boards pass
 * through `Board` to the balls, while cost, add-on and buttons arrive ready from the caller. The
 * counter is drawn as slide 1 of the total and does not move by itself.
 */
import type { WagerBoard, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { CountedNumbersTmpl } from 'site/game/common/templates/CountedNumbersTmpl';
import { PlayCountTmpl } from 'site/game/common/templates/PlayCountTmpl';
import { html, type Markup } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { gameImage } from 'site/skin/images';
import 'site/skin/recent-play.css';

interface WagerSlide {
  /**
   * Written to `data-qb-wagerid`, so it should differ between the slides of one carousel.
   */
  id?: string | number;
  wager: WagerModel;
  cost: string;
  /** Name of the add-on that is played. */
  addOn?: string;
  /**
   * Repeated in the slides, so its buttons need selectors rather than element ids.
   */
  actions: Markup;
}

interface WagerCarousel {
  game: GameConfig;
  title: string;
  /**
   * Becomes the section's `data-qb-selector`, by which a popup finds its own carousel.
   */
  mark: string;
  /**
   * Expected not to be empty, as the counter starts at 1; the recent plays check this beforehand.
   */
  slides: readonly WagerSlide[];
}

/** Wagers of one game, to be swiped through in a popup; `countedSlides` keeps the count. */
export const WagerCarouselTmpl = ({ game, title, mark, slides }: WagerCarousel) => html`
  <section class="recent-play game--${game.classname}" data-qb-selector="${mark}">
    <h2 class="popup__title" data-qb-selector="popupTitle">${title}</h2>
    <div class="recent-play__bar">
      <p class="recent-play__count">
        <span data-qb-selector="currentSlideNumber">1</span>/<span data-qb-selector="totalSlides">${slides.length}</span>
      </p>
      <div class="carousel__arrows" data-qb-selector="swipe-arrows"></div>
    </div>
    ${CarouselTmpl({ slides: slides.map((slide) => Slide(slide, game)) })}
  </section>`;

const Slide = ({ id, wager, cost, addOn, actions }: WagerSlide, game: GameConfig) => html`
  <div class="recent-play__wager" data-qb-wagerid="${id}">
    <img class="recent-play__logo" src="${gameImage(game)}" alt="${game.displayName}">
    <b class="recent-play__cost">${cost}</b>
    <p class="recent-play__details">
      ${PlayCountTmpl(wager.get('boards').length)}
      <span>Draws: ${wager.get('duration')}</span>
      ${addOn !== undefined && html`<span class="pill pill--game">${addOn}</span>`}
    </p>
    <div class="recent-play__boards">${wager.get('boards').map((board) => Board(board, game))}</div>
    ${actions}
  </div>`;

/**
 * The order of `quickPicks` matters: primary first, then secondary. Counts of 5 and undefined mark
 * the primary numbers with 5 and leave the secondary ones unmarked.
 */
const Board = (board: WagerBoard, { classname }: GameConfig) =>
  CountedNumbersTmpl({
    primary: board.primarySelections ?? [],
    secondary: board.secondarySelections,
    classname,
    quickPicks: [board.quickPickCount, board.secondaryQuickPickCount],
  });
