import { InvitationModel } from 'site/externalServices/qb/js/models/InvitationModel';
import { write } from 'site/externalServices/qb/js/utils/request';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    /** Waits until the group exists to which it invites. */
    invitationModel?: InvitationModel;
  }
}

let showPending: (() => void) | undefined;

/** Keeps what cannot be sent or shown yet. */
export const GroupPlayInviteManager = {
  storeInvitedFriends(...invitation: Parameters<typeof InvitationModel.to>) {
    mobileapp.invitationModel = InvitationModel.to(...invitation);
  },

  forgetInvitedFriends() {
    mobileapp.invitationModel = undefined;
  },

  /** Sends what was stored, once the group has its id. */
  sendInvitation(groupId: string) {
    const invitation = mobileapp.invitationModel ?? new InvitationModel();
    mobileapp.invitationModel = undefined;
    return write(invitation.set({ groupId }), 'ERROR.KTS.SYSTEM_ERROR');
  },

  /** An invitation that the player has received is shown again after a sign-in or a registration. */
  setInvitationMessage(show?: () => void) {
    showPending = show;
  },

  /** What shows it; given once. */
  takeInvitationMessage() {
    const show = showPending;
    showPending = undefined;
    return show;
  },
};

const forgetInvitations = () => {
  GroupPlayInviteManager.forgetInvitedFriends();
  showPending = undefined;
};
messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, GroupPlayInviteManager, named({ forgetInvitations }));
