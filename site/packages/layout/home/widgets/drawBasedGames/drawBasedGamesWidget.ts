import $ from 'jquery';
import { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { formatDate } from 'site/js/utils/common/dates';
import { setHtml } from 'site/js/utils/common/dom';
import { html, t } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { countdown } from 'site/js/utils/session/SessionTimer';
import { createCarousel, type Swiper } from 'site/js/widgets/Carousel';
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

const gameOf = ({ currentTarget }: JQuery.TriggeredEvent) => currentTarget.dataset.qbGameName as string;

/** Asks for the sign-in first where there is none, and goes on afterwards. */
const goSignedIn = (route: string) => {
  if (session.isAuthenticated()) navutils.redirect(route);
  else messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, { loginSuccessfulUrl: route });
};

/** From the last visit; a draw that has closed since is no longer the next one. */
const knownDraws = () => {
  const draws = externalservicemanager.getKnownDrawInfo() ?? new DrawInfoCollection();
  const isOver = (draw: DrawInfoModel) => draw.get('status') === 'OPEN' && Number(draw.getCloseTime()) < Date.now();
  draws.remove(draws.models.filter(isOver));
  return draws;
};

/** The jackpots, next draws and latest results of the draw games: the front door to playing them. */
class DrawBasedGamesWidget extends BaseWidget {
  #timers: number[] = [];
  #carousel: Swiper | null = null;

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
      .on('click', '[data-qb-popup="barcode"]', () => goSignedIn('#barcodeScanner/home'));
  }

  override async render() {
    const { el } = this;
    await gameflowconfigmanager.isLoaded();
    if (!el.isConnected) return;
    const games = gameconfigmanager.getAllGames().filter(({ showInCarouselWidget }) => showInCarouselWidget);
    setHtml(el, drawBasedGamesWidgetTmpl({ games }));
    const carousel = el.querySelector<HTMLElement>('[data-qb-selector="swipe-carousel"]');
    // That of the last visit still listens to the document.
    this.#carousel?.destroy();
    this.#carousel =
      carousel && createCarousel(carousel, { slidesPerView: 1.12, spaceBetween: 12, loop: games.length > 2 });
    checkForFeatureTours($(el));

    const known = knownDraws();
    this.#showDraws(
      games.filter(({ apiName }) => known.getOpenDrawByGameName(apiName)),
      known,
    );
    const draws = await quietly(() => externalservicemanager.getDrawInfo()).then(
      ({ model }) => model,
      () => known,
    );
    if (!el.isConnected) return;
    this.#showDraws(games, draws);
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
    goSignedIn(route);
  }

  #showDraws(games: readonly GameConfig[], draws: DrawInfoCollection) {
    this.#stopTimers();
    for (const game of games) {
      this.#showJackpot(game, draws);
      this.#showResults(game, draws);
    }
  }

  #showJackpot(game: GameConfig, draws: DrawInfoCollection) {
    const draw = draws.getOpenDrawByGameName(game.apiName);
    const amount = this.#slot(game, 'jackpotAmount');
    const jackpot = Number(draw?.get('estimatedJackpot')) > 0 && draw?.getFormattedEstimatedJackpot();
    const text = jackpot ? `${common.currencySymbol}${jackpot}` : (game.i18n.maxPayout ?? common.jackpotPending);
    amount.text(text).toggleClass('pending', text === common.jackpotPending);

    const closeTime = draw?.getCloseTime();
    const date = this.#slot(game, 'jackpotDate');
    if (!closeTime) setHtml(date, t(common.notAvailable));
    else if (game.landingPageCountdownTimer) this.#countDown(date, closeTime);
    else setHtml(date, html`Next Draw: <b>${formatDate(closeTime, common.dateFormats.nextDrawDateMainCarousel)}</b>`);
  }

  /** By the platform's clock; days away, the date says more. */
  #countDown(slot: JQuery, closeTime: number) {
    const end = closeTime + externalservicemanager.getDrawGameTimeDifferenceBetweenHost();
    if (!slot.length) return;
    if (end - Date.now() >= day) {
      slot.text(formatDate(closeTime, common.dateFormats.nextDrawDateMainCarousel));
      return;
    }
    const withHours = end - Date.now() > hour;
    const tick = () => {
      const left = end - Date.now();
      slot.text(left > 0 ? countdown(left, withHours) : common.now);
      if (left <= 0 || !slot[0]?.isConnected) clearInterval(timer);
    };
    const timer = window.setInterval(tick, second);
    this.#timers.push(timer);
    tick();
  }

  #showResults(game: GameConfig, draws: DrawInfoCollection) {
    const results = draws
      .findByGameName(game.apiName)
      .filter((draw) => draw.get('status') === 'PAYABLE')
      .sort((one, other) => Number(other.getDrawTime()) - Number(one.getDrawTime()));
    const slot = this.#slot(game, 'winningNumbers');
    if (slot.length) setHtml(slot, drawBasedGamesWinningNumbersTmpl({ game, draws: results }));
  }

  #slot({ classname }: GameConfig, name: 'jackpotAmount' | 'jackpotDate' | 'winningNumbers') {
    return $(this.el).find(`[data-qb-selector="${classname}-${name}"]`);
  }

  #stopTimers() {
    for (const timer of this.#timers) clearInterval(timer);
    this.#timers = [];
  }
}

export const drawBasedGamesWidget = new DrawBasedGamesWidget();
