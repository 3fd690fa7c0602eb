import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { refusalOf } from 'site/game/common/utils/buying/Outcome';
import { shortfallOf } from 'site/game/common/utils/buying/shortfallOf';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { whilePlayerStays } from 'site/js/utils/session/whilePlayerStays';
import { messages } from 'site/nls/messages';
import { paymentError } from 'site/packages/player/mobilePayment/utils/moveMoney';

const alreadyIn = 'ALREADY_A_MEMBER';

const isAlreadyIn = (error: unknown) => refusalOf(error).code === alreadyIn;

const refuse = () => {
  throw new UserError(messages['ERROR.KTS.GroupPlay.JoinGroup.ALREADY_A_MEMBER']);
};

/** Whether the player has been let in. Who has paid for a share is told so. */
const isLetIn = (group: GroupModel) => {
  const name = session.getPlayerData()?.fullUserName;
  const member = group.getMembers().find((one) => one.status === 'ACCEPTED' && one.name === name);
  const shares = group.get('drawSyndicate')?.groupWagers ?? [];
  // The platform writes a member's id as a number, too.
  if (member && shares.some(({ groupMemberId }) => String(groupMemberId) === String(member.id))) refuse();
  return member !== undefined;
};

const readAgain = async (id: string) => (await externalservicemanager.getGroupDetails(id)).model;

const join = async (id: string) => {
  try {
    await externalservicemanager.joinGroup(id);
  } catch (error) {
    // Let in by an earlier try that was not paid for, or by one whose reply was lost.
    if (!isAlreadyIn(error)) throw error;
    isLetIn(await readAgain(id));
  }
};

interface Share {
  group: GroupModel;
  /** Like the group's, with numbers of the player's own. */
  wager: WagerModel;
  /** An accepted invitation has let the player in. */
  isInvited: boolean;
  /** An earlier try failed, by which the share may have been paid all the same. */
  isSecondTry: boolean;
}

/**
 * Lets the player into the group, and pays for one share. Gives the cents that the wallet lacks for it; then nothing has
 * happened. Who has a share already is told so first: it may have taken the last of the money.
 */
export const buyShare = async ({ group, wager, isInvited, isSecondTry }: Share) => {
  const id = String(group.id);
  const hasJoined = isLetIn(isSecondTry ? await whilePlayerStays(() => readAgain(id)) : group);
  const missing = await whilePlayerStays(() => shortfallOf({ money: wager.get('price') ?? 0 }));
  if (missing && missing.money > 0) return missing.money;
  if (!hasJoined && !isInvited) await whilePlayerStays(() => join(id));
  try {
    await externalservicemanager.buyWager(wager);
  } catch (error) {
    if (isAlreadyIn(error)) refuse();
    throw paymentError(error);
  }
  return 0;
};
