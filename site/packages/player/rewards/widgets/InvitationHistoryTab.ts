/*
 * Loads the invitations that a player has sent and lists them in pages of twenty. A waiting state
 * is drawn first, then the list, a note that there are none, or the text of the failure. The
 * scrolling list is kept in a field so that it can be destroyed together with the tab.
 */
import type { SentInvitation } from 'site/externalServices/qb/js/models/InvitationsCollection';
import { InvitationServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/invitation/InvitationServiceManager';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { PagedRecords } from 'site/js/utils/common/pages';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseSubView } from 'site/js/views/BaseSubView';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';
import {
  InvitationHistoryTmpl,
  InvitationsWaitingTmpl,
  InvitationTmpl,
  NoInvitationsTmpl,
} from '../templates/InviteFriendTmpl';

/** The friends who were invited. */
export class InvitationHistoryTab extends BaseSubView {
  #list?: InfinityScrollWidget<SentInvitation>;

  override events() {
    return { 'click [data-qb-selector="tryAgain"]': this.show };
  }

  async show() {
    this.renderTemplate(InvitationsWaitingTmpl());
    try {
      const { response } = await quietly(() => InvitationServiceManager.getInvitationHistory());
      // Awaited inside the try, so that a failure while drawing ends in the failure text as well.
      await this.#draw(response.invitations ?? []);
    } catch (error) {
      this.renderTemplate(FailedTmpl(UserError.textOf(error)));
    }
  }

  override remove() {
    // The tab may be removed before any list was made.
    this.#list?.destroy();
    return super.remove();
  }

  async #draw(invitations: readonly SentInvitation[]) {
    this.renderTemplate(invitations.length ? InvitationHistoryTmpl() : NoInvitationsTmpl());
    const [el] = this.$('ul');
    if (!el) return;
    this.#list = new InfinityScrollWidget({ el, itemTemplate: InvitationTmpl });
    await this.#list.show(new PagedRecords(invitations, { perPage: 20 }));
  }
}
