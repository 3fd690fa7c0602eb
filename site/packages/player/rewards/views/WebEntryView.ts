/*
 * Takes tickets into second chance in two ways, by codes typed into a growing set of fields or by
 * a scan, and shows how many entries the last month holds. Both ways end in #showResults, which
 * reads the count again in the background and opens the popup with the results. A page change
 * first drops a count that belongs to another player and then starts drawing and reading side by
 * side, so the number may arrive after the page.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { SecondChancePage } from 'site/externalServices/qb/js/models/SecondChancePage';
import type { SubmissionsCollection } from 'site/externalServices/qb/js/models/SubmissionsCollection';
import { DrawsServiceManager } from 'site/externalServices/qb/js/services/v1/second-chance/draws/DrawsServiceManager';
import { isPhone } from 'site/js/native/platform';
import { setHtml } from 'site/js/utils/common/dom';
import { inBackground } from 'site/js/utils/common/inBackground';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormPageView } from 'site/js/views/FormPageView';
import { CodeFieldsWidget } from 'site/js/widgets/CodeFieldsWidget';
import { common } from 'site/nls/i18n';
import { submitScannedTicket, submitTickets } from 'site/packages/secondChance/utils/submitTickets';
import { ticketNumberTip } from 'site/packages/secondChance/utils/ticketNumberTip';
import { EntryCountTmpl, WebEntryTmpl } from '../templates/WebEntryTmpl';

/** Read where there is no camera. */
const sampleTicket = '0416965181219';

/** Where tickets enter second chance from the rewards: by their codes, or by a scan. */
export class WebEntryView extends FormPageView {
  /**
   * Set by fill once the markup has a place for the fields; unset before that, which is why the
   * readers go through `?.`.
   */
  #codes?: CodeFieldsWidget;
  #isScanning = false;
  /** Entries of the last month, as read last, and whose they are. */
  #count?: number;
  #player?: string;

  override events() {
    return {
      'input [data-qb="codes"] input': this.armSubmit,
      'click [data-qb-selector="addTicket"]': this.addTicket,
      'click [data-qb-selector="scanTicketBtn"]': this.scanTicket,
      'click [data-qb-selector="showTicketNumberTip"]': () => inBackground('WebEntryView', this.showTip()),
    };
  }

  async handlePageChange() {
    const player = session.playerMark();
    // A count kept from an earlier visit may be drawn again only for the same player; under
    // another mark it goes back to undefined, so nobody sees a number that is not theirs.
    if (player !== this.#player) this.#count = undefined;
    this.#player = player;
    void this.changePage();
    // Neither this nor the page change is awaited: the page need not wait for the count, and
    // #readCount later writes only into the count's own element.
    inBackground('WebEntryView', this.#readCount());
  }

  override render(): this {
    navmanager.backButtonUrl = '#player/rewards';
    this.renderPanels({ backUrl: navmanager.backButtonUrl });
    return super.render();
  }

  override getTemplate() {
    return WebEntryTmpl(this.#count);
  }

  override formOptions() {
    return {};
  }

  override fill() {
    const el = this.el.querySelector<HTMLElement>('[data-qb="codes"]');
    if (!el) return;
    const fieldOf = (number: number) => ({ label: `${common.rewards.webEntryTicket} ${number}`, placeholder: '' });
    this.#codes = new CodeFieldsWidget({ el, fieldOf });
  }

  /** Only what was filled in can be sent. */
  armSubmit() {
    // One blank field is enough to keep the button off: the codes '123' and ' ' give false, as
    // blanks are trimmed first. Without the widget `?? false` does the same.
    const isComplete = this.#codes?.codes.every((code) => code.trim() !== '') ?? false;
    this.$('[type="submit"]').toggleClass('btn--disabled', !isComplete);
  }

  /** The empty fields come first. */
  addTicket({ currentTarget }: ViewEvent) {
    if (!this.$('form').valid()) return;
    this.#codes?.addField();
    // The set of fields has changed, so whether all of them are filled is worked out again.
    this.armSubmit();
    currentTarget.scrollIntoView({ block: 'nearest' });
  }

  async showTip() {
    const reading = ticketNumberTip(mobileconfig.cms.endPoints.rewardsWebEntryTooltip);
    messagebus.publish(EVENTS.OPEN_TOOL_TIP_POPUP, await this.during(reading));
  }

  override async send() {
    // Errors are left to the caller here, whereas scanTicket, which starts from a click, catches
    // its own.
    this.#showResults(await submitTickets(this.#codes?.codes ?? []));
  }

  /** Sends the ticket by itself; what was typed stays. */
  async scanTicket() {
    // A second tap is dropped until the first scan and its sending have ended; `finally` clears
    // the flag after a failure too, or the button would stay dead.
    if (this.#isScanning) return;
    this.#isScanning = true;
    try {
      // A real scan needs both a phone and services that are not mocked; otherwise the sample goes
      // the way of a typed code.
      const isReal = isPhone() && !mobileconfig.externalServiceManagerMockEnabled;
      this.#showResults(await this.during(isReal ? submitScannedTicket() : submitTickets([sampleTicket])));
    } catch (error) {
      this.showError(error);
    } finally {
      this.#isScanning = false;
    }
  }

  /** The form starts anew for another ticket. */
  #showResults(tickets: SubmissionsCollection) {
    // The tickets just sent may change the month's total, and the popup does not wait for the new
    // number.
    inBackground('WebEntryView', this.#readCount());
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'submissionResults',
      createElTemplateParams: { tickets },
      onSubmitAnotherTicket: () => this.render(),
    });
  }

  async #readCount() {
    const reading = quietly(() => DrawsServiceManager.getSecondChanceSubmissions('all', 'lastmonth'));
    const { totalItems } = (await this.during(reading)).response as SecondChancePage;
    // null becomes undefined, the one value for a count that is not known, while a count of 0
    // stays 0.
    this.#count = totalItems ?? undefined;
    setHtml(this.$('[data-qb="count"]'), EntryCountTmpl(this.#count));
  }
}
