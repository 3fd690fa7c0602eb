import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { countDown } from 'site/js/utils/common/countDown';
import { elementFrom } from 'site/js/utils/common/dom';
import { kenoQuickMenuTmpl } from 'site/packages/layout/menu/templates/kenoQuickMenuTmpl';

/** The tile before all others of the quick menu that counts down to the next keno draw. */
export class KenoCountdown {
  #end = 0;

  constructor(private readonly quickMenu: () => HTMLElement | null) {}

  start(duration: number) {
    this.#end = Date.now() + duration;
    this.show();
  }

  /** Puts the tile on a menu that has just been drawn, if a draw is near. */
  show() {
    const menu = this.quickMenu();
    const left = this.#end - Date.now();
    if (!menu || left <= 0) return;
    // That of the last draw.
    menu.querySelector('#kenoCountDownItem')?.remove();
    const last = menu.children.length >= mobileconfig.sideMenuMaxElems ? menu.lastElementChild : null;
    last?.toggleAttribute('hidden', true);
    const tile = elementFrom(kenoQuickMenuTmpl());
    menu.prepend(tile);

    const pattern = commonutils.clockFormat(left);
    countDown(tile, left, {
      onTick: (rest) => {
        const clock = tile.querySelector('#MenuTimer');
        if (clock) clock.textContent = commonutils.formatTimeLeft(rest, pattern);
      },
      onEnd: () => {
        tile.remove();
        last?.toggleAttribute('hidden', false);
      },
    });
  }
}
