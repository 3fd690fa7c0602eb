import type { ExternalServices } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { localReply, serviceError } from 'site/externalServices/qb/js/utils/request';
import { BaseCollection } from 'site/js/models/BaseCollection';
import type { BaseModel } from 'site/js/models/BaseModel';
import type { ErrorKey } from 'site/nls/messages';
import { defaultPlayer, deviceplayers, lowBalancePlayer, mockstate, sameName } from './DemoPlayers';
import { type RegistrationForm, registeredPlayer } from './registration';

interface ForgottenCredentials {
  forgottenCredentialType: string;
  emailAddress: string;
  securityAnswer: { answer: string };
  firstName?: string;
  lastName?: string;
}

const mockAjaxCallDelay = 250;
const delay = () => new Promise((resolve) => setTimeout(resolve, mockAjaxCallDelay));

const refusal = (errorKey: ErrorKey, code: string, fieldErrors: { code: string; fieldPath: string }[] = []) =>
  serviceError(errorKey, { request: { status: 400, responseText: JSON.stringify({ code, fieldErrors }) } });

const notUnique = (fieldPath: string) =>
  refusal('ERROR.KTS.Player.Registration.RegisterPlayer', 'INPUT_VALIDATION_FAILED', [
    { code: 'UNIQUENESS', fieldPath },
  ]);

const findByEmail = (email?: string, userName?: string) =>
  deviceplayers
    .all()
    .find(
      ({ personalInfo, profile }) =>
        sameName(personalInfo.emails.PERSONAL.address, email) &&
        (userName === undefined || sameName(profile.userName, userName)),
    );

/** A demo player brings the device back to how a demonstration starts. */
const seedDevice = (userName: string) => {
  if (sameName(userName, 'Demo')) deviceplayers.save([defaultPlayer(), lowBalancePlayer()]);
  if (sameName(userName, 'LowBalanceUser')) deviceplayers.save([lowBalancePlayer()]);
};

/** What the built-in platform answers without a request, from the players known on this device. */
export const MockExternalServiceManager = (real: Readonly<ExternalServices>) => ({
  login(userName: string, password: string, biometric?: boolean) {
    seedDevice(userName);
    return real.login(userName, password, biometric);
  },

  logout(token: string) {
    mockstate().regUser = null;
    return real.logout(token);
  },

  async registerPlayer(model: BaseModel<RegistrationForm>) {
    const player = registeredPlayer(model.attributes);
    await delay();
    const players = deviceplayers.all();
    const { username, email } = model.attributes;
    if (players.some(({ profile }) => profile.userName === username)) throw notUnique('personalInfo.profile.userName');
    if (players.some(({ personalInfo }) => personalInfo.emails.PERSONAL.address === email)) {
      throw notUnique('personalInfo.emails[PERSONAL].address');
    }
    deviceplayers.save([...players, player]);
    return localReply(model);
  },

  /** `name` is an e-mail address for the type "email", else a user name and an e-mail address joined by "::". */
  async getSecurityQuestions(name: string, type?: string) {
    await delay();
    const [userName, email] = name.split('::');
    const player = type === 'email' ? findByEmail(name) : findByEmail(email, userName);
    if (!player) throw refusal('ERROR.KTS.Player.Security.GetSecurityQuestions', 'SYSTEM_ERROR');
    const questions = [{ id: '3', question: player.personalInfo.passwordHints?.[0]?.securityQuestion?.question }];
    return localReply(new BaseCollection(questions), questions);
  },

  async forgotPasswordMail(model: BaseModel<ForgottenCredentials>) {
    await delay();
    const { forgottenCredentialType, emailAddress, securityAnswer, firstName, lastName } = model.attributes;
    const person = findByEmail(emailAddress)?.personalInfo;
    const answerKept = person?.passwordHints?.[0]?.securityAnswer?.answer;
    const isKnown =
      answerKept !== undefined &&
      answerKept === securityAnswer.answer &&
      (forgottenCredentialType === 'PASSWORD' || (person?.firstName === firstName && person?.lastName === lastName));
    if (!isKnown) throw refusal('ERROR.KTS.Player.Security.ForgottenPassword', 'SYSTEM_ERROR');
    return localReply(model, 'Success');
  },

  /** The game kit has no server to sign in to. */
  async oAuthLogin() {},

  async getEinstantsOAuthToken() {
    await delay();
    return { token: 'offline-1', lastLoginAnonymous: false, isEinstantsOAuthLogged: true as const };
  },
});
