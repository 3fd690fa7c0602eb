import { store } from 'site/js/utils/common/store';
import { FingerprintScannerPlugin, offerKeys } from 'site/js/utils/plugins/FingerprintScannerPlugin';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { MobilePreferencesTmpl } from '../templates/MobilePreferencesTmpl';

/** Whether the player wants to sign in with a finger or a face on this phone. */
export class MobilePreferencesView extends BaseView {
  override events() {
    return { 'change [name="fingerOptIn"]': this.switchBiometrics };
  }

  override render() {
    this.renderPanels({ backUrl: '#myAccount' });
    const { optInDescription } = FingerprintScannerPlugin.texts();
    return this.renderTemplate(MobilePreferencesTmpl(optInDescription, FingerprintScannerPlugin.isEnabled()));
  }

  /** Switched on, the next sign-in with a password offers it: only then are there credentials to keep. */
  switchBiometrics({ currentTarget }: ViewEvent) {
    if ((currentTarget as HTMLInputElement).checked) store.set(offerKeys.isPending, true);
    else FingerprintScannerPlugin.setEnabled(false);
  }
}
