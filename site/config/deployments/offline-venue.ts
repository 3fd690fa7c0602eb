import type { Deployment } from './Deployment';
import { deployment as selling } from './offline-wagering';

/** As offline-wagering, but the app stands in a shop: a simulated terminal there sells, and guests play with vouchers. */
export const deployment: Deployment = {
  ...selling,
  settings: {
    ...selling.settings,
    venuo: true,
    wagerPurchaseProtocol: 'BLE',
    debugMode: true,
    enableBleTestpage: true,
  },
};
