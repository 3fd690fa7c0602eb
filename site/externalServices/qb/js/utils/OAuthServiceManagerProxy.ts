import { mobileconfig } from 'site/config/MobileConfig';
import { OAuthServiceManager } from 'site/externalServices/qb/js/services/v1/oauth/OAuthServiceManager';

const managers = { platform: new OAuthServiceManager('session'), rgs: new OAuthServiceManager('RGSsession') };
const current = () => (mobileconfig.rgsMode ? managers.rgs : managers.platform);

/** Signs in for the kind of game server in use; each kind keeps its own state. */
export const oauthservicemanager = {
  login: (userName: string, password: string, biometric?: boolean) => current().login(userName, password, biometric),
  loginPlm: (pushId: string, deviceFamily: string) => current().loginPlm(pushId, deviceFamily),
  loginOneTime: () => current().loginOneTime(),
  refreshAuthToken: (refreshToken: string) => current().refreshAuthToken(refreshToken),
  logout: (accessToken: string) => current().logout(accessToken),
  reauthorize: () => current().reauthorize(),
  oAuthLogin: (token: string) => current().oAuthLogin(token),
  /** Both kinds: they keep their tokens in one place. */
  oAuthLogout() {
    for (const manager of Object.values(managers)) manager.oAuthLogout();
  },
  getEinstantsOAuthToken: () => current().getEinstantsOAuthToken(),

  /** Tells whether a player is signed in, however that came about. */
  setAuthenticated(isAuthenticated: boolean) {
    for (const manager of Object.values(managers)) manager.isAuthenticated = isAuthenticated;
  },
};
