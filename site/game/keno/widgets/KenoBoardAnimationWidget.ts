import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import type { KenoStage, PlinzoAnimationData } from '../PlinzoAnimationData';
import { KenoStageFrameTmpl } from '../templates/KenoStageFrameTmpl';
import { replayData, type Surroundings } from '../utils/animationData';
import type { KenoDrawRecord } from '../utils/KenoDrawCache';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** A number that the stage has shown. */
    'plinzo:flashAnimationNumberPicked': number;
  }
}

declare global {
  interface Window {
    /** For the page that plays the draws: it runs in a frame of this one. */
    lumora?: { PlinzoAPI?: Record<string, (number: number) => void> };
  }
}

const tileHit = (number: number) => void messagebus.publish(EVENTS.PLINZO_FLASH_ANIMATION_NUMBER_PICKED, number);

/** What the page that plays the draws may call. */
const offerBridge = () => {
  window.lumora ??= {};
  window.lumora.PlinzoAPI = {
    ...window.lumora.PlinzoAPI,
    tileHit,
    flashAnimationReady: () => void messagebus.publish(EVENTS.PLINZO_FLASH_ANIMATION_READY),
    enableResults: () => void messagebus.publish(EVENTS.ENABLE_SKIP_TO_RESULTS),
    disableResults: () => void messagebus.publish(EVENTS.DISABLE_SKIP_TO_RESULTS),
    disableNextDraw: () => void messagebus.publish(EVENTS.DISABLE_NEXT_BUTTON),
  };
};

/** A page that takes longer counts as one that cannot be fetched. */
const longestLoad = 20_000;

/** The stage on which draws are played: a page of its own, in a frame. */
export class KenoBoardAnimationWidget {
  #frame?: HTMLIFrameElement | null;
  #loaded?: Promise<void>;
  #patience?: number;
  /** Waits for the page to be loaded. */
  #newest?: PlinzoAnimationData;

  constructor(readonly stage: Element) {
    offerBridge();
    this.load();
  }

  /** Fetches the page, once more where that has failed; it then plays the draw that was to be played. */
  load() {
    this.#loaded = this.#fetch();
    if (this.#newest) void this.updateDraw(this.#newest);
  }

  /** Shows a draw in place of the one before. Where there is no stage, all its numbers count as shown. */
  async updateDraw(data: PlinzoAnimationData) {
    this.#newest = data;
    await this.#loaded;
    if (this.#newest !== data) return;
    const page = this.#page;
    if (page) page.drawDataReady(data);
    else for (const number of data.curPlinkDrawNumbers || []) tileHit(Number(number));
  }

  /** Plays an earlier draw. */
  animate(surroundings: Surroundings, pastDraw?: KenoDrawRecord) {
    return this.updateDraw(replayData(surroundings, pastDraw));
  }

  /** Of the draw that the page was told of last. */
  async skipToResults() {
    await this.#loaded;
    this.#page?.skipToResults();
  }

  /** What has not begun is not played any more. A draw that is being played goes on to its end. */
  stopAnimation() {
    this.#newest = undefined;
  }

  /** Ends with the visit. A frame that stayed in the page would be loaded once more at the next one. */
  remove() {
    this.stopAnimation();
    clearTimeout(this.#patience);
    this.#frame?.remove();
  }

  async #fetch() {
    setHtml(this.stage, KenoStageFrameTmpl());
    this.#frame = this.stage.querySelector('iframe');
    await new Promise((resolve) => {
      this.#frame?.addEventListener('load', resolve, { once: true });
      this.#patience = window.setTimeout(resolve, longestLoad);
    });
    clearTimeout(this.#patience);
    if (!this.#page) setHtml(this.stage, FailedTmpl(common.keno.noShow));
  }

  /** None once the frame has left the document, or where it holds an error page. */
  get #page(): KenoStage | undefined {
    const page = this.#frame?.contentWindow as (Window & Partial<KenoStage>) | null | undefined;
    try {
      return page?.drawDataReady && (page as KenoStage);
    } catch {
      // The browser's own page belongs to nobody.
      return undefined;
    }
  }
}
