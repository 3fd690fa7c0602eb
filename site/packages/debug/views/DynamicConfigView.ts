/*
 * Draws two switches from the present values of `mobileconfig` and, on save, writes their
 * positions back into that same shared object, so code that reads it afterwards finds the new
 * values.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { Action, CancelTmpl, DebugPageTmpl, Switch } from '../templates/DebugPageTmpl';
import { DebugPageView } from './DebugPageView';

/** Changes how the running app buys, until it ends. */
export class DynamicConfigView extends DebugPageView {
  override events() {
    return { 'click [data-qb-selector="save"]': this.save };
  }

  override getTemplate() {
    const { terminalWagerMode, blePeripheralMode } = mobileconfig;
    return DebugPageTmpl(
      common.dynamicConfigPanelTitle,
      html`
        <p>* ${common.dynamicConfigTmplMsg}.</p>
        <div class="card">
          ${Switch('terminalWagerMode', common.enableMobileMsg, terminalWagerMode)}
          ${Switch('blePeripheralMode', 'Enable BLE Peripheral Mode', blePeripheralMode)}
        </div>
        ${Action('save', common.save)}
        ${CancelTmpl()}`,
    );
  }

  save() {
    const isOn = (name: string) => this.$(`[name="${name}"]`).is(':checked');
    const terminalWagerMode = isOn('terminalWagerMode');
    const blePeripheralMode = isOn('blePeripheralMode');
    // Two settings follow from the switches and have no control of their own. Terminal on with BLE
    // off gives `ageVerificationEnabled` false and `multipleEinstantsCheckout` true; with both off
    // it is true and false.
    Object.assign(mobileconfig, {
      terminalWagerMode,
      blePeripheralMode,
      ageVerificationEnabled: !terminalWagerMode,
      multipleEinstantsCheckout: terminalWagerMode || blePeripheralMode,
    });
  }
}
