import { mobileconfig } from 'site/config/MobileConfig';
import { refusalOf } from 'site/game/common/utils/buying/Outcome';
import { HttpWagerPurchaseProtocol } from './HttpWagerPurchaseProtocol';
import type { WagerPurchaseProtocol } from './WagerPurchaseProtocol';

const missing = () => new Error(`The app cannot buy by "${mobileconfig.wagerPurchaseProtocol}".`);

const MissingProtocol: WagerPurchaseProtocol = {
  initialize: () => Promise.reject(missing()),
  hasPermission: () => Promise.reject(missing()),
  doWagerPurchase: () => Promise.resolve(refusalOf(missing())),
};

/** The way by which a venue sells. */
export const wagerpurchaseprotocol = () =>
  mobileconfig.wagerPurchaseProtocol === 'HTTP' ? HttpWagerPurchaseProtocol : MissingProtocol;
