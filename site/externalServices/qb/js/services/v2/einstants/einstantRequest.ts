import { mobileconfig } from 'site/config/MobileConfig';
import { oauthservicemanager } from 'site/externalServices/qb/js/utils/OAuthServiceManagerProxy';

/** Instant games are served by a system of their own. */
export const einstantUrl = (path: string) =>
  `${mobileconfig.rgsMode ? mobileconfig.rgsEinstanceHost : mobileconfig.einstanceHost}v2/einstant-games/${path}`;

/** Its requests carry the token of the game kit's sign-in, not the player's. `gameSystem` names the maker's own system. */
export const einstantHeaders = async (gameSystem?: string) => {
  const { token } = await oauthservicemanager.getEinstantsOAuthToken();
  return {
    Authorization: `OAuth ${token}`,
    'x-site-id': mobileconfig.siteId,
    'x-display-type': mobileconfig['x-display-type'],
    ...(gameSystem !== undefined && { 'x-game-system': gameSystem }),
  };
};
