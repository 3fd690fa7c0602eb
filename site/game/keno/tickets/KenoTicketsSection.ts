import $ from 'jquery';
import type { WagerAttributes } from 'site/externalServices/qb/js/models/WagerModel';
import { beginWager } from 'site/game/flows/wizard/kenoGames/utils/beginWager';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { isMotionUnwanted, reveal } from 'site/js/utils/common/motion';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { BaseSubView } from 'site/js/views/BaseSubView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { createCarousel, type Swiper } from 'site/js/widgets/Carousel';
import { common } from 'site/nls/i18n';
import { KenoDrawCache } from '../utils/KenoDrawCache';
import { type KenoOddsRow, readKenoOdds } from '../utils/readKenoOdds';
import { type KenoTicketCard, KenoTicketDraw } from './KenoTicketDraw';
import { isCard, readPreviousDraws } from './previousDraws';
import { getTicketPrizePool, type StakedPlay } from './prizePool';
import { playAgain, playOnceMore } from './rebuy';
import { KenoCurrentTicketsCarousel } from './templates/KenoCurrentTicketsCarousel';
import { KenoPendingTicketsCarousel } from './templates/KenoPendingTicketsCarousel';
import { KenoPreviousTicketsCarousel } from './templates/KenoPreviousTicketsCarousel';
import { KenoTicketSectionTmpl, LoadingTicketsTmpl } from './templates/KenoTicketSectionTmpl';
import { UserNotLoggedInTmpl } from './templates/UserNotLoggedInTmpl';

type DrawNumber = string | number;
type TabName = 'previous' | 'current' | 'pending';

interface TabContent {
  markup: Markup;
  /** What "Re-Buy" begins with on each card. */
  plays?: Partial<WagerAttributes>[];
  currentTickets?: readonly KenoTicketCard[];
}

interface Draws {
  openDrawNumber?: DrawNumber;
  previousDrawNumber?: DrawNumber;
}

/**
 * The player's keno tickets for past draws, the one on sale and those to come. Begins with the one on sale, and asks for
 * it where its number is not known yet.
 */
export class KenoTicketsSection extends BaseSubView {
  drawId?: number;
  pastDrawId?: DrawNumber;
  activeTab?: TabName;
  currentTickets: readonly KenoTicketCard[] = [];
  /** Of the draw `drawId`, as far as they are known. */
  drawnNumbers: readonly number[] = [];
  /** By which that draw multiplies the prizes of tickets with the Multiplier; 1 until all its numbers are drawn. */
  #multiplier = 1;
  #odds?: readonly KenoOddsRow[];
  #plays: Partial<WagerAttributes>[] = [];
  /** The tab whose tickets stand there, or the reason why not. */
  #shownTab?: TabName;
  #carousel?: Swiper;
  /** Another one with each tab that is asked for. */
  #request = {};

  constructor({ el, openDrawNumber, previousDrawNumber }: Draws & { el: Element }) {
    super();
    this.drawId = openDrawNumber === undefined ? undefined : Number(openDrawNumber);
    this.pastDrawId = previousDrawNumber;
    setHtml(this.el, KenoTicketSectionTmpl());
    el.append(this.el);
    this.subscribeMessageBusEvents();
    void this.currentTicket();
  }

