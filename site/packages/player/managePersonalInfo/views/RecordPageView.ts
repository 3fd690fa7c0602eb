import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import type { Markup } from 'site/js/utils/common/html';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { session } from 'site/js/utils/session/Session';
import { FormPageView } from 'site/js/views/FormPageView';
import { common } from 'site/nls/i18n';
import { changeRecord, type RecordSource } from 'site/packages/player/utils/changeRecord';
import { savedShown } from 'site/packages/player/utils/savedShown';
import { RecordPageTmpl } from '../templates/RecordPageTmpl';

/** What the form holds, by the names of its fields. */
export type Entries = Record<string, string>;

/** Shows one part of a record of the player's, and saves what the player changes there. */
export abstract class RecordPageView<R extends object> extends FormPageView {
  /** As read or saved last; none while it is on its way. */
  record?: R;
  /** Where the page was opened from. */
  backUrl = '#myAccount/myInfo';
  /** Refuses to save what is as it was; without it that is sent too. */
  unchangedText?: string;
  /** Save works without an edit. */
  isArmed = false;
  /** Begins the names under which saves are reported. */
  reportedAs?: string;

  abstract readonly source: RecordSource<R>;
  abstract getHeading(): string;
  abstract getFields(record: R): Markup;
  /** Puts into the record what the player has changed of the one shown. */
  abstract change(record: R, entries: Entries): void;

  /** Drawn at the tap, and again when the record is there. */
  async handlePageChange() {
    this.record = undefined;
    void this.changePage();
    try {
      this.record = await this.during(this.source.read());
      this.render();
    } catch (error) {
      this.tellFailure(error, this.backUrl);
    }
  }

  override render() {
    navmanager.backButtonUrl = this.backUrl;
    this.renderPanels({ backUrl: this.backUrl });
    if (this.record) return super.render();
    return this.renderTemplate(RecordPageTmpl({ heading: this.getHeading(), backUrl: this.backUrl }));
  }

  override getTemplate() {
    const fields = this.record && this.getFields(this.record);
    return RecordPageTmpl({ heading: this.getHeading(), backUrl: this.backUrl, fields });
  }

  override formOptions(): ReturnType<FormPageView['formOptions']> {
    return { armedBy: this.isArmed ? undefined : '*', onInvalid: () => this.#report('error'), ...this.rules() };
  }

  rules(): Pick<ValidationSettings, 'rules' | 'messages'> {
    return {};
  }

  override async send() {
    const entries = this.entries();
    const changed = (record: R) => {
      this.change(record, entries);
      return record;
    };
    const wanted = changed(structuredClone(this.record) as R);
    if (this.unchangedText && JSON.stringify(wanted) === JSON.stringify(this.record)) {
      this.showAlert(this.unchangedText, common.alertCallbackGenericTitle);
      return;
    }
    this.record = await this.during(changeRecord(this.source, changed));
    this.#report('success');
    await this.onSaved();
  }

  entries(): Entries {
    const form = this.$('form')[0] as HTMLFormElement;
    return Object.fromEntries([...new FormData(form)].map(([name, value]) => [name, String(value).trim()]));
  }

  /** Says so for a moment, and leads back. */
  async onSaved() {
    await this.during(savedShown());
    this.redirect(this.backUrl);
  }

  override onFailure(error: unknown) {
    this.#report('error');
    this.tellFailure(error);
  }

  /** Not when the session has ended with it: the player is told that already. */
  tellFailure(error: unknown, redirectUrl?: string) {
    if (session.isAuthenticated()) this.showError(error, redirectUrl);
  }

  /** What is reported with a save. */
  reportData(): object | undefined {
    return undefined;
  }

  #report(outcome: 'success' | 'error') {
    if (!this.reportedAs) return;
    const data = outcome === 'success' ? this.reportData() : undefined;
    SiteAnalyticsManager.execute(`${this.reportedAs}-submit-${outcome}`, data);
  }
}
