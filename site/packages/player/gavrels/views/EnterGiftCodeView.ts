/*
 * Takes a gift code from the form, looks the gift up and hands code and gift on to be offered to
 * the player. A self-excluded player gets the event instead of the page.
 */
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { FormPageView } from 'site/js/views/FormPageView';
import { EnterGiftCodeTmpl } from '../templates/EnterGiftCodeTmpl';
import { offerGift, readGift } from '../utils/receiveGift';

/** Takes the code of a gift that came by e-mail or text message. */
export class EnterGiftCodeView extends FormPageView {
  handleChangePage() {
    if (session.isSelfExcluded) messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
    else void this.changePage();
  }

  override render() {
    navmanager.backButtonUrl = '#gavrels';
    this.renderPanels({ backUrl: navmanager.backButtonUrl });
    return super.render();
  }

  override getTemplate() {
    return EnterGiftCodeTmpl();
  }

  override formOptions() {
    // Both limits count as valid: 4 and 20 characters pass, 3 and 21 do not.
    return { showsWhetherValid: true, rules: { gavrelCode: { required: true, rangelength: [4, 20] } } };
  }

  override async send() {
    const code = String(this.$('[name="gavrelCode"]').val());
    // When the lookup fails, this await throws, so nothing is offered for that code.
    const gift = await this.during(readGift(code));
    void offerGift(code, gift);
  }
}
