/*
 * Shows the lobby that `readLobby` gathers and turns taps into starting a game. `PlayersGamesView`
 * supplies the lobby as `content`, and the handlers find the tapped game or wager in it through
 * the data attributes of the element. A carousel is tied to the drawn markup, so it is made anew
 * with each drawing.
 */
import type { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { dclick } from 'site/js/utils/common/taps';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { createCarousel, type Swiper } from 'site/js/widgets/Carousel';
import { EinstantGamesHomeTmpl } from '../templates/EinstantGamesHomeTmpl';
import { EinstantsActionManager } from '../utils/EinstantsActionManager';
import { type Lobby, readLobby } from '../utils/readLobby';
import { resumeWager, startPurchasedGame } from '../utils/resumeWager';
import { PlayersGamesView } from './PlayersGamesView';

/**
 * Compares as text, since data attributes are texts. Of several wagers for one game the last is
 * taken: with ids 309, 1 and 309, a tap on "309" gives the third.
 */
const chosenAmong = (wagers: readonly EinstantWagerModel[] = [], { currentTarget }: ViewEvent) =>
  wagers.filter((wager) => String(wager.get('revealId')) === currentTarget.dataset.revealId).at(-1);

/** Where the instant games begin: some to choose from, and what the player has left open. */
export class EinstantGamesHomeView extends PlayersGamesView<Lobby> {
  override readonly panelSettings = { showNav: true, showShoppingCart: true };
  #carousel?: Swiper;

  override events() {
    return {
      ...super.events(),
      'click [data-qb-selector="game"]': this.openGame,
      'click [data-qb-selector="unfinished-game"]': dclick(this.finishGame),
      'click [data-qb-selector="unattempted-game"]': dclick(this.startGame),
      'click [data-qb-selector="login"]': this.signIn,
    };
  }

  override read() {
    return readLobby();
  }

  override getTemplate(lobby?: Lobby) {
    return EinstantGamesHomeTmpl(lobby);
  }

  override render(): this {
    // Destroyed before the markup it is bound to is drawn again.
    this.#carousel?.destroy();
    super.render();
    const element = this.el.querySelector<HTMLElement>('[data-qb-selector="swipe-carousel"]');
    this.#carousel = element ? createCarousel(element) : undefined;
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#carousel?.destroy();
    this.#carousel = undefined;
  }

  openGame({ currentTarget }: ViewEvent) {
    // `data-index` must count in the whole list of games; an index without a game does nothing.
    const game = this.content?.games[Number(currentTarget.dataset.index)];
    if (game) void EinstantsActionManager.itemClickHandler(game);
  }

  async finishGame(event: ViewEvent) {
    const wager = chosenAmong(this.content?.unfinished, event);
    if (wager) await resumeWager(wager);
  }

  /**
   * Unlike `finishGame`, this goes through `mayOpenGames` before the wager is taken up.
   */
  async startGame(event: ViewEvent) {
    const wager = chosenAmong(this.content?.purchased, event);
    if (wager) await startPurchasedGame(wager);
  }

  signIn() {
    messagebus.publish(EVENTS.OPEN_LOGIN_POPUP);
  }
}
