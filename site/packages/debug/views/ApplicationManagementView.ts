import { native } from 'site/js/native/native';
import { html } from 'site/js/utils/common/html';
import { store } from 'site/js/utils/common/store';
import { common } from 'site/nls/i18n';
import { Action, DebugPageTmpl } from '../templates/DebugPageTmpl';
import { DebugPageView } from './DebugPageView';

/** Emptied once more right before: what still runs would write the player back. */
const startAnew = () => {
  store.clear();
  if (native.app) native.app.exitApp();
  else window.location.replace(window.location.pathname);
};

/** Makes the app start as if it had just been installed. */
export class ApplicationManagementView extends DebugPageView {
  override events() {
    return { 'click [data-qb-selector="reset"]': this.resetAppState, 'click [data-qb-selector="cancel"]': this.back };
  }

  override getTemplate() {
    return DebugPageTmpl(
      'App Management',
      html`
        ${Action('reset', 'Reset App State')}
        ${Action('cancel', common.cancel, 'light')}`,
    );
  }

  resetAppState() {
    store.clear();
    this.showAlert(
      'Local storage cleared. Click the Close button to restart the app.',
      'App Management',
      undefined,
      startAnew,
    );
  }
}
