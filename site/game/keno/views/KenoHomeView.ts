import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { frameDrawn } from 'site/js/utils/common/motion';
import { waitByClock } from 'site/js/utils/common/waitByClock';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, named } from 'site/js/utils/messages/MessageBus';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import { BaseView } from 'site/js/views/BaseView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { config } from '../config';
import type { PlinzoAnimationData } from '../PlinzoAnimationData';
import { KenoHomeTmpl } from '../templates/KenoHomeTmpl';
import { liveData, nextDrawData } from '../utils/animationData';
import { KenoDrawCache, type KenoDrawRecord } from '../utils/KenoDrawCache';
import { KenoTimeUtils } from '../utils/KenoTimeUtils';
import { loadKenoDraws } from '../utils/loadKenoDraws';
import { closedHours, isPause, lastSales, timeToNextEvent } from '../utils/timeToNextEvent';
import { KenoActionWidget } from '../widgets/KenoActionWidget';
import { KenoBoardAnimationWidget } from '../widgets/KenoBoardAnimationWidget';
import { KenoNextDrawWidget } from '../widgets/KenoNextDrawWidget';

type Control = 'prevDraw' | 'showResults' | 'nextDraw' | 'goButton' | 'latestDraw' | 'kenoTicketsToggler';

/** At hand whenever there is a draw to wait for; the others belong to a replay. */
const usualControls: Control[] = ['prevDraw', 'goButton', 'latestDraw'];
const replayControls: Control[] = ['showResults', 'nextDraw'];

/** A draw that closed longer ago, while the phone slept, is played only for who asks. */
const timeOfNews = 60_000;

/** One that does not say when it closed is new. */
const isNews = (draw: KenoDrawRecord) => !(KenoDrawCache.getPlatformTime() - Number(draw.closeTime) > timeOfNews);

/** It has time left, or it is the first one of a day and keno rests. */
const isComing = (draw?: KenoDrawRecord): draw is KenoDrawRecord =>
  draw !== undefined &&
  (KenoDrawCache.getTimeToNextDraw() > 0 ||
    (KenoTimeUtils.getHMSFromTimestamp(Number(draw.closeTime)) === config.kenoDrawStartTime &&
      isPause(lastSales, closedHours)));

/** Plays each draw as it comes, for as long as the page is on screen, and earlier ones for who asks. */
export class KenoHomeView extends BaseView {
  override bodyClass = 'game-page page-keno page-keno-home';
  /** The draw that the page waits for. */
  currentDrawId?: string;
  openKenoDraw?: KenoDrawRecord;
  pastDraw?: KenoDrawRecord;
  kenoBoardAnimationWidget?: KenoBoardAnimationWidget;
  kenoNextDrawWidget?: KenoNextDrawWidget;
  kenoActionWidget?: KenoActionWidget;
  /** The draw on sale, or the earlier one that is played again. */
  #shownDraw = 0;
  /** The draw that is played live, until the stage has shown all its numbers. */
  #live?: { drawId: string; numbers: readonly number[]; multiplier: number; shown: readonly number[] };
  #load = new AbortController();
  #stopWaiting = () => {};

  override events() {
    return {
      'click #prevDraw': this.showPrevDraw,
      'click #nextDraw': this.showNextDraw,
      'click #showResults': this.showResults,
      'click #latestDraw': this.showLatestDraw,
      'submit [role="search"]': this.searchDraw,
      'click #kenoAnimation [data-qb-selector="tryAgain"]': () => this.kenoBoardAnimationWidget?.load(),
      'click #kenoTicketsToggler': () => this.kenoActionWidget?.displayActionContent(),
      'click [data-qb-selector="winAgain"]': () => redirectSignedIn('#game/keno/winAgain'),
    };
  }

