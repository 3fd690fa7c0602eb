import type { Deployment } from 'site/config/deployments/Deployment';
import { deployment as selling } from 'site/config/deployments/offline-wagering';

/** Each host is a name of this machine, at the port that serves the page as well. */
const at = (host: string) => `http://${host}.localhost:${location.port}`;

/** The selling app without the platform that is built into it. */
export const deployment: Deployment = {
  ...selling,
  externalServiceManagerMockEnabled: false,
  content: { ...selling.content, einstants: at('content') },
  hosts: {
    serviceHostExact: at('account'),
    serviceHost: `${at('account')}/api/`,
    playersServiceHost: at('players'),
    drawGamesServiceHost: `${at('games')}/api/v2`,
    randomServiceHost: `${at('random')}/api/v1`,
    portalBaseUrl: at('portal'),
    retailerLocatorHost: `${at('retailers')}/api/`,
    revealHostExact: at('scripts'),
    einstanceHostExact: at('instant'),
    einstanceHost: `${at('instant')}/api/`,
    rgsEinstanceHostExact: at('partner'),
    vovServiceHost: at('club'),
  },
};
