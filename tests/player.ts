/*
 * Puts the app's shared session into a signed-in state for one test, and supplies the tokens and
 * canned replies for the requests of a sign-in.
 */
import { type PlayerData, session } from 'site/js/utils/session/Session';
import { onTestFinished } from 'vitest';

/** A player is signed in until the test ends. */
export const signIn = (player: PlayerData = {}) => {
  session.playerData = null;
  session.sessionTimeout = Date.now() + 600_000;
  session.loginWithToken(player);
  // The session object outlives the test, so without this the player would still be signed in for
  // the next test that uses it.
  onTestFinished(() => {
    session.playerData = null;
    session.sessionTimeout = null;
  });
};

/**
 * `lifetime` counts for the access token alone: 60_000 gives it an `expiresIn` of '60', while the
 * refresh token keeps '86400'.
 */
export const tokens = (access = 'access-1', lifetime = 900_000) => [
  { token: `refresh-${access}`, tokenType: 'REFRESH', tokenParams: { expiresIn: '86400', issueTime: `${Date.now()}` } },
  {
    token: access,
    tokenType: 'OAuth',
    tokenParams: { expiresIn: `${lifetime / 1000}`, issueTime: `${Date.now()}` },
  },
];

/** A platform on which "Alex" can sign in. */
export const signInReplies = {
  'POST playerlogin.do': { body: [{ authCode: 'code-1' }] },
  'POST token.do': { body: tokens() },
  'PUT token.do': { body: tokens('access-2') },
  'DELETE token.do': { status: 204 },
  'GET userinfo.do': {
    body: {
      firstName: 'Alex',
      lastName: 'Miller',
      addresses: { MAILING: { type: 'MAILING', postalCode: '60601' } },
    },
  },
  'GET userprofile.do': {
    body: { userName: 'alex.miller', registrationLevel: 2, termsAndConditionsId: 1_700_000_000_000 },
  },
  'GET getqvplayerdashboard.json': {
    body: { PointsBalance: 300, balances: { default: { type: 'wallet', balance: 20_832 } } },
  },
};
