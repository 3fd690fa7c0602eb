import { setHtml } from 'site/js/utils/common/dom';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { KenoStage, PlinzoAnimationData } from '../PlinzoAnimationData';
import { KenoStageFrameTmpl } from '../templates/KenoStageFrameTmpl';
import { replayData, type Surroundings } from '../utils/animationData';
import type { KenoDrawRecord } from '../utils/KenoDrawCache';

declare global {
  interface Window {
    /** For the page that plays the draws: it runs in a frame of this one. */
    lumora?: { PlinzoAPI?: Record<string, () => void> };
  }
}

/** What the page that plays the draws may call. */
const offerBridge = () => {
  window.lumora ??= {};
  window.lumora.PlinzoAPI = {
    ...window.lumora.PlinzoAPI,
    flashAnimationReady: () => void messagebus.publish(EVENTS.PLINZO_FLASH_ANIMATION_READY),
    enableResults: () => void messagebus.publish(EVENTS.ENABLE_SKIP_TO_RESULTS),
    disableResults: () => void messagebus.publish(EVENTS.DISABLE_SKIP_TO_RESULTS),
    disableNextDraw: () => void messagebus.publish(EVENTS.DISABLE_NEXT_BUTTON),
  };
};

/** The stage on which draws are played: a page of its own, in a frame. */
export class KenoBoardAnimationWidget {
  readonly #frame: HTMLIFrameElement | null;
  readonly #loaded: Promise<unknown>;
  /** Waits for the page to be loaded. */
  #newest?: PlinzoAnimationData;

  constructor(stage: Element) {
    offerBridge();
    setHtml(stage, KenoStageFrameTmpl());
    this.#frame = stage.querySelector('iframe');
    this.#loaded = new Promise((resolve) => {
      this.#frame?.addEventListener('load', resolve, { once: true });
    });
  }

  /** Shows a draw in place of the one before. */
  async updateDraw(data: PlinzoAnimationData) {
    this.#newest = data;
    await this.#loaded;
    if (this.#newest === data) this.#page?.drawDataReady(data);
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
    this.#frame?.remove();
  }

  /** None once the frame has left the document. */
  get #page() {
    return this.#frame?.contentWindow as (Window & KenoStage) | null | undefined;
  }
}
