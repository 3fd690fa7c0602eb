/*
 * Carries the body of an invitation and the address it goes to. The static to() fills it from a
 * loaded group, taking its id and wrapping the text as `messageText`; a model made without
 * attributes has the empty defaults instead.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { GroupModel } from './GroupModel';

interface Invitation {
  groupId: string | null;
  invitationMessage: { messageText: string } | '';
  emailAddresses: string[];
}

/** Asks friends to join a group. */
export class InvitationModel extends BaseModel<Invitation> {
  static to(group: GroupModel, messageText: string, emailAddresses: string[]) {
    return new InvitationModel({ groupId: group.get('id'), invitationMessage: { messageText }, emailAddresses });
  }

  override defaults(): Invitation {
    return { groupId: null, invitationMessage: '', emailAddresses: [] };
  }

  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/groups/invitation/invite`;
  }
}
