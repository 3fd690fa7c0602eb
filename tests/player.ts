import { type PlayerData, session } from 'site/js/utils/session/Session';
import { onTestFinished } from 'vitest';

/** A player is signed in until the test ends. */
export const signIn = (player: PlayerData = {}) => {
  session.playerData = null;
  session.sessionTimeout = Date.now() + 600_000;
  session.loginWithToken(player);
  onTestFinished(() => {
    session.playerData = null;
    session.sessionTimeout = null;
  });
};
