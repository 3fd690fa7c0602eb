/*
 * Draws the strip above a favourite's wizard from the wager that the wager manager holds at that
 * moment. It keeps no copy, so render has to be called again after each change of the wager.
 */
import { dollars } from 'site/game/common/utils/costLabels';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { FavoritesWizardHeaderTmpl } from '../templates/FavoritesWizardHeaderTmpl';

/** The group that gets the favourite, and the favourite as it is now. */
export class MyFavoritesWizardHeaderView {
  constructor(
    readonly element: JQuery,
    readonly groupName: string,
  ) {}

  render() {
    const wager = wagermanager.getWagerModel();
    // A wager without rows yet counts as zero plays.
    const { rows = [], duration } = wager.attributes;
    this.element.addClass('wager-strip');
    setHtml(
      this.element,
      FavoritesWizardHeaderTmpl({
        favGroupName: this.groupName,
        plays: rows.length,
        draws: duration,
        amount: dollars(rows.length ? wagerutils.calculateWagerPrice(wager) : 0),
      }),
    );
  }
}
