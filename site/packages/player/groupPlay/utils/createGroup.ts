import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { type Attempt, attempts } from 'site/game/common/utils/buying/attempts';
import { outcomeOf } from 'site/game/common/utils/buying/Outcome';
import { shortfallOf } from 'site/game/common/utils/buying/shortfallOf';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { dclick } from 'site/js/utils/common/taps';
import { showWork } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { whilePlayerStays } from 'site/js/utils/session/whilePlayerStays';
import { common } from 'site/nls/i18n';
import { moveMoney } from 'site/packages/player/mobilePayment/utils/moveMoney';
import { findGroup, purchaseOfGroup } from './findGroup';
import { GroupPlayUtils } from './GroupPlayUtils';
import { loadSuccess, showSuccess } from './showSuccess';

/** Also where the groups cannot be read: that says nothing of whether it was bought. */
const tellUnconfirmed = () => {
  throw new UserError(common.cannotConfirmWagerError);
};

/** Gives the new group's id. After a lost reply no second one is bought. */
const buyGroup = async (group: GroupModel, purchase: string, earlier?: Attempt): Promise<string> => {
  const standing = earlier && (await whilePlayerStays(() => findGroup(earlier).catch(tellUnconfirmed)));
  if (standing) return String(standing.id);
  const time = earlier?.time ?? Date.now();
  attempts.keep({ purchase, kind: 'group', time });
  try {
    const { model } = await externalservicemanager.createGroupPlay(group);
    return String(model.id);
  } catch (error) {
    if (outcomeOf(error).end !== 'unknown') {
      attempts.forget(purchase);
      throw error;
    }
    const created = await findGroup({ purchase, time }).catch(tellUnconfirmed);
    return created ? String(created.id) : tellUnconfirmed();
  }
};

const buyAndInvite = async (...purchase: Parameters<typeof buyGroup>) => {
  await loadSuccess();
  const id = await buyGroup(...purchase);
  const invitationSent = Boolean(mobileapp.invitationModel?.get('emailAddresses').length);
  return { id, invitationSent, isInvited: !invitationSent || (await sendInvitations(id)) };
};

const create = async () => {
  const group = GroupPlayUtils.getGroupPlayModel();
  const wager = wagermanager.getWagerModel();
  const purchase = purchaseOfGroup(group.get('name'), wager);
  const earlier = attempts.find(purchase, wager);
  // An earlier try may have taken the money: then only the platform can tell what is missing.
  const missing = await shortfallOf({ money: earlier ? 0 : (wager.get('price') ?? 0) });
  if (!missing) return;
  if (missing.money > 0) return UserBalanceManager.navigateToDepositAmountPage(missing.money);
  const created = await moveMoney(() => showWork(() => buyAndInvite(group, purchase, earlier)));
  // Who has left meanwhile hears of it at the next sign-in.
  if (!created) return;
  const { id, invitationSent, isInvited } = created;
  // Until the player sees it: the app may be left before.
  attempts.keep({ purchase, kind: 'group', id, time: earlier?.time });
  GroupPlayUtils.deleteGroupPlayModel();
  if (isInvited) showSuccess(id, group.attributes, { invitationSent });
  else {
    const page = `#player/groupPlay/${id}/true`;
    globalmessagenotifier.showAlert(common.groupPlay.invitationsNotSent, common.failureCallbackGenericTitle, page);
  }
};

const sendInvitations = (id: string) =>
  externalservicemanager.sendGroupPlayInvitation(id).then(
    () => true,
    () => false,
  );

/** Buys the captain's share, which makes the group, and asks the friends in. Runs to its end, one at a time. */
export const createGroup = dclick(create);
