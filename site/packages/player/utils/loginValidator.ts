import { deployment } from 'deployment';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';

/** What the sign-in asks of its two fields. Blanks around a value do not count. */
export const loginValidator = (): ValidationSettings => {
  const trimmed = { normalizer: (value: string) => value.trim() };
  const { min = 6, max = 200 } = deployment.userNameLength ?? {};
  const userLength = commonutils.formatMessage(common.loginUserLength, min, max);
  return {
    // A text that comes or goes while a field is left would move the button away from under the finger.
    onfocusout: false,
    onkeyup(field) {
      if (field.matches('.input-error')) this.element(field);
    },
    rules: {
      username: { ...trimmed, required: true, minlength: min, maxlength: max, regex: common.usernameRegex },
      password: { ...trimmed, required: true, minlength: 8, maxlength: 20 },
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
