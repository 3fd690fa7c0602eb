import { mobileconfig } from 'site/config/MobileConfig';

/** What a retailer's terminal reads: the id by which the platform knows the cart, in the form of a playslip's code. */
export const terminalCode = (externalRequestId: string) =>
  `LOT${mobileconfig.siteId}:PS${externalRequestId.replace(/(\d+)\+(.+)/s, 'P$1C$2')}`;
