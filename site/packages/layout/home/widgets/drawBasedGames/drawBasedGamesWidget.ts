/*
 * Draws a carousel of tiles, one for each game marked for it, and then fills each tile with its
 * jackpot, next draw and last results. `render` puts up the empty tiles first; `#readDraws`
 * follows with the data, and the try-again button calls it once more. For each game `followDraws`
 * reports either draws or a failure, which decides between `#showDraws` and `#showFailure`. Both
 * write into slots that are found by the game's `classname`, so the names in the template must
 * match those in `#slot`.
 */
import $ from 'jquery';
import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { drawDate, followDraws, jackpotText, pastDraws, writeJackpot } from 'site/game/common/utils/gameDraws';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { countDown } from 'site/js/utils/common/countDown';
import { setHtml } from 'site/js/utils/common/dom';
import { html, t } from 'site/js/utils/common/html';
import { frameDrawn } from 'site/js/utils/common/motion';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { openTicketScanner } from 'site/js/utils/session/openTicketScanner';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import type { Swiper } from 'site/js/widgets/Carousel';
import { common } from 'site/nls/i18n';
import { checkForFeatureTours } from 'site/packages/featureTourManager/FeatureTourManager';
import { BaseWidget } from '../BaseWidget';
import { drawBasedGamesWidgetTmpl, JackpotLoaderTmpl } from './drawBasedGamesWidgetTmpl';
import { drawBasedGamesWinningNumbersTmpl } from './drawBasedGamesWinningNumbersTmpl';

const day = 86_400_000;

/**
 * Asked anew at each call, so a game that is added or switched later is seen at the next one.
 */
const games = () => gameconfigmanager.getAllGames().filter(({ showInCarouselWidget }) => showInCarouselWidget);

/**
 * The listeners are delegated, so `currentTarget` is the element that matched the selector; that
 * element has to carry the game's name.
 */
const gameOf = ({ currentTarget }: ViewEvent) => currentTarget.dataset.qbGameName as string;

/** The jackpots, next draws and latest results of the draw games: the front door to playing them. */
class DrawBasedGamesWidget extends BaseWidget {
  #carousel?: Swiper;

  override getWrapperClass() {
    return 'jackpot-carousel';
  }

  override getLoader() {
    return JackpotLoaderTmpl();
  }

  override createEl(index: number, container: Element) {
    // Has to come first, as it replaces `el`. The listeners sit on the new section and not on its
    // content, so they go on working when the section is filled again.
    super.createEl(index, container);
    $(this.el)
      .on('click', '[data-qb-selector="gameContainer"]', (event) => this.openGame(gameOf(event)))
      .on('click', '[data-qb-selector="gameContainerWizard"]', (event) => this.createPlayslip(gameOf(event)))
      .on('click', '[data-qb-popup="barcode"]', () => openTicketScanner({ isDrawGames: true }))
      .on('click', '[data-qb-selector="tryAgain"]', () => this.#readDraws());
  }

  override async render() {
    // Kept because `this.el` is another section after the next visit; the checks below ask about
    // the one this call began with.
    const { el } = this;
    // The page answers the tap with its shape, also where the tiles could follow at once.
    await Promise.all([gameflowconfigmanager.isLoaded(), frameDrawn()]);
    // The player may have left the page during the wait.
    if (!el.isConnected) return;
    setHtml(el, drawBasedGamesWidgetTmpl({ games: games() }));
    // Not awaited, so loading the carousel does not hold up the draws. The tiles go round in a
    // loop from three games on.
    void this.#letSlide(games().length > 2);
    checkForFeatureTours($(el));

    await this.#readDraws();
    // Checked again after the draws, so that no rules are loaded for a page that has gone.
    if (!el.isConnected) return;
    // Here the rules are not needed, but with them the game that the player chooses opens at once.
    quietly(() => gameconfigloader.loadGameRuleSets()).catch(() => console.log('[DrawBasedGamesWidget] no rules'));
  }

  openGame(classname: string) {
    navutils.redirect(commonutils.getGamePageUrl(classname));
  }

  /**
   * The wizard is reached through the sign-in, unlike the game's page in `openGame`.
   */
  createPlayslip(classname: string) {
    redirectSignedIn(wizardRoute(gameconfigmanager.gameNamed(classname), 'start'));
  }

  /** The tiles can be read and tapped before they can be moved. */
  async #letSlide(loop: boolean) {
    // Looked up before the waits, since `this.el` may be a new section afterwards.
    const carousel = this.el.querySelector<HTMLElement>('[data-qb-selector="swipe-carousel"]');
    await frameDrawn();
    // Imported only here, so the tiles do not wait for the carousel's code.
    const { createCarousel } = await import('site/js/widgets/Carousel');
    if (!carousel?.isConnected) return;
    // That of the last visit still listens to the document.
    this.#carousel?.destroy();
    // A little more than one tile fits the width, so the edge of the next one shows that there is
    // more.
    this.#carousel = createCarousel(carousel, { slidesPerView: 1.12, spaceBetween: 12, loop });
  }