  override events() {
    return {
      'click #kenoCarouselGoToPreviousTickets': this.previousDraws,
      'click #kenoCarouselGoToCurrentTickets': this.currentTicket,
      'click #kenoCarouselGoToPendingTickets': this.pendingTicket,
      'click [data-qb-selector="loginButton"]': this.signIn,
      'click [data-qb-selector="tryAgain"]': this.tryAgain,
      'click [data-qb-selector="rebuy"]': this.rebuy,
      'click [data-qb-selector="kenoWinningTicketShowWinnings"]': this.toggleWinningDetails,
      'click [data-qb-selector="kenoWinningTicketSeeDetails"]': this.toggleWinningDetails,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.reload)];
  }

  override remove(): this {
    this.#request = {};
    this.#carousel?.destroy();
    return super.remove();
  }

  previousDraws() {
    return this.#show('previous', async () => {
      const entries = await readPreviousDraws();
      const markup = KenoPreviousTicketsCarousel({ entries, prizePool: this.#prizePool });
      return { markup, plays: entries.filter(isCard).map(playAgain) };
    });
  }

  currentTicket() {
    return this.#show('current', async () => {
      const cards = await KenoTicketDraw.getMyTickets(await this.#openDraw(), true, this.pastDrawId);
      const markup = KenoCurrentTicketsCarousel({
        cards,
        drawn: this.drawnNumbers,
        prizePool: this.#prizePool,
        livePrize: this.#livePrize,
      });
      return { markup, plays: cards.map(playOnceMore), currentTickets: cards };
    });
  }

  pendingTicket() {
    return this.#show('pending', async () => {
      const { pendingTicketArray } = await KenoTicketDraw.getPendingTickets((await this.#openDraw()) + 1);
      const cards = pendingTicketArray.flatMap(({ drawTable }) => drawTable);
      return {
        markup: KenoPendingTicketsCarousel({ cards, prizePool: this.#prizePool }),
        plays: cards.map(playOnceMore),
      };
    });
  }

  /** Another draw is on sale. */
  onNextDraw(openDrawNumber: DrawNumber) {
    this.pastDrawId = this.drawId;
    this.drawId = Number(openDrawNumber);
    this.drawnNumbers = [];
    this.#multiplier = 1;
    this.reload();
  }

  reload() {
    if (this.activeTab === 'previous') void this.previousDraws();
    else if (this.activeTab === 'pending') void this.pendingTicket();
    else void this.currentTicket();
  }

  tryAgain() {
    this.#shownTab = undefined;
    this.reload();
  }

  /** The page goes on when the sign-in is complete. */
  signIn() {
    messagebus.publish(EVENTS.OPEN_LOGIN_POPUP);
  }

  /** The link itself leads to the wizard. */
  rebuy({ currentTarget }: ViewEvent) {
    beginWager(this.#plays[Number(currentTarget.dataset.index)]);
  }

  /** Turns a winning ticket round. */
  toggleWinningDetails({ currentTarget }: ViewEvent) {
    const ticket = $(currentTarget).closest('.keno-ticket');
    ticket.find('.keno-ticket__sides > *').toggleClass('is-hidden');
    // The button is gone; the carousel must not move to the other one.
    $(currentTarget).siblings('button')[0]?.focus({ preventScroll: true });
    if (isMotionUnwanted()) return;
    const turn = ['perspective(60rem) rotateY(90deg)', 'perspective(60rem)'];
    ticket[0]?.animate({ transform: turn }, { duration: 300, easing: 'ease-out' });
  }

  /** What is known of a draw. Those who come while it is played see the tickets of the next one. */
  markNumbers(drawId: DrawNumber, drawn: readonly number[], multiplier = 1) {
    if (Number(drawId) !== this.drawId) return;
    this.drawnNumbers = drawn;
    this.#multiplier = multiplier;
    for (const number of drawn) {
      this.$(`#kenoCurrentTicketsCarousel [data-number="${number}"]`).addClass('marked');
    }
    this.updatePrizePool(drawn);
  }

  /** Says on each ticket of the draw what it can still win. */
  updatePrizePool(drawn: readonly number[]) {
    if (this.activeTab !== 'current') return;
    const amounts = this.$('[data-qb-selector="livePrizeAmount"]');
    for (const [index, card] of this.currentTickets.entries()) amounts.eq(index).text(this.#livePrize(card, drawn));
  }

  hideShowElement(tab: TabName) {
    for (const button of this.$('[data-qb-selector="tab"]')) {
      button.setAttribute('aria-pressed', String(button.dataset.qbTab === tab));
    }
  }

  readonly #prizePool = (card: StakedPlay, drawn?: readonly number[]) =>
    getTicketPrizePool(this.#odds ?? [], card, drawn);

  readonly #livePrize = (card: KenoTicketCard, drawn: readonly number[]) => {
    const times = card.multi === 'Yes' ? this.#multiplier : 1;
    return this.#prizePool({ ...card, amountPerDraw: card.amountPerDraw * times }, drawn);
  };

  async #openDraw() {
    if (this.drawId === undefined) {
      const { openDraw } = await quietly(() => KenoDrawCache.getPreviousAndOpenDraw());
      if (!openDraw) throw new UserError(common.keno.noCurentDraw);
      this.drawId = Number(openDraw.id);
    }
    return this.drawId;
  }

  async #show(tab: TabName, read: () => Promise<TabContent>) {
    const request = {};
    this.#request = request;
    const isNew = tab !== this.#shownTab;
    this.activeTab = tab;
    this.hideShowElement(tab);
    const isSignedIn = session.isAuthenticated();
    this.$('[data-qb-selector="kenoTicketsTabButtons"]').prop('hidden', !isSignedIn);
    if (!isSignedIn) {
      this.#shownTab = undefined;
      return this.#fill({ markup: UserNotLoggedInTmpl() });
    }

    // A tab that is only brought up to date keeps its tickets until then, and the page its place.
    if (isNew) this.#fill({ markup: LoadingTicketsTmpl() });
    let content: TabContent;
    try {
      this.#odds ??= await quietly(readKenoOdds).catch(() => undefined);
      content = await read();
    } catch (error) {
      content = { markup: FailedTmpl(UserError.textOf(error)) };
    }
    if (this.#request !== request) return;
    this.#fill(content);
    this.#shownTab = tab;
    if (isNew) reveal(this.$el);
  }

  #fill({ markup, plays = [], currentTickets = [] }: TabContent) {
    this.#carousel?.destroy();
    this.#carousel = undefined;
    this.#plays = plays;
    this.currentTickets = currentTickets;
    setHtml(this.$('[data-qb-selector="TicketKarouselContainer"]'), markup);
    const [carousel] = this.$('[data-qb-selector="swipe-carousel"]');
    if (!carousel || plays.length < 2) return;
    const [arrows] = this.$('[data-qb-selector="swipe-arrows"]');
    this.#carousel = createCarousel(carousel, { dots: false, arrows });
  }
}
