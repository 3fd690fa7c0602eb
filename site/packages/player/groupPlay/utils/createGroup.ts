import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { attempts } from 'site/game/common/utils/buying/attempts';
import { outcomeOf } from 'site/game/common/utils/buying/Outcome';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { inBackground } from 'site/js/utils/common/inBackground';
import { dclick } from 'site/js/utils/common/taps';
import { loader, quietly } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { refreshBalance } from 'site/packages/player/mobilePayment/utils/refreshBalance';
import { findGroup, purchaseOfGroup } from './findGroup';
import { GroupPlayUtils } from './GroupPlayUtils';
import { loadSuccess, showSuccess } from './showSuccess';

/** Gives the new group's id. After a lost reply no second one is bought, and nothing once the captain has left. */
const buyGroup = async (group: GroupModel, purchase: string, isSecondTry: boolean, isHere: () => boolean) => {
  const standing = isSecondTry && (await findGroup(purchase));
  if (standing) return String(standing.id);
  if (!isHere()) return undefined;
  attempts.keep({ purchase, kind: 'group' });
  try {
    const { model } = await externalservicemanager.createGroupPlay(group);
    return String(model.id);
  } catch (error) {
    if (outcomeOf(error).end !== 'unknown') {
      attempts.forget(purchase);
      throw error;
    }
    const created = await findGroup(purchase).catch(() => undefined);
    if (created) return String(created.id);
    throw error;
  }
};

const create = async () => {
  const group = GroupPlayUtils.getGroupPlayModel();
  const wager = wagermanager.getWagerModel();
  const purchase = purchaseOfGroup(group.get('name'), wager);
  const isSecondTry = attempts.find(purchase, wager) !== undefined;
  const captain = session.playerMark();
  const isHere = () => session.playerMark() === captain;
  // An earlier try may have taken the money: then only the platform can tell what is missing.
  const shortfall = isSecondTry ? 0 : UserBalanceManager.checkPlayerBalance(wager.get('price') ?? 0);
  if (shortfall > 0) return UserBalanceManager.navigateToDepositAmountPage(shortfall);
  loader('show');
  try {
    await loadSuccess();
    const id = await buyGroup(group, purchase, isSecondTry, isHere);
    // Who has left meanwhile hears of it at the next sign-in.
    if (!id || !isHere()) return;
    attempts.forget(purchase);
    const invitationSent = Boolean(mobileapp.invitationModel?.get('emailAddresses').length);
    const isInvited = !invitationSent || (await sendInvitations(id));
    GroupPlayUtils.deleteGroupPlayModel();
    if (isInvited) showSuccess(id, group.attributes, { invitationSent });
    else {
      const page = `#player/groupPlay/${id}/true`;
      globalmessagenotifier.showAlert(common.groupPlay.invitationsNotSent, common.failureCallbackGenericTitle, page);
    }
  } catch (error) {
    if (!isHere()) return;
    if (attempts.find(purchase, wager)) inBackground('createGroup', quietly(refreshBalance));
    globalmessagenotifier.showError(error);
  } finally {
    loader('hide');
  }
};

const sendInvitations = (id: string) =>
  externalservicemanager.sendGroupPlayInvitation(id).then(
    () => true,
    () => false,
  );

/** Buys the captain's share, which makes the group, and asks the friends in. Runs to its end, one at a time. */
export const createGroup = dclick(() => beforeSignOut(create));
