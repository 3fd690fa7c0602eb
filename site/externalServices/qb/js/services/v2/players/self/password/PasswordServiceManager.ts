/*
 * Sets a new password, on the strength of either the old one or a one-time token. Both ways send a
 * new model by PUT and pass a failure through `withoutSecrets` before the caller sees it.
 */
import { ChangePasswordModel } from 'site/externalServices/qb/js/models/ChangePasswordModel';
import { ResetPasswordModel } from 'site/externalServices/qb/js/models/ResetPasswordModel';
import { withoutSecrets, write } from 'site/externalServices/qb/js/utils/request';

const update = 'ERROR.KTS.Player.Password.UpdatePassword';

export const PasswordServiceManager = {
  changePassword: (oldPassword: string, newPassword: string) =>
    write(new ChangePasswordModel({ oldPassword, newPassword }), update, { type: 'PUT' }).catch(withoutSecrets),

  resetPassword: (newPassword: string, oneTimeToken: string) =>
    write(new ResetPasswordModel({ oneTimeToken, newPassword }), update, { type: 'PUT' }).catch(withoutSecrets),
};
