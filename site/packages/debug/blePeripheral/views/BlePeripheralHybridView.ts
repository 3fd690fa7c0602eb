import { mobileconfig } from 'site/config/MobileConfig';
import type { TestRecord } from 'site/game/common/utils/protocol/purchaseLog';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { DebugManager } from 'site/js/debugManager/DebugManager';
import { bluetooth } from 'site/js/native/bluetooth';
import { inBackground } from 'site/js/utils/common/inBackground';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';
import { BleTestTmpl, TestFieldsTmpl } from '../templates/BleTestTmpl';
import type { TestPlan } from '../utils/bleTests';
import { TestRun } from '../utils/TestRun';
import { type TestMode, testKinds } from '../utils/testKinds';
import { BleTestPageView } from './BleTestPageView';

/** Hands test carts to a terminal, again and again, and tells how long each step takes. */
export class BlePeripheralHybridView extends BleTestPageView {
  readonly records: TestRecord[] = [];
  readonly #run = new TestRun();

  constructor(
    readonly mode: TestMode,
    options?: StartOptions,
  ) {
    super(options);
  }

  override get summaryKind() {
    return testKinds[this.mode].summary;
  }

  override get isRunning() {
    return this.#run.isOn;
  }

  override getTemplate() {
    const { title, fields, note } = testKinds[this.mode];
    return BleTestTmpl(title, TestFieldsTmpl(fields, note));
  }

  override render() {
    mobileconfig.disableNoNetworkOnTestPage = true;
    if (this.mode !== 'CENTRAL_MODE') inBackground('BlePeripheralHybridView', this.#prepare());
    return super.render();
  }

  override onViewRemove() {
    super.onViewRemove();
    this.onStopTest();
    mobileconfig.disableNoNetworkOnTestPage = false;
  }

  async onStartTest() {
    DebugManager.start();
    const plan = this.#readPlan();
    const test = this.#run.start((signal) => testKinds[this.mode].run(plan, this.records, signal));
    this.showState();
    try {
      await test;
    } catch (error) {
      this.showError(error);
    }
    DebugManager.end();
    this.showState();
  }

  onStopTest() {
    this.#run.stop();
  }

  async #prepare() {
    await DevicePermissionsPlugin.requestPermissions('bluetooth');
    bluetooth().peripheral?.prepare();
  }

  #readPlan(): TestPlan {
    const entry = (name: keyof TestPlan) => String(this.$(`[name="${name}"]`).val() ?? '');
    return {
      deviceId: entry('deviceId'),
      sleepTime: Number(entry('sleepTime')),
      iterations: Number(entry('iterations')),
      timeout: Number(entry('timeout')),
      peripheralTimeout: Number(entry('peripheralTimeout')),
    };
  }
}
