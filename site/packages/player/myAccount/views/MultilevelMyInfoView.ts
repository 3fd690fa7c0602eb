/*
 * Reads the personal record and the player's profile and shows them as one page. A page change
 * first drops the old records and then renders anew when both reads have succeeded; one failure is
 * enough to show an error instead. Since render takes whatever #records holds, it serves the time
 * before the answer as well.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import type { PlayerProfile } from 'site/externalServices/qb/js/models/PlayerProfileModel';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { personalInfo, playerProfile } from 'site/packages/player/managePersonalInfo/utils/records';
import { MultilevelMyInfoTmpl } from '../templates/MultilevelMyInfoTmpl';

/** What the lottery knows of the player; each line that can be changed leads to its page. */
export class MultilevelMyInfoView extends BaseView {
  /**
   * Set as a pair, so there is no state with only one of the two.
   */
  #records?: [PersonalInfo, PlayerProfile];

  override events() {
    return { 'click [data-qb="tip"]': this.showTooltip };
  }

  async handlePageChange() {
    // Without this, a new visit would show the data of the last one until the answer arrives.
    this.#records = undefined;
    // Not awaited, so the reads start without waiting for the page change to finish.
    void this.changePage();
    try {
      this.#records = await this.during(Promise.all([personalInfo.read(), playerProfile.read()]));
      this.render();
    } catch (error) {
      // Once the player is signed out, the failure is dropped silently.
      if (session.isAuthenticated()) this.showError(error, '#');
    }
  }

  override render() {
    navmanager.backButtonUrl = '#myAccount';
    this.renderPanels({ backUrl: '#myAccount' });
    // Without records the person is undefined, which the template takes as still loading.
    const [person, profile] = this.#records ?? [];
    return this.renderTemplate(
      MultilevelMyInfoTmpl({
        person,
        nickName: mobileconfig.allowNickNameUpdate ? (profile?.nickName ?? '') : undefined,
      }),
    );
  }

  showTooltip() {
    messagebus.publish(EVENTS.OPEN_TOOL_TIP_POPUP, { tipTitle: '', tipInfo: common.phoneNumberTooltip });
  }
}
