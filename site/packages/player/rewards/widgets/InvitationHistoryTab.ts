import { InvitationServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/invitation/InvitationServiceManager';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseSubView } from 'site/js/views/BaseSubView';
import { InvitationHistoryTmpl, InvitationsWaitingTmpl } from '../templates/InviteFriendTmpl';

/** The friends who were invited. */
export class InvitationHistoryTab extends BaseSubView {
  override events() {
    return { 'click [data-qb-selector="tryAgain"]': this.show };
  }

  async show() {
    this.renderTemplate(InvitationsWaitingTmpl());
    try {
      const { response } = await quietly(() => InvitationServiceManager.getInvitationHistory());
      this.renderTemplate(InvitationHistoryTmpl(response.invitations ?? []));
    } catch (error) {
      this.renderTemplate(FailedTmpl(UserError.textOf(error)));
    }
  }
}
