import type { Deployment } from './Deployment';
import { offlineContacts } from './offlineContacts';

const host = 'https://mock';
const content = 'site/packages/cms/mock/en/1.0.0';
const partnerPage = 'site/packages/cms/mock/partner.html';

/** No server, no account: the platform built into the app answers. `npm start` and the tests use it. */
export const deployment: Deployment = {
  contacts: offlineContacts,
  timeZone: 'America/Chicago',
  siteId: '02',
  state: 'KS',
  deviceWithoutProfile: 'none',
  userNameLength: { min: 4 },
  externalServiceManagerMockEnabled: true,
  // All the shops on one screen, and room between them.
  settings: { zoomLevel: 11 },
  hosts: {
    serviceHostExact: host,
    serviceHost: `${host}/api/`,
    playersServiceHost: `${host}/api/v2`,
    drawGamesServiceHost: `${host}/api/v1`,
    randomServiceHost: `${host}/api/v1`,
    portalBaseUrl: host,
    retailerLocatorHost: `${host}/api/`,
    // Scripts are fetched by the page itself: only from a real place.
    revealHostExact: content,
    einstanceHostExact: host,
    einstanceHost: `${host}/api/`,
    rgsEinstanceHostExact: host,
    vovServiceHost: host,
  },
  venue: { accountHost: host, signInEndpoint: 'mock/api/v1/oauth', serviceBase: 'mock' },
  pages: {
    cashierURL: 'site/packages/cms/mock/cashier.html',
    cashierRedirectorBase: partnerPage,
    secondChanceHowItWorkURL: partnerPage,
    logoutURL: partnerPage,
    paymentReturn: partnerPage,
    club: partnerPage,
    documentViewer: partnerPage,
    gameDetails: `${partnerPage}?game=`,
    directions: partnerPage,
  },
  map: {
    // One drawn tile that repeats.
    tiles: `${content}/map/ground.svg`,
    attribution: { text: 'No real streets', url: partnerPage },
    centre: { latitude: 39.84, longitude: -95.73 },
  },
  clubToken: { key: 'offline-offline-offline-offline-', vector: 'offline-offline-' },
  ticketInquiries: { apiKey: 'offline-ticket', signingKey: 'offlineofflineofflineofflineoffl' },
  content: {
    baseUrl: content,
    portalBaseUrl: content,
    endPoints: { groupPlayAvatar: { url: `${content}/content/dam/groupplay/avatars.json` } },
  },
  accounts: {
    clientId: 'DirerovodadOverarAvu',
    clientIdV4: 'VovirirozivOvuzuzEdivoraVid',
    registrationKey: '0f1e2d3c4b5a69788796a5b4c3d2e1f0',
    voucherLoginPassword: 'TicketKeyPhrase7',
    cashierSystemId: '1',
    webAnalytics: '',
    nativeAnalytics: '',
    applePayMerchant: '',
  },
};
