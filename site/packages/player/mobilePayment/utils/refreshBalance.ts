import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';

/** The header shows what the player has now. */
export const refreshBalance = async () => {
  if (!session.isAuthenticated()) return;
  await session.loadPlayerAccount();
  messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
};
