import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { again } from './again';
import { wagermanager } from './WagerManager';

/** Leads to the page where the player chooses a group of favourites for a copy of the wager, and back from there. */
export const addToFavorites = (wager: WagerModel, { classname }: GameConfig, backUrl: string) => {
  if (session.ACLConfigurations?.favorites === false) {
    globalmessagenotifier.showAlert(common.acl_fav_not_authorized_message, common.failureCallbackGenericTitle);
    return;
  }
  wagermanager.putWagerModel(again(wager));
  navmanager.addToFavoritesBackUrl = backUrl;
  navutils.redirect(`#myfavorites/addToGroup/${classname}/null`);
};
