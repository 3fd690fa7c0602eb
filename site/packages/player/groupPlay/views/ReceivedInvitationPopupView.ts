/*
 * Shows an invitation into a group and carries out what the player chooses: sign in, look at the
 * group or join it. The template follows the session's state at the time it is drawn. Joining
 * accepts the invitation by its token and goes on to the page where the share is bought, while a
 * guest is first sent to upgrade the account.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { dclick } from 'site/js/utils/common/taps';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { type ReceivedInvitation, ReceivedInvitationPopupTmpl } from '../templates/ReceivedInvitationPopupTmpl';

type InvitationOptions = PopupOptionsWith<ReceivedInvitation & { token: string }>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    groupInvitation: InvitationOptions;
  }
}

/** A friend asks the player into a group. */
export class ReceivedInvitationPopupView extends BasePopupView<InvitationOptions> {
  override popupType = 'centered';
  /**
   * One wrapper for the life of the popup, so quick repeated taps meet the same guard and the
   * invitation is accepted once.
   */
  readonly #accept = dclick(() => this.#joinGroup());

  override events() {
    return {
      'click [data-qb-selector="loginRegister"]': this.loginRegister,
      'click [data-qb-selector="viewGroupDetails"]': this.viewGroup,
      'click [data-qb-selector="joinGroup"]': this.joinGroup,
    };
  }

  override getTemplate() {
    const isAuthenticated = session.isAuthenticated();
    const { isSelfExcluded } = session;
    return ReceivedInvitationPopupTmpl({ ...this.options.createElTemplateParams, isAuthenticated, isSelfExcluded });
  }

  /** The invitation stands there again when the player has signed in, or registered. */
  loginRegister() {
    // Taken now and kept by the callback, so the popup opened after the login has the same group
    // and token. getTemplate then reads the session anew and draws it for a signed-in player.
    const { createElTemplateParams } = this.options;
    const displayPopupWhenLoginComplete = () =>
      messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'groupInvitation', createElTemplateParams });
    messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, { createElTemplateParams: { displayPopupWhenLoginComplete } });
  }

  viewGroup() {
    this.close();
    this.redirect(`#player/groupPlay/${this.#groupId}/false`);
  }

  /** The members would read a guest's name, which is the voucher's code. */
  joinGroup() {
    // The guest check stands before the request, so nothing has been accepted when the upgrade is
    // offered.
    if (session.anonymousVoucherLogin) messagebus.publish(EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP);
    else void this.#accept();
  }

  async #joinGroup() {
    try {
      await externalservicemanager.acceptInvitation(this.options.createElTemplateParams.token);
      // Reached only when the server has accepted the invitation; the purchase page comes after
      // that.
      this.close();
      this.redirect(`#player/groupPlay/${this.#groupId}/join/true`);
    } catch (error) {
      // Closed on failure as well, so that the error does not appear behind the invitation.
      this.close();
      this.showError(error);
    }
  }

  get #groupId() {
    return this.options.createElTemplateParams.group.id;
  }
}
