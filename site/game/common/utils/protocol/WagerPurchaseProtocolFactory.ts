import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerPurchaseProtocol } from './WagerPurchaseProtocol';

/** The way by which the app buys. Its code is loaded for the first purchase. */
export const wagerpurchaseprotocol = async (): Promise<WagerPurchaseProtocol> => {
  switch (mobileconfig.venuo ? mobileconfig.wagerPurchaseProtocol : 'HTTP') {
    case 'HTTP':
      return (await import('./HttpWagerPurchaseProtocol')).HttpWagerPurchaseProtocol;
    case 'MOCK_BLE':
      return (await import('./MockBleWagerPurchaseProtocol')).MockBleWagerPurchaseProtocol;
    default:
      return (await import('./BleWagerPurchaseProtocol')).BleWagerPurchaseProtocol;
  }
};
