import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import type { TestMode } from './utils/testKinds';

const tests: Record<string, TestMode> = {
  blePeripheralPage: 'PERIPHERAL_MODE',
  bleCentralPage: 'CENTRAL_MODE',
  blePeripheralHybrid: 'HYBRID_MODE',
  blePeripheralTest: 'OFFERS_ONLY',
};

class BlePeripheralTestRouter extends PermissionRouter {
  readonly #purchaseTest = lazyView(
    () => import('./views/BleIntegratedModeTestView'),
    ({ BleIntegratedModeTestView }) => new BleIntegratedModeTestView(this.options),
  );

  override routes() {
    return { bleIntegratedModeTest: this.showBleIntegratedModeTest };
  }

  addTest(route: string, mode: TestMode) {
    const show = lazyView(
      () => import('./views/BlePeripheralHybridView'),
      ({ BlePeripheralHybridView }) => new BlePeripheralHybridView(mode, this.options),
    );
    this.route(route, () => show((view) => view.changePage()));
  }

  showBleIntegratedModeTest() {
    this.#purchaseTest((view) => view.changePage());
  }
}

/** Tests of the way to a retailer's terminal. */
export const initialize = (options: StartOptions) => {
  const router = new BlePeripheralTestRouter(options);
  for (const [route, mode] of Object.entries(tests)) router.addTest(route, mode);
};
