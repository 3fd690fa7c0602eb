import type { Deployment } from './Deployment';
import { deployment as offline } from './offline';

const { baseUrl } = offline.content;

/** As offline, but the app sells: wagers go into a cart, or are bought at once. */
export const deployment: Deployment = {
  ...offline,
  settings: {
    ...offline.settings,
    allowFeelingLucky: true,
    allowSSN: true,
    allowWagering: true,
    convenience: false,
    wagerPurchaseProtocol: 'HTTP',
  },
  content: {
    ...offline.content,
    endPoints: {
      ...offline.content.endPoints,
      landingPageWidgets: { url: `${baseUrl}/sellingLandingPageWidgets.json` },
      myAdWidgetContent: { url: `${baseUrl}/myAdWidget/sellingAd.json` },
    },
  },
};
