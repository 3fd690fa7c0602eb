import { tellOfUnanswered } from 'site/game/common/utils/buying/tellOfUnanswered';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { type PlayerData, session } from 'site/js/utils/session/Session';

/** A player whose token is still good stays signed in over a restart. Who has been away longer hears so. */
export const signInAgain = () => {
  const token = store.get<{ creationTime?: number; tokenExpiry: number }>(keptPlayer.token);
  if (!token?.creationTime) return;
  if (token.tokenExpiry <= Date.now()) {
    session.endExpired();
    // On a page that asks for a sign-in that popup comes first.
    if (!store.get<boolean>(keptPlayer.guest))
      messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'sessionExpiration' });
    return;
  }
  session.loginWithToken(store.get<PlayerData>(keptPlayer.data));
  tellOfUnanswered();
  messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
};