  #readDraws() {
    // Empties only the results that show a failure; other tiles keep what they have while the
    // draws are read again. At the first reading nothing matches.
    $(this.el).find('.game-tile__results:has([data-qb-selector="tryAgain"])').empty();
    return followDraws(this.el, games(), (game, draws, failure) => {
      // Of keno, the tile tells nothing that was read.
      if (failure && !game.isKeno) this.#showFailure(game, failure);
      else this.#showDraws(game, draws);
    });
  }

  #showFailure(game: GameConfig, failure: unknown) {
    // Without a draw there is no estimate: the game's fixed text for its highest prize stands in,
    // or nothing where it has none.
    writeJackpot(this.#slot(game, 'jackpotAmount'), game.i18n.maxPayout ?? '');
    // Also removes a clock that is still running there, which ends its countdown.
    this.#slot(game, 'jackpotDate').empty();
    setHtml(this.#slot(game, 'winningNumbers'), FailedTmpl(UserError.textOf(failure)));
  }

  #showDraws(game: GameConfig, draws: DrawInfoCollection) {
    // Draws are found by `apiName`, slots by `classname`. The two can differ, as with `pwrb` and
    // `powerball`.
    const draw = draws.getOpenDrawByGameName(game.apiName);
    writeJackpot(this.#slot(game, 'jackpotAmount'), jackpotText(game, draw));
    const date = this.#slot(game, 'jackpotDate');
    // Covers both a missing open draw and one without a closing time, so the branches below can
    // rely on having both.
    if (!draw?.getCloseTime()) setHtml(date, t(common.notAvailable));
    else if (game.landingPageCountdownTimer) this.#countDown(date, draw);
    else setHtml(date, html`Next Draw: <b>${drawDate(draw)}</b>`);
    setHtml(
      this.#slot(game, 'winningNumbers'),
      drawBasedGamesWinningNumbersTmpl({ game, draws: pastDraws(draws, game) }),
    );
  }

  /** By the platform's clock; days away, the date says more. */
  #countDown(slot: JQuery, draw: DrawInfoModel) {
    // Moves the closing time onto the phone's clock. If the platform is ten minutes behind and the
    // draw closes at 18:49 there, `end` is 18:59 on the phone; at 18:00 that leaves the 59 minutes
    // that the platform would count.
    const end = Number(draw.getCloseTime()) + externalservicemanager.getDrawGameTimeDifferenceBetweenHost();
    const left = end - Date.now();
    // From exactly 24 hours on, the date is written once and does not turn into a clock later,
    // until the slot is filled again.
    if (left >= day) {
      slot.text(drawDate(draw));
      return;
    }
    // Chosen once from the time left at the start, so the clock keeps its form while it runs down.
    const pattern = commonutils.clockFormat(left);
    // It goes, and its countdown with it, when the slot is filled anew.
    const clock = $('<span>').appendTo(slot.empty());
    // Bound to the new element and not to the slot, because the slot stays in place when its
    // content changes.
    countDown(clock[0] as HTMLElement, left, {
      onTick: (rest) => clock.text(commonutils.formatTimeLeft(rest, pattern)),
      onEnd: () => clock.text(common.now),
    });
  }

  /**
   * Searches the current section at each call, so nothing is written to the tiles of an earlier
   * visit.
   */
  #slot({ classname }: GameConfig, name: 'jackpotAmount' | 'jackpotDate' | 'winningNumbers') {
    return $(this.el).find(`[data-qb-selector="${classname}-${name}"]`);
  }
}

/**
 * The one object for all visits: `#letSlide` relies on this to find the carousel of the last visit
 * in `#carousel` and destroy it.
 */
export const drawBasedGamesWidget = new DrawBasedGamesWidget();
