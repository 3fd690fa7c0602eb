/*
 * Chooses the page for a game's name and step number, and decides whether the player may see it
 * yet. The constructor makes one list of steps for each type of wizard, and a step's number is its
 * index in that list. `handlePageChange` checks first that the step exists, then that the game's
 * rules are there, then that the wager holds what the step builds on. Where a check fails it
 * redirects or simply ends; otherwise the page gets its class name and the mode to open in.
 */
import type { WizardType } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wizardPlace, wizardRoute } from 'site/game/common/utils/wizardRoute';
import type { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { canBuild, currentWager } from './canBuild';

/**
 * Takes what to do with the view instead of returning it, as the view's code comes by a dynamic
 * import and may still be on its way.
 */
type ShowStep = (show: (view: DrawGameSummaryView) => unknown) => void;

/** The game's page and the start, which are the same for all but keno. */
const firstSteps = (options: StartOptions): ShowStep[] => [
  lazyView(
    () => import('../drawBasedGames/views/WagerWizardStepZeroView'),
    ({ WagerWizardStepZeroView }) => new WagerWizardStepZeroView(options),
  ),
  lazyView(
    () => import('../drawBasedGames/views/WagerWizardStepOneView'),
    ({ WagerWizardStepOneView }) => new WagerWizardStepOneView(options),
  ),
];

/**
 * Steps 2 and 3, behind the two first ones: the plays, then the draws.
 */
const drawBasedSteps = (options: StartOptions): ShowStep[] => [
  lazyView(
    () => import('../drawBasedGames/views/WagerWizardStepTwoView'),
    ({ WagerWizardStepTwoView }) => new WagerWizardStepTwoView(options),
  ),
  lazyView(
    () => import('../drawBasedGames/views/WagerWizardStepThreeView'),
    ({ WagerWizardStepThreeView }) => new WagerWizardStepThreeView(options),
  ),
];

/**
 * Steps 2 to 4. The play type is settled before the plays, as it says how many digits they have,
 * so this wizard is one step longer.
 */
const pickSteps = (options: StartOptions): ShowStep[] => [
  lazyView(
    () => import('../pickGames/views/WagerWizardStepTwoView'),
    ({ WagerWizardStepTwoView }) => new WagerWizardStepTwoView(options),
  ),
  lazyView(
    () => import('../pickGames/views/WagerWizardStepThreeView'),
    ({ WagerWizardStepThreeView }) => new WagerWizardStepThreeView(options),
  ),
  lazyView(
    () => import('../pickGames/views/WagerWizardStepFourView'),
    ({ WagerWizardStepFourView }) => new WagerWizardStepFourView(options),
  ),
];

/**
 * Keno has its own pages from step 0 on, so this list doesn't follow `firstSteps`. The order
 * counts here as in the others, because the index is the step in the route.
 */
const kenoSteps = (options: StartOptions): ShowStep[] => [
  lazyView(
    () => import('../kenoGames/views/WagerWizardStepZeroView'),
    ({ WagerWizardStepZeroView }) => new WagerWizardStepZeroView(options),
  ),
  lazyView(
    () => import('../kenoGames/views/WagerWizardStepOneView'),
    ({ WagerWizardStepOneView }) => new WagerWizardStepOneView(options),
  ),
  lazyView(
    () => import('../kenoGames/views/WagerWizardStepTwoView'),
    ({ WagerWizardStepTwoView }) => new WagerWizardStepTwoView(options),
  ),
];

/** Finds the page for a game's wizard and step. One page serves all games of its wizard. */
export class WizardDispatcher {
  readonly #steps: Record<WizardType, ShowStep[]>;

  constructor(options: StartOptions) {
    // Made once and spread into both lists, so draw-based and pick games share the same two pages.
    const first = firstSteps(options);
    this.#steps = {
      drawBasedGames: [...first, ...drawBasedSteps(options)],
      pickGames: [...first, ...pickSteps(options)],
      kenoGames: kenoSteps(options),
    };
  }

  async handlePageChange(gameName: string, step: string, params?: string | null, editMode?: string | null) {
    const game = gameconfigmanager.getGameConfiguration(gameName);
    const steps = game && this.#steps[game.wizardType];
    // One digit and nothing else: an empty step would otherwise become 0 and open the game's page.
    // A digit past the end, such as 4 in a draw-based wizard, finds undefined and leads to the
    // start of the app as well.
    const showStep = /^\d$/.test(step) && steps?.[Number(step)];
    if (!game || !showStep) return navutils.redirect('#', { replace: true });
    // The game's own page opens without rules; the other steps wait for them. On false the player
    // has already left or been redirected, so there is nothing more to do.
    if (Number(step) !== wizardPlace(game, 'home') && !(await canBuild(game))) return;
    // Read only after `canBuild`, which drops a wager that belongs to another game.
    const wager = currentWager();
    // Undefined without a wager, 0 for a wager without plays. Both count as lacking plays at the
    // draws, but outside keno only 0 lets the given edit mode through.
    const plays = wager?.get('rows')?.length;
    const lacksBetType = game.isPickGame && Number(step) === wizardPlace(game, 'plays') && !wager?.get('betType');
    // Keno's numbers are picked on its last page, once the player has said how many.
    const lacksPlays = Number(step) === wizardPlace(game, 'draws') && !plays && !wager?.get('spot');
    // Replaces the refused step in the history, so that the way back doesn't lead to it again.
    if (lacksBetType || lacksPlays) return navutils.redirect(wizardRoute(game, 'start'), { replace: true });

    showStep((view) => {
      view.classname = game.classname;
      // A step shows the plays that are there; only a new wager starts with a first play.
      return view.handlePageChange(params, game.isKeno || plays === 0 ? editMode : 'edit');
    });
  }

  /** Back to a wager that was opened to be edited. */
  showPlays(gameName: string) {
    const game = gameconfigmanager.getGameConfiguration(gameName);
    // For an unknown game the empty step fails the check of the digit, and the player is
    // redirected as for any wrong route.
    return this.handlePageChange(gameName, game ? String(wizardPlace(game, 'plays')) : '', 'handpicked', 'edit');
  }
}
