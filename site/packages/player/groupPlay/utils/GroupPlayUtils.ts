import { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { PlayedNumbersTmpl } from 'site/game/common/templates/PlayedNumbersTmpl';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { html } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { ask } from 'site/js/utils/messages/ask';
import { common } from 'site/nls/i18n';
import { GroupPlayInviteManager } from '../js/GroupPlayInviteManager';

declare module 'site/js/bootstrap/namespace' {
  interface SharedModels {
    /** The group that the player is putting together, beside its wager. */
    groupPlay?: GroupModel;
  }
}

const models = () => {
  mobileapp.models ??= {};
  return mobileapp.models;
};

const forgetWager = () => {
  wagermanager.deleteWagerModel();
  wagermanager.deleteSubscriptionModel();
};

export const GroupPlayUtils = {
  getGroupPlayModel() {
    models().groupPlay ??= new GroupModel({ id: null });
    return models().groupPlay as GroupModel;
  },

  putGroupPlayModel(group: GroupModel) {
    models().groupPlay = group;
  },

  /** With the wager that was built for it, and the friends who were to be invited. */
  deleteGroupPlayModel() {
    forgetWager();
    GroupPlayInviteManager.forgetInvitedFriends();
    delete models().groupPlay;
  },

  /** Asks before the wager is given up; the settings of the group stay. */
  async cancelWizardFlow() {
    const data = {
      header: common.leavePage,
      body: common.leaveBoardSelectionWarning,
      confirmButtonLabel: common.ok,
      confirmButtonType: 'danger',
    } as const;
    if (!(await ask('confirm', { data }))) return;
    forgetWager();
    navutils.redirect('#player/group/create');
  },

  /** The plays stay, without their numbers. */
  clearWagerRows(wager: WagerModel) {
    for (const { primary, secondary } of wager.get('rows') ?? []) {
      for (const entry of [...primary, ...secondary]) entry.number = '';
    }
  },

  /** The plays of all members as balls. */
  numberTemplates(group: GroupModel) {
    const classname = group.getGroupGameClass() ?? '';
    return html`${group.getRows().map((row) =>
      PlayedNumbersTmpl({
        primary: wagerutils.getPrimaryNumbers(row),
        secondary: wagerutils.getSecondaryNumbers(row),
        classname,
        isQuickPick: wagerutils.isQPRow(row),
      }),
    )}`;
  },

  /** The next draw of each game; one that has none is there by its name. */
  async getJackpotAmounts() {
    const { model: draws } = await externalservicemanager.getDrawInfo();
    return gameconfigmanager
      .getAllGames()
      .map(({ apiName }) => draws.getOpenDrawByGameName(apiName) ?? new DrawInfoModel({ gameName: apiName }));
  },
};
