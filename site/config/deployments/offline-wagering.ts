import type { Deployment } from './Deployment';
import { deployment as offline } from './offline';

/** As offline, but the app sells: wagers go into a cart, or are bought at once. */
export const deployment: Deployment = {
  ...offline,
  settings: { allowWagering: true, convenience: false, wagerPurchaseProtocol: 'HTTP' },
};
