import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { elementFrom } from 'site/js/utils/common/dom';
import { kenoQuickMenuTmpl } from 'site/packages/layout/menu/templates/kenoQuickMenuTmpl';

const second = 1000;
const hour = 3_600_000;

/** The tile before all others of the quick menu that counts down to the next keno draw. */
export class KenoCountdown {
  #end = 0;
  #timer: ReturnType<typeof setInterval> | undefined;

  constructor(private readonly quickMenu: () => HTMLElement | null) {}

  start(duration: number) {
    this.#end = Date.now() + duration;
    this.show();
  }

  /** Puts the tile on a menu that has just been drawn, if a draw is near. */
  show() {
    this.stop();
    const menu = this.quickMenu();
    const left = this.#end - Date.now();
    if (!menu || left <= 0) return;
    const tile = elementFrom(kenoQuickMenuTmpl());
    const last = menu.children.length >= mobileconfig.sideMenuMaxElems ? menu.lastElementChild : null;
    last?.toggleAttribute('hidden', true);
    menu.prepend(tile);

    const tick = () => {
      const rest = this.#end - Date.now();
      const clock = tile.querySelector('#MenuTimer');
      if (clock) clock.textContent = commonutils.countdown(rest, left > hour);
      if (rest > 0) return;
      this.stop();
      tile.remove();
      last?.toggleAttribute('hidden', false);
    };
    tick();
    this.#timer = setInterval(tick, second);
  }

  stop() {
    clearInterval(this.#timer);
  }
}
