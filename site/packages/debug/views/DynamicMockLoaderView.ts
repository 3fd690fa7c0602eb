/*
 * Writes one flag for each box into `mobileconfig.dynamicMockLoader`, then asks over the message
 * bus for the mock server and confirms with an alert. The keys of `failures` are both the names of
 * the boxes and the names of the flags, so a new entry there is drawn and saved without further
 * code.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { html } from 'site/js/utils/common/html';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { Action, DebugPageTmpl } from '../templates/DebugPageTmpl';
import { DebugPageView } from './DebugPageView';

const failures = {
  internalServerErrorOnWagerSubmission: 'Internal Server Error (Buy Wager)',
  internalServerErrorOnSubscriptionSubmission: 'Internal Server Error (Buy Subscription)',
};

/** Makes the next purchase fail. The boxes are drawn off, whatever is on. */
export class DynamicMockLoaderView extends DebugPageView {
  override events() {
    return { 'click [data-qb-selector="save"]': this.save, 'click [data-qb-selector="cancel"]': this.back };
  }

  override getTemplate() {
    return DebugPageTmpl(
      common.dynamicMockLoader,
      html`
        <div class="card">
          ${Object.entries(failures).map(([name, text]) => html`<label class="checkbox"><input type="checkbox" name="${name}"><span class="checkbox__text">${text}</span></label>`)}
        </div>
        ${Action('save', common.save)}
        ${Action('cancel', common.cancel, 'light')}`,
    );
  }

  save() {
    // Unticked boxes are written too, as false, so saving with none ticked switches off what was
    // set earlier.
    for (const name of Object.keys(failures)) {
      mobileconfig.dynamicMockLoader[name] = this.$(`[name="${name}"]`).is(':checked');
    }
    // Where a real platform answers, nothing has read the switches yet.
    messagebus.publish(EVENTS.APP_INITIALIZE_MOCK_SERVER);
    this.showAlert(common.dynamicMockLoaderUpdated, common.dynamicMockLoader, undefined, () => this.back());
  }
}
