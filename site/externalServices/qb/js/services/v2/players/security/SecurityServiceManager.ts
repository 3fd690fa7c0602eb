import { SecurityInfoCollection } from 'site/externalServices/qb/js/models/SecurityInfoCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { read } from 'site/externalServices/qb/js/utils/request';

const get = 'ERROR.KTS.Player.Security.GetSecurityQuestions';

export const SecurityServiceManager = {
  /** `name` is an e-mail address for the type "email", else a user name, or one and an e-mail address joined by "::". */
  getSecurityQuestions(name: string, type = 'email') {
    const questions = new SecurityInfoCollection();
    const url = ExternalServiceUrlBuilder.buildUrl(questions.url(), { name: encodeURIComponent(name), type });
    return read(questions, type === 'usernameAndEmail' ? `${get}.ForgotPassword` : get, { url });
  },
};
