/*
 * Shows a single fact from the player's personal record, the name or the date of birth. The key
 * given to `handlePageChange` picks an entry of `facts`, which holds both the heading and the
 * function that turns the record into text. The value is cleared before the page changes and drawn
 * once the record has been read.
 */
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { PersonalFactTmpl } from '../templates/PersonalFactTmpl';
import { personalInfo } from '../utils/records';

const facts = {
  name: {
    heading: common.name,
    // A missing part leaves no stray space: with only the last name 'Rivera' the text is 'Rivera'.
    read: ({ firstName, lastName }: PersonalInfo) => [firstName, lastName].filter(Boolean).join(' '),
  },
  dateOfBirth: {
    heading: common.dateOfBirth,
    // It is kept as the midnight at which its day begins in Greenwich.
    read: ({ dateOfBirth }: PersonalInfo) =>
      dateOfBirth == null ? '' : commonutils.formatDate(dateOfBirth, common.dateOfBirthFormat, 'UTC'),
  },
};

/** What only the lottery can change. */
export class PersonalFactView extends BaseView {
  #fact: keyof typeof facts = 'name';
  /**
   * Undefined while the record is on its way; an empty text means that it was read and lacks this
   * fact.
   */
  #value: string | undefined;
  readonly #backUrl = '#myAccount/myInfo';

  async handlePageChange(fact: keyof typeof facts) {
    this.#fact = fact;
    this.#value = undefined;
    void this.changePage();
    try {
      this.#value = facts[fact].read(await this.during(personalInfo.read()));
      this.render();
    } catch (error) {
      // A failure that comes with the end of the session is passed over; any other is shown and
      // leads back.
      if (session.isAuthenticated()) this.showError(error, this.#backUrl);
    }
  }

  override render() {
    navmanager.backButtonUrl = this.#backUrl;
    this.renderPanels({ backUrl: this.#backUrl });
    return this.renderTemplate(PersonalFactTmpl({ heading: facts[this.#fact].heading, value: this.#value }));
  }
}
