/*
 * Shows how a closure or a withdrawal has ended, with texts picked by a key that the router passes
 * in.
 */
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { type Summary, SummaryTmpl } from '../templates/SummaryTmpl';

const { gdpr } = common;

/**
 * Shared by both closures, which differ just in the text.
 */
const closed = { title: gdpr.closeAccount, heading: gdpr.yourAccountClosureRequestIsSent };

const summaries = {
  closed: { ...closed, text: gdpr.closeYourAccountBoxBody },
  deleted: { ...closed, text: gdpr.yourAccountClosureRequestMessage },
  withdrawn: { title: gdpr.consentsManagement, heading: gdpr.consentsWithdrawn, text: gdpr.consentsWithdrawnMessage },
} satisfies Record<string, Summary>;

/** What has become of the account, or of its consents. */
export class SummaryView extends BaseView {
  #summary: keyof typeof summaries = 'closed';

  handlePageChange(summary: keyof typeof summaries) {
    // Set before the page changes, because render reads it to pick the texts.
    this.#summary = summary;
    return this.changePage();
  }

  override render() {
    // A closure ends the session, so the login target is set to '#'. After a withdrawal the player
    // is still signed in, and the target is left alone.
    if (this.#summary !== 'withdrawn') navmanager.loginSuccessfulUrl = '#';
    this.renderPanels({ showNav: true });
    return this.renderTemplate(SummaryTmpl(summaries[this.#summary]));
  }
}
