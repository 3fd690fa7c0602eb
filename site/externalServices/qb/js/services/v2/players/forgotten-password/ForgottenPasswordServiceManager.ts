/*
 * Puts the caller's model to the platform; a failure passes through `withoutSecrets` before it
 * reaches the caller.
 */
import type { ForgotPasswordModel } from 'site/externalServices/qb/js/models/ForgotPasswordModel';
import { withoutSecrets, write } from 'site/externalServices/qb/js/utils/request';

export const ForgottenPasswordServiceManager = {
  forgotPasswordMail: (credentials: ForgotPasswordModel) =>
    write(credentials, 'ERROR.KTS.Player.Security.ForgottenPassword', { type: 'PUT' }).catch(withoutSecrets),
};
