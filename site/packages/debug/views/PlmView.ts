/*
 * Draws a switch and a status button for `PlmService`. The switch gets its real position only when
 * the service has answered, and a later change of it starts or stops the service behind a loader.
 */
import { html } from 'site/js/utils/common/html';
import { loader } from 'site/js/utils/loader/Loader';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { Action, CancelTmpl, DebugPageTmpl, Switch } from '../templates/DebugPageTmpl';
import { PlmService } from '../utils/PlmService';
import { DebugPageView } from './DebugPageView';

const { alertTitle, serviceStarted, serviceStopped } = common.plm;

/** Starts and stops the service that follows the player's position. */
export class PlmView extends DebugPageView {
  override events() {
    return { 'change [name="plmBtn"]': this.togglePlm, 'click [data-qb-selector="status"]': this.getStatus };
  }

  override render() {
    super.render();
    // Not awaited, since `render` has to return the view at once; the switch is set later.
    void this.#checkStatus();
    return this;
  }

  override getTemplate() {
    return DebugPageTmpl(
      'Player Location Module',
      html`
        <div class="card">${Switch('plmBtn', 'Service enabled')}</div>
        ${Action('status', 'Get Status')}
        ${CancelTmpl()}`,
    );
  }

  async togglePlm({ currentTarget }: ViewEvent) {
    const control = currentTarget as HTMLInputElement;
    // Read before the wait, so the message fits what was asked for even if the control changes
    // meanwhile.
    const isOn = control.checked;
    loader('show');
    try {
      await (isOn ? PlmService.start() : PlmService.stop());
      this.showAlert(isOn ? serviceStarted : serviceStopped, alertTitle);
    } catch (error) {
      control.checked = false;
      this.showError(error);
    }
    loader('hide');
  }

  async getStatus() {
    try {
      const { response } = await PlmService.getStatus();
      this.showAlert(html`<pre>${JSON.stringify(response, null, 1)}</pre>`, alertTitle);
    } catch (error) {
      this.showError(error);
    }
  }

  async #checkStatus() {
    // A failed query counts as not running and shows no error, unlike the status button. Setting
    // the property by code fires no change event, so this starts nothing.
    const { response } = await this.during(PlmService.getStatus()).catch(() => ({ response: undefined }));
    this.$('[name="plmBtn"]').prop('checked', response?.isRunning === true);
  }
}
