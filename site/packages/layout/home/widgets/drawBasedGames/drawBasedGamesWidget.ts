import $ from 'jquery';
import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { drawDate, followDraws, jackpotText, pastDraws } from 'site/game/common/utils/gameDraws';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { html, t } from 'site/js/utils/common/html';
import { frameDrawn } from 'site/js/utils/common/motion';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { session } from 'site/js/utils/session/Session';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import type { Swiper } from 'site/js/widgets/Carousel';
import { common } from 'site/nls/i18n';
import { checkForFeatureTours } from 'site/packages/featureTourManager/FeatureTourManager';
import { BaseWidget } from '../BaseWidget';
import { drawBasedGamesWidgetTmpl, JackpotLoaderTmpl } from './drawBasedGamesWidgetTmpl';
import { drawBasedGamesWinningNumbersTmpl } from './drawBasedGamesWinningNumbersTmpl';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    /** Where the side menu leads back to. */
    menuCloseURL?: string;
  }
}

const day = 86_400_000;
const hour = 3_600_000;
const second = 1000;

const gameOf = ({ currentTarget }: ViewEvent) => currentTarget.dataset.qbGameName as string;

/** The jackpots, next draws and latest results of the draw games: the front door to playing them. */
class DrawBasedGamesWidget extends BaseWidget {
  /** Of the countdowns, by the games' class names. */
  readonly #timers = new Map<string, number>();
  #carousel?: Swiper;

  override getWrapperClass() {
    return 'jackpot-carousel';
  }

  override getLoader() {
    return JackpotLoaderTmpl();
  }

  override createEl(index: number, container: Element) {
    super.createEl(index, container);
    $(this.el)
      .on('click', '[data-qb-selector="gameContainer"]', (event) => this.openGame(gameOf(event)))
      .on('click', '[data-qb-selector="gameContainerWizard"]', (event) => this.createPlayslip(gameOf(event)))
      .on('click', '[data-qb-popup="barcode"]', () => redirectSignedIn('#barcodeScanner/home'));
  }

  override async render() {
    const { el } = this;
    // The page answers the tap with its shape, also where the tiles could follow at once.
    await Promise.all([gameflowconfigmanager.isLoaded(), frameDrawn()]);
    if (!el.isConnected) return;
    const games = gameconfigmanager.getAllGames().filter(({ showInCarouselWidget }) => showInCarouselWidget);
    setHtml(el, drawBasedGamesWidgetTmpl({ games }));
    void this.#letSlide(games.length > 2);
    checkForFeatureTours($(el));

    await followDraws(games, (game, draws) => this.#showDraws(game, draws));
    if (!el.isConnected) return;
    // Here the rules are not needed, but with them the game that the player chooses opens at once.
    quietly(() => gameconfigloader.loadGameRuleSets()).catch(() => console.log('[DrawBasedGamesWidget] no rules'));
  }

  openGame(classname: string) {
    const route = classname === 'keno' ? 'game/keno/home' : `game/${classname}/wizard/0`;
    mobileapp.menuCloseURL = route;
    navutils.redirect(`#game/${classname}/wizard/0`);
  }

  createPlayslip(classname: string) {
    const route = `#game/${classname}/wizard/1`;
    if (session.isAuthenticated()) mobileapp.menuCloseURL = route;
    redirectSignedIn(route);
  }

  /** The tiles can be read and tapped before they can be moved. */
  async #letSlide(loop: boolean) {
    const carousel = this.el.querySelector<HTMLElement>('[data-qb-selector="swipe-carousel"]');
    await frameDrawn();
    const { createCarousel } = await import('site/js/widgets/Carousel');
    if (!carousel?.isConnected) return;
    // That of the last visit still listens to the document.
    this.#carousel?.destroy();
    this.#carousel = createCarousel(carousel, { slidesPerView: 1.12, spaceBetween: 12, loop });
  }

  #showDraws(game: GameConfig, draws: DrawInfoCollection) {
    const draw = draws.getOpenDrawByGameName(game.apiName);
    const jackpot = jackpotText(game, draw);
    this.#slot(game, 'jackpotAmount')
      .text(jackpot)
      .toggleClass('pending', jackpot === common.jackpotPending);
    const date = this.#slot(game, 'jackpotDate');
    if (!draw?.getCloseTime()) setHtml(date, t(common.notAvailable));
    else if (game.landingPageCountdownTimer) this.#countDown(game, draw);
    else setHtml(date, html`Next Draw: <b>${drawDate(draw)}</b>`);
    setHtml(
      this.#slot(game, 'winningNumbers'),
      drawBasedGamesWinningNumbersTmpl({ game, draws: pastDraws(draws, game) }),
    );
  }

  /** By the platform's clock; days away, the date says more. */
  #countDown(game: GameConfig, draw: DrawInfoModel) {
    const slot = this.#slot(game, 'jackpotDate');
    const end = Number(draw.getCloseTime()) + externalservicemanager.getDrawGameTimeDifferenceBetweenHost();
    if (end - Date.now() >= day) {
      slot.text(drawDate(draw));
      return;
    }
    const withHours = end - Date.now() > hour;
    const tick = () => {
      const left = end - Date.now();
      slot.text(left > 0 ? commonutils.countdown(left, withHours) : common.now);
      if (left <= 0 || !slot[0]?.isConnected) clearInterval(timer);
    };
    clearInterval(this.#timers.get(game.classname));
    const timer = window.setInterval(tick, second);
    this.#timers.set(game.classname, timer);
    tick();
  }

  #slot({ classname }: GameConfig, name: 'jackpotAmount' | 'jackpotDate' | 'winningNumbers') {
    return $(this.el).find(`[data-qb-selector="${classname}-${name}"]`);
  }
}

export const drawBasedGamesWidget = new DrawBasedGamesWidget();
