/*
 * Offers two ways to pass logs on: the recorded console text goes straight to the share sheet,
 * while the other button has the native plugin save a log and tells the outcome in an alert.
 */
import { DebugManager } from 'site/js/debugManager/DebugManager';
import { native } from 'site/js/native/native';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { Action, CancelTmpl, DebugPageTmpl } from '../templates/DebugPageTmpl';
import { shareLogs } from '../utils/shareLogs';
import { DebugPageView } from './DebugPageView';

/** Hands on what was logged. */
export class GrabLogsView extends DebugPageView {
  override events() {
    return {
      'click [data-qb-selector="consoleLogs"]': this.generateConsoleLogs,
      'click [data-qb-selector="generate"]': this.generate,
    };
  }

  override render() {
    super.render();
    // The page is drawn before this check, so the alert comes on top of a finished page.
    if (!native.device) this.showAlert('The feature is available only on Device', 'ERROR', '#');
    return this;
  }

  override getTemplate() {
    return DebugPageTmpl(
      common.grabLogs,
      html`
        ${Action('consoleLogs', common.grabConsoleLogs)}
        ${Action('generate', common.generate)}
        ${CancelTmpl()}`,
    );
  }

  generateConsoleLogs() {
    shareLogs({ message: DebugManager.getLogs(), subject: 'Console logs' });
  }

  generate() {
    // Where the plugin is absent the optional call does nothing, and neither alert appears.
    native.logGrab?.saveLog(
      ['V'],
      () => this.showAlert('Log grab successful.', 'Success', '#'),
      () => this.showAlert('An error occured when saving the log.', 'Error', '#'),
    );
  }
}
