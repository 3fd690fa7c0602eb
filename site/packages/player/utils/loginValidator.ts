/*
 * Builds the rules and messages that the sign-in popup spreads into its form. The bounds for the
 * user name come from the deployment, those for the password are fixed.
 */
import { deployment } from 'deployment';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';

/** What the sign-in asks of its two fields. */
export const loginValidator = (): ValidationSettings => {
  // Each bound falls back by itself: { min: 4 } gives 4 and 200.
  const { min = 6, max = 200 } = deployment.userNameLength ?? {};
  // One text names both bounds, so it serves a name that is too short and one that is too long.
  const userLength = commonutils.formatMessage(common.loginUserLength, min, max);
  return {
    rules: {
      username: { required: true, trimSpaces: true, minlength: min, maxlength: max, regex: common.usernameRegex },
      password: { required: true, trimSpaces: true, minlength: 8, maxlength: 20 },
    },
    messages: {
      username: {
        required: common.registrationUserReq,
        minlength: userLength,
        maxlength: userLength,
        regex: common.registrationUserRegex,
      },
      password: {
        required: common.registrationPasswordReq,
        minlength: common.registrationPassLength,
        maxlength: common.registrationPassLength,
      },
    },
  };
};
