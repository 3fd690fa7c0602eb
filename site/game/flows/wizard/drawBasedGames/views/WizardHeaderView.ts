/*
 * Fills a given element with the step titles of a draw-based game, then has the jackpot looked up
 * without waiting for it.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { getJackpotValue } from 'site/game/flows/wizard/utils/WizardUtils';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { WizardHeaderTmpl } from '../templates/WizardHeaderTmpl';

const stepsOf = ({ isPickGame }: GameConfig) =>
  isPickGame
    ? ['Play Options', 'Play Type', 'Add Plays', 'Draw Options']
    : ['Play Options', 'Add Plays', 'Draw Options'];

/** The top of each step: the game, its jackpot, and how far the player has come. */
export class WizardHeaderView {
  constructor(
    readonly element: JQuery,
    readonly gameConfig: GameConfig,
    readonly step: number,
  ) {}

  render() {
    const { element, gameConfig, step } = this;
    // Steps count from 1 and the index from 0: on step 2 of a pick game, "Play Type" (index 1) is
    // compared as 2 with 2.
    const steps = stepsOf(gameConfig).map((text, index) => ({
      text,
      state: commonutils.getStepClass(index + 1, step),
    }));
    setHtml(element, WizardHeaderTmpl({ gameConfig, steps }));
    // Pick games get no jackpot lookup.
    if (!gameConfig.isPickGame) void getJackpotValue(element, gameConfig);
  }
}
