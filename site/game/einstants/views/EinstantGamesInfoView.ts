/*
 * Shows one instant game, with buttons to buy or try it and tabs with its documents.
 * `handlePageChange` takes the chosen game if its id fits the address; otherwise it looks the id
 * up in the catalogue and draws the page again. The template, the buttons and the tabs share
 * `#game`, so it has to be settled before the tabs are filled. A tap on a button makes that game
 * the chosen one again before the purchase starts.
 */
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { setHtml } from 'site/js/utils/common/dom';
import { html, markupOf } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { dclick } from 'site/js/utils/common/taps';
import { quietly } from 'site/js/utils/loader/Loader';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { EinstantGamesInfoTmpl } from '../templates/EinstantGamesInfoTmpl';
import { EinstantOddAndPrizeTabContent } from '../templates/EinstantOddAndPrizeTabContent';
import { EinstantsCatalogUtils } from '../utils/EinstantsCatalogUtils';
import { einstantspurchasemanager } from '../utils/einstantspurchasemanager';
import { readDetails } from '../utils/readDetails';

const catalogue = '#game/einstants/catalog';

/** All about one instant game. */
export class EinstantGamesInfoView extends BaseView {
  override bodyClass = 'header-userbar';
  #game?: EinstantRevealSummary;

  override events() {
    // Whichever is tapped first.
    const start = dclick((play: () => Promise<void>) => this.#play(play));
    return {
      'click [data-qb-selector="buy"]': () => start(() => einstantspurchasemanager.buyWager()),
      'click [data-qb-selector="try"]': () => start(() => einstantspurchasemanager.tryWager()),
    };
  }

  /** A tap that leads here has chosen the game; whoever comes by the address alone gets the one that it names. */
  async handlePageChange(id: string) {
    // Compared as numbers, because the address gives text: '124' fits the id 124. Without a game
    // the left side is NaN, which equals nothing, so a missing choice does not count as meant.
    const isMeant = (game?: EinstantRevealSummary) => Number(game?.get('id')) === Number(id);
    const chosen = RevealManager.getReveal();
    this.#game = isMeant(chosen) ? chosen : undefined;
    await this.changePage();
    if (!this.#game) {
      try {
        const { models } = await this.during(EinstantsCatalogUtils.getCatalogItems(true));
        this.#game = models.find(isMeant);
      } catch (error) {
        // A catalogue that cannot be read is told apart from an id that it lacks: the first shows
        // the error, the second leads straight to the catalogue.
        this.showError(error, catalogue);
        return;
      }
      if (!this.#game) {
        navutils.redirect(catalogue, { replace: true });
        return;
      }
      this.render();
    }
    await this.#showTabs(this.#game);
  }

  override render(): this {
    this.renderPanels({ backUrl: catalogue, showShoppingCart: false });
    return this.renderTemplate(EinstantGamesInfoTmpl(this.#game));
  }

  /** Something else may have been played since the page was opened. */
  async #play(start: () => Promise<void>) {
    // A tap while the game is still being looked up does nothing.
    if (!this.#game) return;
    RevealManager.choose(this.#game);
    await start();
  }

  /** Without its documents a game can still be played. */
  async #showTabs(game: EinstantRevealSummary) {
    const { versionId, lotteryGridNumber, externalId } = game.attributes;
    const place = this.$('[data-qb-selector="tabs"]');
    try {
      // Both are asked for at once, and if either fails the pair does, so the tabs come complete
      // or not at all.
      const [, { model }] = await this.during(
        Promise.all([
          quietly(() => readDetails(game)),
          quietly(() => externalservicemanager.getEinstantResource(versionId, lotteryGridNumber, externalId)),
        ]),
      );
      // Read after the wait and not with the ids above, which were taken before `readDetails` had
      // run.
      const { gameOverview, howToPlay } = game.attributes;
      // Returns an ordinary function, because the widget's `container` is reached through `this`,
      // which an arrow function would not take from its caller.
      const text = (markup?: string) =>
        function (this: TabWidget) {
          setHtml(this.container, html`<div class="document">${markupOf(markup)}</div>`);
        };
      new TabWidget(
        [
          { name: common.overview, callback: text(gameOverview) },
          { name: common.howToPlayUppercase, callback: text(howToPlay) },
          {
            name: common.oddsAndPrizesUppercase,
            callback() {
              setHtml(this.container, EinstantOddAndPrizeTabContent(model.attributes, common.prizeValue));
            },
          },
        ],
        place[0],
      ).render();
    } catch {
      place.remove();
    }
  }
}