  override messageBusEventHandlers() {
    return [
      on(EVENTS.PLINZO_FLASH_ANIMATION_READY, this.kickStartAnimation),
      on(EVENTS.PLINZO_FLASH_ANIMATION_NUMBER_PICKED, this.onNumberPicked),
      on(EVENTS.ENABLE_SKIP_TO_RESULTS, named({ enableSkip: () => this.#enable(['showResults']) })),
      on(EVENTS.DISABLE_SKIP_TO_RESULTS, named({ disableSkip: () => this.#disable(['showResults']) })),
      on(EVENTS.DISABLE_NEXT_BUTTON, named({ disableNext: () => this.#disable(['nextDraw']) })),
      on(EVENTS.ENABLE_ALL_KENO_BUTTONS, this.enableAllButtons),
      on(EVENTS.DISABLE_ALL_KENO_BUTTONS, this.disableAllButtons),
      on(EVENTS.KENO_STOP_ANIMATION, this.stopAnimation),
    ];
  }

  async handlePageChange() {
    wagermanager.clear();
    const inPlace = this.changePage();
    // The page is on screen before its draws are asked for.
    await this.during(frameDrawn());
    try {
      await Promise.all([this.getData(), inPlace]);
      this.initAnimation();
    } catch (error) {
      this.showError(error, '#');
    }
  }

  override render() {
    this.renderPanels({ showNav: true });
    this.renderTemplate(
      KenoHomeTmpl({ canWinAgain: mobileconfig.allowTriggers && config.allowWinAgainTrigger === true }),
    );
    this.kenoNextDrawWidget = new KenoNextDrawWidget(this.$('[data-qb-selector="nextDrawWidget"]'));
    this.kenoActionWidget = new KenoActionWidget(this.$el, () => ({
      openDrawNumber: this.openKenoDraw?.id,
      previousDrawNumber: this.pastDraw?.id,
    }));
    return this;
  }

  /** Whoever leaves hears nothing more of the draws. */
  override endWaits() {
    super.endWaits();
    this.#load.abort();
    this.#stopWaiting();
  }

  override onViewRemove() {
    super.onViewRemove();
    this.kenoBoardAnimationWidget?.remove();
    this.kenoNextDrawWidget?.onRemove();
    this.kenoActionWidget?.remove();
    this.#live = undefined;
  }

  /** Asks for the draws as they are now. The caller waits for the next one, or says why not. */
  async getData() {
    this.#load.abort();
    this.#stopWaiting();
    this.#load = new AbortController();
    KenoDrawCache.clearCache();
    const { openDraw, previousDraw } = await loadKenoDraws(this.#load.signal);
    this.openKenoDraw = openDraw;
    this.pastDraw = previousDraw;
    this.#shownDraw = Number(openDraw?.id);
  }

  /** Puts the stage in place of its picture, and waits for the first draw. */
  initAnimation() {
    const { openKenoDraw } = this;
    if (!openKenoDraw?.id) {
      const reason = openKenoDraw ? common.generalError : common.keno.kenoUnavailable;
      this.showAlert(reason, common.failureCallbackGenericTitle, '#');
      return;
    }
    this.currentDrawId = openKenoDraw.id;
    const [stage] = this.$('#kenoAnimation');
    if (stage) this.kenoBoardAnimationWidget = new KenoBoardAnimationWidget(stage);
    this.#enable([...usualControls, 'kenoTicketsToggler']);
    this.$('[data-qb-selector="nextDrawWidget"]').removeAttr('aria-busy');
    if (!isComing(openKenoDraw)) return this.#giveUp(common.keno.noShow);
    this.kenoNextDrawWidget?.updateData(nextDrawData(openKenoDraw));
    this.checkForShowOpening();
  }

  /** Looks for results when the next draw has taken place; at night when sales end, and when they begin. */
  checkForShowOpening() {
    const left = timeToNextEvent(lastSales, closedHours);
    this.#stopWaiting();
    this.#stopWaiting = waitByClock(left + config.getResultsAdditionalTimeout, () => this.getResults());
  }

  /** Results may come later than the next draw goes on sale: it looks for them so many times more. */
  async getResults(looksLeft = config.getDrawsRetryLimit) {
    try {
      await this.getData();
    } catch {
      return this.#giveUp(common.keno.noShow);
    }
    const { openKenoDraw } = this;
    if (this.#hasNewDraw) this.#playNewDraw();
    else if (isComing(openKenoDraw) && Number(openKenoDraw.id) === Number(this.currentDrawId)) {
      this.#handOver(nextDrawData(openKenoDraw));
    } else if (isComing(openKenoDraw) && looksLeft > 0) {
      this.#stopWaiting = waitByClock(config.getDrawsCallbackTimeout, () => this.getResults(looksLeft - 1));
    } else {
      this.#giveUp(common.keno.outofSync);
    }
  }

  /** The stage rests, with the countdown to the next draw. */
  kickStartAnimation() {
    const { currentDrawId, pastDraw } = this;
    const latestDraw = Number(currentDrawId) - 1 === Number(pastDraw?.id);
    this.#endLiveDraw();
    void this.kenoBoardAnimationWidget?.animate({ upComingDrawNumber: currentDrawId, latestDraw }, pastDraw);
    this.checkForShowOpening();
  }

  stopAnimation() {
    this.kenoBoardAnimationWidget?.stopAnimation();
  }

  showPrevDraw() {
    return this.getSpecificKenoDraw(this.#shownDraw - 1, 'prevDraw');
  }

  showNextDraw() {
    const next = this.#shownDraw + 1;
    if (next !== Number(this.openKenoDraw?.id)) return this.getSpecificKenoDraw(next, 'nextDraw');
    this.#shownDraw = next;
    this.#disable(replayControls);
    return this.kickStartAnimation();
  }

  async showLatestDraw() {
    this.#disable(replayControls);
    try {
      await this.#whileBusy('latestDraw', this.getData());
      // The awaited draw may have taken place while the draws were loading.
      if (this.#hasNewDraw) return this.#playNewDraw();
      this.currentDrawId = this.openKenoDraw?.id;
      this.kickStartAnimation();
    } catch (error) {
      this.showError(error, '#');
    }
  }

  searchDraw(event: ViewEvent) {
    event.preventDefault();
    const field = this.$('#drawId');
    const number = Number.parseInt(String(field.val()), 10);
    field.val('').trigger('blur');
    if (!number) return this.#tellFailure('Please enter a draw number to search.');
    if (number === Number(this.openKenoDraw?.id)) return this.showLatestDraw();
    return this.getSpecificKenoDraw(number, 'goButton');
  }

  /** Plays an earlier draw again. Where there is none, all stays as it is. */
  async getSpecificKenoDraw(number: number, control: Control) {
    const isPast = number < Number(this.openKenoDraw?.id);
    const draw = isPast ? await this.#whileBusy(control, this.#fetchDraw(number)) : undefined;
    if (!draw) return this.#tellFailure(common.keno.drawNotFound);
    this.#shownDraw = number;
    this.#endLiveDraw();
    void this.kenoBoardAnimationWidget?.animate({ upComingDrawNumber: this.currentDrawId }, draw);
    this.#enable(replayControls);
  }

  /** Of a replay nothing is told: the tickets are those of the live draw. */
  onNumberPicked(number: number) {
    if (!this.#live) return;
    this.enableAllButtons();
    this.#tellNumbers([...this.#live.shown, number]);
  }

  showResults() {
    void this.kenoBoardAnimationWidget?.skipToResults();
  }

  /** After the latest draw there is no next one. */
  enableAllButtons() {
    this.#enable([...usualControls, 'showResults']);
    if (this.#shownDraw < Number(this.openKenoDraw?.id)) this.#enable(['nextDraw']);
  }

  disableAllButtons() {
    this.#disable([...usualControls, ...replayControls]);
  }

  /** The awaited draw has its results, or a later one: the phone may have slept through some. */
  get #hasNewDraw() {
    return Number(this.pastDraw?.id) >= Number(this.currentDrawId);
  }

  #playNewDraw() {
    const { openKenoDraw, pastDraw } = this;
    this.currentDrawId = openKenoDraw?.id;
    if (!pastDraw || !isComing(openKenoDraw)) return this.#giveUp(common.keno.noShow);
    if (!isNews(pastDraw)) {
      this.#handOver(nextDrawData(openKenoDraw));
      this.kenoActionWidget?.onNextDraw();
      return;
    }
    const data = liveData(openKenoDraw, pastDraw);
    this.#handOver(data);
    this.#live = {
      drawId: pastDraw.id,
      numbers: (data.curPlinkDrawNumbers || []).map(Number),
      multiplier: Number(data.curPlinkDrawMultiplierAmount) || 1,
      shown: [],
    };
  }

  #handOver(data: PlinzoAnimationData) {
    this.#endLiveDraw();
    void this.kenoBoardAnimationWidget?.updateDraw(data);
    this.#disable(replayControls);
    this.#enable(usualControls);
    this.kenoNextDrawWidget?.updateData(data);
    this.checkForShowOpening();
  }

  /** Something else takes the stage. */
  #endLiveDraw() {
    if (this.#live) this.#tellNumbers(this.#live.numbers);
  }

  /** Tells of those that are known by now, and goes on to the next draw when they are complete. */
  #tellNumbers(shown: readonly number[]) {
    const live = this.#live;
    if (!live) return;
    live.shown = shown;
    const isOver = shown.length >= live.numbers.length;
    this.kenoActionWidget?.markNumbers(live.drawId, shown, isOver ? live.multiplier : 1);
    if (!isOver) return;
    this.#live = undefined;
    this.kenoNextDrawWidget?.tellNumbers(shown);
    this.kenoActionWidget?.onNextDraw(config.delayAfterAllBallsPicked);
  }

  async #fetchDraw(number: number) {
    try {
      const reply = quietly(() => externalservicemanager.getKenoSpecificDrawResult(number, config.apiName));
      const { response } = await this.during(reply);
      return ([response].flat() as KenoDrawRecord[]).find(({ id }) => Number(id) === number);
    } catch {
      return undefined;
    }
  }

  /** The control that was tapped turns until the work is done. */
  async #whileBusy<T>(control: Control, work: Promise<T>) {
    const button = this.$(`#${control}`).addClass('is-loading').attr('aria-busy', 'true');
    try {
      return await work;
    } finally {
      button.removeClass('is-loading').removeAttr('aria-busy');
    }
  }

  /** Waits for no draw any more, until the player asks for one or takes the phone up again. */
  #giveUp(text: string) {
    this.#enable(usualControls);
    this.kenoNextDrawWidget?.clear();
    const lookAgain = () => void this.getResults();
    document.addEventListener('resume', lookAgain, { once: true, signal: this.#load.signal });
    this.#tellFailure(text);
  }

  #tellFailure(text: string) {
    this.showAlert(text, common.failureCallbackGenericTitle);
  }

  #enable(controls: Control[]) {
    for (const control of controls) this.enableButton(this.$(`#${control}`));
  }

  #disable(controls: Control[]) {
    for (const control of controls) this.disableButton(this.$(`#${control}`));
  }
}
