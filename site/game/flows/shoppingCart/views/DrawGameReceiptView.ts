/*
 * Fetches the purchase and its free play from wagermanager when the page opens, and hands the
 * inherited show a function that turns them into receipt entries. Both models also stay in private
 * fields, so that a detour to the favorites can put them back for the next opening. A countdown on
 * the watch button runs beside this and does not depend on the purchase.
 */
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { type CartContent, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { KenoDrawCache } from 'site/game/keno/utils/KenoDrawCache';
import { countDown } from 'site/js/utils/common/countDown';
import { clockFormat, formatTimeLeft } from 'site/js/utils/common/dates';
import { quietly } from 'site/js/utils/loader/Loader';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { DrawGameReceiptTmpl } from '../templates/DrawGameReceiptTmpl';
import { boughtEntry } from '../utils/receiptEntry';
import { ReceiptView } from './ReceiptView';

/** What was bought without the cart, and the free play that came with it. */
export class DrawGameReceiptView extends ReceiptView {
  override readonly gamepage = 'DrawReceiptPage';
  protected override readonly favoritesBackUrl = '#game/games/receipt';
  #bought?: CartContent;
  #free?: WagerModel;

  async handlePageChange() {
    this.#bought = wagermanager.takeBought();
    this.#free = wagermanager.getFreeWagerModel();
    wagermanager.deleteFreeWagerModel();
    const [bought, free] = [this.#bought, this.#free];
    // Without a purchase no function is passed, even if a free play was found.
    const shown = this.show(
      bought && (() => [boughtEntry(bought), ...(free ? [boughtEntry(free, 'FREE_WAGER')] : [])]),
      wagerIn(bought)?.get('requestId'),
    );
    // The button is looked up at once, before the receipt is awaited: one drawn later would get no
    // countdown.
    void this.#countDown();
    await shown;
  }

  override getTemplate() {
    return DrawGameReceiptTmpl(this.entries);
  }

  /** The way back leads to the same receipt. */
  override addToFavorites(event: ViewEvent) {
    if (this.#bought) wagermanager.putBought(this.#bought);
    if (this.#free) wagermanager.putFreeWagerModel(this.#free);
    super.addToFavorites(event);
  }

  protected override sharedName({ displayName }: GameConfig) {
    // Lower case without white space: "Lucky Day 5" gives "luckyday5".
    return displayName.toLowerCase().replace(/\s/g, '');
  }

  /** To the next keno draw, on the button that leads to it. */
  async #countDown() {
    const button = this.el.querySelector('[data-qb-selector="watchDraw"]');
    if (!button) return;
    // Without a draw the button stays as it is.
    await this.during(quietly(() => KenoDrawCache.getPreviousAndOpenDraw()).catch(() => undefined));
    const left = KenoDrawCache.getTimeToNextDraw();
    // Chosen once from the full time left, so the format stays the same while the rest shrinks.
    const pattern = clockFormat(left);
    countDown(button, left, {
      onTick: (rest) => {
        button.textContent = `${common.watchDraw}(${formatTimeLeft(rest, pattern)})`;
      },
      onEnd: () => {
        button.textContent = common.watchDraw;
      },
    });
  }
}
