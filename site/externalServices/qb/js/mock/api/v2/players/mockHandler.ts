/*
 * Answers the requests about accounts: registering, upgrading, changing a password and recovering
 * one. Players are looked up in `players` or taken from `signedIn`, and passwords are set apart
 * from the player's record, through `setPassword`. Recovery takes three requests in turn: the
 * security question, the mail, and the new password; `forgetful` carries the player from the
 * second to the third. After a registration or an upgrade, `completeInvitations` is run for the
 * player.
 */
import { completeInvitations } from 'site/externalServices/qb/js/mock/api/v1/players/self/mockHandler';
import { choose } from 'site/externalServices/qb/js/mock/api/v2/players/self/consents/mockHandler';
import { type DemoPlayer, players, sameName, signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { isPasswordOf, setPassword } from 'site/externalServices/qb/js/mock/passwords';
import { registeredPlayer, upgrade } from 'site/externalServices/qb/js/mock/registration';
import type { ForgottenCredentials } from 'site/externalServices/qb/js/models/ForgotPasswordModel';
import type { UpgradeRecord } from 'site/externalServices/qb/js/models/UpgradePlayerModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

/**
 * Builds the refusal but leaves throwing to the caller. 'profile.userName' becomes the field path
 * 'personalInfo.profile.userName'.
 */
const taken = (fieldPath: string) =>
  new Refusal('INPUT_VALIDATION_FAILED', 400, [{ code: 'UNIQUENESS', fieldPath: `personalInfo.${fieldPath}` }]);

/** Of nobody: a registration with it is refused. */
const unknownSsn = '9999';

const register = async ({ body }: InterceptedRequest) => {
  // This request is a form, while the handlers below that read a body use `bodyOf`.
  const form = new URLSearchParams(body);
  const name = form.get('Username') ?? '';
  // The name is looked up as an address and as a user name, because an upgrade can give a player a
  // name that differs from the address.
  if (players.findByEmail(name)) throw taken('emails[PERSONAL].address');
  if (!name || players.find(name)) throw taken('profile.userName');
  if (form.get('SSN') === unknownSsn) {
    // A failed identity check is an ordinary answer with the status 'Error', not a refusal.
    // Nothing has been stored at this point.
    return {
      body: { Status: 'Error', Replystatus: 'We could not verify your identity. Please check what you entered.' },
    };
  }
  const player = registeredPlayer(form);
  // The password is set before the player is added, so nobody is listed whose password couldn't be
  // set.
  await setPassword(player, form.get('Password') ?? '');
  completeInvitations(players.put(player));
  const Replystatus = 'Your account is ready. Sign in with your e-mail address and your password.';
  return { body: { Status: 'Success', Replystatus } };
};

const isAvailable = ({ parameters, query }: InterceptedRequest) => {
  const { value } = parameters;
  // Any type other than 'email', or none, asks about the user name.
  const known = query.get('type') === 'email' ? players.findByEmail(value) : players.find(value);
  return { body: { available: !known } };
};

const upgradePlayer = async (request: InterceptedRequest) => {
  const record = bodyOf<UpgradeRecord>(request);
  const player = signedIn();
  const { password, profile } = record;
  // Who brings a password signs in with that and the new name from now on.
  const userName = (password && profile.userName) || player.profile.userName;
  // The name may be free, or the player's own when it doesn't change. The check comes before
  // consents and record are touched, so a refused upgrade changes nothing.
  if (![undefined, player].includes(players.find(userName))) throw taken('profile.userName');
  record.consents?.forEach(choose);
  upgrade(player, record);
  // Set after `upgrade`, so the name worked out above has the last word. A name sent without a
  // password is therefore not taken over.
  player.profile.userName = userName;
  completeInvitations(player);
  if (password) await setPassword(player, password);
  return { body: record };
};

const changePassword = async (request: InterceptedRequest) => {
  const { oldPassword, newPassword } = bodyOf<{ oldPassword: string; newPassword: string }>(request);
  const player = signedIn();
  // With a wrong old password the handler ends here, and the present one stays valid.
  if (!(await isPasswordOf(player, oldPassword))) throw new Refusal('INCORRECT_DATA', 400, []);
  await setPassword(player, newPassword);
  return {};
};

/** Of whom the address, or the name and the address, is known. */
const named = (query: URLSearchParams) => {
  const name = query.get('name') ?? '';
  if (query.get('type') === 'email') return players.findByEmail(name);
  const [userName, email] = name.split('::');
  const player = players.find(userName);
  return !email || sameName(player?.personalInfo.emails.PERSONAL.address, email) ? player : undefined;
};

const securityQuestions = ({ query }: InterceptedRequest) => {
  const player = named(query);
  if (!player) throw new Refusal('PLAYER_NOT_FOUND');
  // A player without a hint gets an entry whose question is undefined.
  return { body: [{ id: '3', question: player.personalInfo.passwordHints?.[0]?.securityQuestion?.question }] };
};

/** Who asked last for the mail; the link in it sets this player's password. */
let forgetful: DemoPlayer | undefined;

const sendMail = (request: InterceptedRequest) => {
  const credentials = bodyOf<ForgottenCredentials>(request);
  const player = players.findByEmail(credentials.emailAddress);
  if (!player) throw new Refusal('PLAYER_NOT_FOUND');
  const { firstName, lastName, passwordHints } = player.personalInfo;
  // Whoever was asked no question sends no answer.
  const { answer } = credentials.securityAnswer;
  // Someone who forgot the password needs just the answer, if one was asked for; any other type
  // also needs first and last name exactly as stored. `answer` is the player's reply here and
  // hides the imported function.
  const isRight =
    (answer === undefined || passwordHints?.[0]?.securityAnswer?.answer === answer) &&
    (credentials.forgottenCredentialType === 'PASSWORD' ||
      (firstName === credentials.firstName && lastName === credentials.lastName));
  if (!isRight) throw new Refusal('INVALID_PLAYER_PASSWORD_HINT');
  // A later request for another player takes the place of this one.
  forgetful = player;
  return { body: {} };
};

const resetPassword = async (request: InterceptedRequest) => {
  const { newPassword } = bodyOf<{ newPassword: string }>(request);
  // Without a mail request before it there is nobody whose password could be set.
  if (!forgetful) throw new Refusal('INCORRECT_DATA');
  await setPassword(forgetful, newPassword);
  // Cleared once the password is set, so each mail is good for one reset; if setting it fails, the
  // player can try again.
  forgetful = undefined;
  return {};
};

/** Accounts: how players get one, change it, and find the way back in. */
export const initialize = () => {
  answer({ verb: 'POST', path: '/player/app/regplayer.do', reply: register });
  answer({ verb: 'GET', path: '/players/available/:value', reply: isAvailable });
  answer({ verb: 'POST', path: '/players/activate-account/:id' });
  answer({ verb: 'PUT', path: '/players/self/upgrade', reply: upgradePlayer });
  // Just confirms; the player's record isn't touched.
  answer({ verb: 'POST', path: '/players/self/close', reply: () => ({ body: {} }) });
  answer({
    verb: 'GET',
    path: '/players/self/integration-token/:purpose',
    reply: () => ({ body: { token: 'QV7-K2M9-XT4' } }),
  });
  answer({ verb: 'PUT', path: '/userresetpassword.do', status: 204, reply: changePassword });
  answer({ verb: 'GET', path: '/players/security', reply: securityQuestions });
  answer({ verb: 'PUT', path: '/userforgotpassword.do', reply: sendMail });
  answer({ verb: 'PUT', path: '/players/reset-password', status: 204, reply: resetPassword });
};
