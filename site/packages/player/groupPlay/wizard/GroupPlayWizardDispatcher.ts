/*
 * Opens one of the two pages on which a new group's wager is built, once the address, the group
 * and the wager fit together. Whatever does not fit is sent back: to the group's settings, or from
 * the second page to the first. The pages' code is loaded when a page is first shown.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import type { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import { canBuild, currentWager } from 'site/game/flows/wizard/utils/canBuild';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { GroupPlayUtils } from '../utils/GroupPlayUtils';

const settings = '#player/group/create';

/** Finds the page on which the wager of a new group is built. */
export class GroupPlayWizardDispatcher {
  readonly #steps: ((show: (view: DrawGameSummaryView) => unknown) => void)[];

  constructor(options: StartOptions) {
    this.#steps = [
      lazyView(
        () => import('./drawBasedGames/views/GroupPlayWizardStepOneView'),
        ({ GroupPlayWizardStepOneView }) => new GroupPlayWizardStepOneView(options),
      ),
      lazyView(
        () => import('./drawBasedGames/views/GroupPlayWizardStepTwoView'),
        ({ GroupPlayWizardStepTwoView }) => new GroupPlayWizardStepTwoView(options),
      ),
    ];
  }

  async handlePageChange(className: string, step?: string | null) {
    const game = gameconfigmanager.getGameConfiguration(className);
    // An address without a step means the first page. A step such as 5, or one that is no number,
    // finds no entry in #steps and leads to the settings.
    const place = Number(step ?? 0);
    const showStep = this.#steps[place];
    const { name, activity } = GroupPlayUtils.getGroupPlayModel().attributes;
    // After a reload the group is gone, and on the way back it may have another game by now.
    if (!game || !showStep || !name || activity !== game.classname) {
      // Replaces the address, since going back to it would only redirect again.
      return navutils.redirect(settings, { replace: true });
    }
    if (!(await canBuild(game, settings))) return;
    // The second page needs at least one play, so powerball/1 without rows ends at powerball.
    if (place > 0 && !currentWager()?.get('rows')?.length) {
      return navutils.redirect(`${settings}/${game.classname}`, { replace: true });
    }
    showStep((view) => {
      // Set before the page is shown, because the view builds its routes from it.
      view.classname = game.classname;
      return view.handlePageChange();
    });
  }
}
