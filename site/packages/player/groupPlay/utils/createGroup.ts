import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { outcomeOf } from 'site/game/common/utils/buying/Outcome';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { inBackground } from 'site/js/utils/common/inBackground';
import { dclick } from 'site/js/utils/common/taps';
import { loader, quietly } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { common } from 'site/nls/i18n';
import { refreshBalance } from 'site/packages/player/mobilePayment/utils/refreshBalance';
import { GroupPlayUtils } from './GroupPlayUtils';
import { showSuccess } from './showSuccess';

/** Attempts without a clear answer: the group may stand, and be paid for. */
const unanswered = new WeakSet<GroupModel>();

/** The one of that name with these very plays. */
const findCreated = async (group: GroupModel) => {
  const plays = wagermanager.getWagerModel()._calculateChecksum();
  const { model } = await externalservicemanager.getLeaderGroups();
  return model.models.find(
    (one) => one.get('name') === group.get('name') && one.getWagerModel()._calculateChecksum() === plays,
  );
};

/** Gives the new group's id. After a lost reply no second one is bought. */
const buyGroup = async (group: GroupModel): Promise<string> => {
  const standing = unanswered.has(group) && (await findCreated(group));
  if (standing) return String(standing.id);
  try {
    const { model } = await externalservicemanager.createGroupPlay(group);
    return String(model.id);
  } catch (error) {
    if (outcomeOf(error).end !== 'unknown') throw error;
    unanswered.add(group);
    const created = await findCreated(group).catch(() => undefined);
    if (created) return String(created.id);
    throw error;
  }
};

const create = async () => {
  const group = GroupPlayUtils.getGroupPlayModel();
  const price = wagermanager.getWagerModel().get('price') ?? 0;
  // An earlier try may have taken the money: then only the platform can tell what is missing.
  const shortfall = unanswered.has(group) ? 0 : UserBalanceManager.checkPlayerBalance(price);
  if (shortfall > 0) return UserBalanceManager.navigateToDepositAmountPage(shortfall);
  loader('show');
  try {
    const id = await buyGroup(group);
    const invitationSent = Boolean(mobileapp.invitationModel?.get('emailAddresses').length);
    const isInvited = !invitationSent || (await sendInvitations(id));
    GroupPlayUtils.deleteGroupPlayModel();
    if (isInvited) showSuccess(id, group.attributes, { invitationSent });
    else {
      const page = `#player/groupPlay/${id}/true`;
      globalmessagenotifier.showAlert(common.groupPlay.invitationsNotSent, common.failureCallbackGenericTitle, page);
    }
  } catch (error) {
    if (unanswered.has(group)) inBackground('createGroup', quietly(refreshBalance));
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
