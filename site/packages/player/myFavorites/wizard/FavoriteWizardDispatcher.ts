/*
 * Leads an address of the favourites wizard to the page of one step. For each wizard type the
 * constructor builds a list of lazily loaded steps, and the step in the address is an index into
 * that list. On a page change the game and the step are looked up first, then canBuild is awaited,
 * and then it is decided whether the player may enter at this step. The view gets the address
 * before its own handlePageChange runs, since the steps read the group and the wager from
 * themselves.
 */
import type { GameConfig, WizardType } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { canBuild } from 'site/game/flows/wizard/utils/canBuild';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { type FavoriteAddress, favoriteInWizard, wizardOf } from './utils/openFavorite';

interface Step extends FavoriteAddress {
  classname: string;
  handlePageChange(): unknown;
}
/**
 * Takes a callback instead of returning the view, because the view's module may still have to be
 * imported when the step is asked for.
 */
type ShowStep = (show: (view: Step) => unknown) => void;

const summary = '#myfavorites';

const drawBasedSteps = (options: StartOptions): ShowStep[] => [
  lazyView(
    () => import('./drawBasedGames/views/FavoriteWizardStepOneView'),
    ({ FavoriteWizardStepOneView }) => new FavoriteWizardStepOneView(options),
  ),
  lazyView(
    () => import('./drawBasedGames/views/FavoriteWizardStepTwoView'),
    ({ FavoriteWizardStepTwoView }) => new FavoriteWizardStepTwoView(options),
  ),
];

/**
 * The only wizard here with three steps: a saved favourite starts at index 1, past the play type.
 */
const pickSteps = (options: StartOptions): ShowStep[] => [
  lazyView(
    () => import('./pickGames/views/FavoriteWizardStepOneView'),
    ({ FavoriteWizardStepOneView }) => new FavoriteWizardStepOneView(options),
  ),
  lazyView(
    () => import('./pickGames/views/FavoriteWizardStepTwoView'),
    ({ FavoriteWizardStepTwoView }) => new FavoriteWizardStepTwoView(options),
  ),
  lazyView(
    () => import('./pickGames/views/FavoriteWizardStepThreeView'),
    ({ FavoriteWizardStepThreeView }) => new FavoriteWizardStepThreeView(options),
  ),
];

const kenoSteps = (options: StartOptions): ShowStep[] => [
  lazyView(
    () => import('./kenoGames/views/FavoritesWizardStepOneView'),
    ({ FavoritesWizardStepOneView }) => new FavoritesWizardStepOneView(options),
  ),
  lazyView(
    () => import('./kenoGames/views/FavoritesWizardStepTwoView'),
    ({ FavoritesWizardStepTwoView }) => new FavoritesWizardStepTwoView(options),
  ),
];

/** Of a pick game that is saved its play type stays. */
const firstStep = ({ isPickGame }: GameConfig, wagerId: string) => (isPickGame && wagerId !== 'null' ? 1 : 0);

/** Finds the page for a step of a favourite. One page serves all games of its wizard. */
export class FavoriteWizardDispatcher {
  readonly #steps: Record<WizardType, ShowStep[]>;

  constructor(options: StartOptions) {
    this.#steps = {
      drawBasedGames: drawBasedSteps(options),
      pickGames: pickSteps(options),
      kenoGames: kenoSteps(options),
    };
  }

  async handlePageChange(favGroupId: string, wagerId: string, className: string, step?: string | null) {
    const game = gameconfigmanager.getGameConfiguration(className);
    const steps = game ? this.#steps[game.wizardType] : [];
    // A step left out counts as 0. Text that is not a number becomes NaN and finds no entry, just
    // as 7 does in a list of two, so both lead back to the summary.
    const place = Number(step ?? 0);
    const showStep = steps[place];
    if (!game || !showStep) return navutils.redirect(summary, { replace: true });
    if (!(await canBuild(game, summary))) return;

    const { classname } = game;
    const address = { favGroupId, wagerId };
    // Undefined if this favourite is not the one open in the wizard, and 0 if it is open with an
    // empty list of plays. The check below treats the two differently: 0 bars the last step only.
    const plays = favoriteInWizard(address)?.wager.get('rows')?.length;
    const first = firstStep(game, wagerId);
    const isLast = place === steps.length - 1;
    // Whoever comes from elsewhere starts at the start, and only a wager with plays has draws.
    if (place !== first && (plays === undefined || (isLast && !plays))) {
      // A link to 3/2/powerball/1 finds nothing open, and 1 is not the first step, so it becomes
      // #myfavorites/editwizard/3/2/powerball/0.
      return navutils.redirect(`${wizardOf(address)}${classname}/${first}`, { replace: true });
    }
    showStep((view) => {
      Object.assign(view, address, { classname });
      return view.handlePageChange();
    });
  }
}
