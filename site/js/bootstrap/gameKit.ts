import { mobileconfig } from 'site/config/MobileConfig';
import { oauth } from 'site/js/libs/oauth-session';
import { messagebus } from 'site/js/utils/messages/MessageBus';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** The new token of the instant games. */
    onAccessTokenChange: string;
  }
}

/** Makes the sign-ins of the instant games, one for each kind of game server that the deployment has. */
export const startGameKit = () => {
  const { allowEInstants, allowRGSEInstants, einstanceHostExact, rgsEinstanceHostExact, siteId } = mobileconfig;
  if (allowEInstants) {
    oauth.session = oauth.initialize?.(einstanceHostExact, siteId, (token) =>
      messagebus.publish('onAccessTokenChange', token),
    );
  }
  if (allowRGSEInstants) oauth.RGSsession = oauth.initialize?.(rgsEinstanceHostExact, siteId);
};
