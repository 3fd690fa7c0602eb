import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { DotsTmpl } from 'site/js/templates/DotsTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { html, type Markup, markupOf } from 'site/js/utils/common/html';
import { quietly } from 'site/js/utils/loader/Loader';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { common } from 'site/nls/i18n';
import { EinstantOddAndPrizeTabContent } from '../templates/EinstantOddAndPrizeTabContent';
import { readDetails } from '../utils/readDetails';

const { gameOverView, howToPlay, oddsAndPrizes } = common.einstants;

/** What there is to know about an instant game. Each tab reads what it needs. */
export class EinstantDetailTabsWidget extends TabWidget {
  readonly #game: EinstantRevealSummary;
  readonly #details: Promise<void>;
  /** Another one with each tab that is chosen. */
  #chosen = {};

  constructor({ el, reveal }: { el?: HTMLElement; reveal: EinstantRevealSummary }) {
    const showText = (field: 'gameOverview' | 'howToPlay') => () => void this.#showText(field);
    super(
      [
        { name: gameOverView, callback: showText('gameOverview') },
        { name: howToPlay, callback: showText('howToPlay') },
        { name: oddsAndPrizes, callback: () => void this.#showOdds() },
      ],
      el,
    );
    this.#game = reveal;
    // Without texts the tabs say so themselves.
    this.#details = quietly(() => readDetails(reveal)).catch(() => undefined);
  }

  async #showText(field: 'gameOverview' | 'howToPlay') {
    const draw = this.#drawing();
    if (!this.#game.get(field)) draw(DotsTmpl());
    await this.#details;
    draw(html`<div class="document">${markupOf(this.#game.get(field))}</div>`);
  }

  /** At once with what the catalogue tells, then with all prizes. */
  async #showOdds() {
    const draw = this.#drawing();
    const { versionId, lotteryGridNumber, externalId } = this.#game.attributes;
    draw(html`${EinstantOddAndPrizeTabContent(this.#game.attributes)}${DotsTmpl()}`);
    try {
      const { model } = await quietly(() =>
        externalservicemanager.getEinstantResource(versionId, lotteryGridNumber, externalId),
      );
      draw(EinstantOddAndPrizeTabContent(model.attributes));
    } catch {
      draw(html`${EinstantOddAndPrizeTabContent(this.#game.attributes)}<p>${common.unableToLoadContent}</p>`);
    }
  }

  /** Draws into the tab that is chosen now, and not into a later one. */
  #drawing() {
    const chosen = {};
    this.#chosen = chosen;
    return (markup: Markup) => {
      if (this.#chosen === chosen) setHtml(this.container, markup);
    };
  }
}
