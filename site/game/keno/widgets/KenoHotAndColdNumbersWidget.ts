/*
 * Fetches the draw statistics of one game, takes the latest period and renders its two lists into
 * the container. Clicks on the two togglers then swap the lists without another request. The state
 * lives in the markup alone: hidden on the sections, aria-expanded on the buttons.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { setHtml } from 'site/js/utils/common/dom';
import { quietly } from 'site/js/utils/loader/Loader';
import { KenoHotAndColdNumbersTmpl } from '../templates/KenoHotAndColdNumbersTmpl';

/** The numbers that the platform counts as hot and cold. Hot are those that were drawn least. */
export class KenoHotAndColdNumbersWidget {
  readonly gameConfig;

  constructor(
    readonly container: JQuery,
    gameName: string,
  ) {
    this.gameConfig = gameconfigmanager.gameNamed(gameName);
  }

  /** Without statistics all stays as it was. */
  async render() {
    try {
      const { model } = await quietly(() => externalservicemanager.getDrawStatistics(this.gameConfig.apiName));
      const latest = model.getLatestStats();
      if (!latest) return;
      // A list that is absent from the reply becomes an empty one, so the template gets two arrays
      // in either case.
      const { leastDrawnResults: hot = [], mostDrawnResults: cold = [] } = latest.attributes;
      setHtml(this.container, KenoHotAndColdNumbersTmpl({ hot, cold }));
      // The buttons come with the template, so the handlers can be bound only after setHtml.
      this.#find('#kenoNumbersTogglerCold').on('click', () => this.#show('cold'));
      this.#find('#kenoNumbersTogglerHot').on('click', () => this.#show('hot'));
    } catch {
      console.log('[KenoHotAndColdNumbersWidget] there are no statistics');
    }
  }

  /**
   * Sets both sections and both buttons on each call, so a second click on the same one changes
   * nothing. For 'cold', the hot section is hidden and the cold button reads expanded.
   */
  #show(list: 'hot' | 'cold') {
    const isHot = list === 'hot';
    this.#find('#KenoHotNumbersSection').prop('hidden', !isHot);
    this.#find('#KenoColdNumbersSection').prop('hidden', isHot);
    this.#find('#kenoNumbersTogglerHot').attr('aria-expanded', String(isHot));
    this.#find('#kenoNumbersTogglerCold').attr('aria-expanded', String(!isHot));
  }

  #find(selector: string) {
    return this.container.find(selector);
  }
}
