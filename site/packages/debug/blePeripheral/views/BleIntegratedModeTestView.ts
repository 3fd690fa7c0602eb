import { mobileconfig } from 'site/config/MobileConfig';
import { purchaseLog } from 'site/game/common/utils/protocol/purchaseLog';
import { DebugManager } from 'site/js/debugManager/DebugManager';
import { BleTestTmpl } from '../templates/BleTestTmpl';
import { BleTestPageView } from './BleTestPageView';

/** Records how purchases at a terminal go. They are made on other pages, so leaving this one does not end it. */
export class BleIntegratedModeTestView extends BleTestPageView {
  override get records() {
    return purchaseLog.records;
  }

  override get summaryKind() {
    return mobileconfig.blePeripheralMode ? 'offeredPurchases' : 'purchases';
  }

  override get isRunning() {
    return purchaseLog.isOn;
  }

  override getTemplate() {
    return BleTestTmpl('BLE Integration Mode Test Page');
  }

  onStartTest() {
    purchaseLog.start();
    DebugManager.start();
    this.showState();
  }

  onStopTest() {
    purchaseLog.isOn = false;
    DebugManager.end();
    this.showState();
  }
}
