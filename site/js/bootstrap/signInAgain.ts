import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { type PlayerData, session } from 'site/js/utils/session/Session';

/** A player whose token is still good stays signed in over a restart. */
export const signInAgain = () => {
  const token = store.get<{ creationTime?: number; tokenExpiry: number }>('QvappToken');
  if (!token?.creationTime) return;
  if (token.tokenExpiry <= Date.now()) {
    void session.logout();
    return;
  }
  session.loginWithToken(store.get<PlayerData>(`${mobileconfig.appName}-playerData`));
  messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
};
