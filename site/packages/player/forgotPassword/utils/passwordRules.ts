/*
 * Builds the validation settings for the two forms: the address for the mail, and the new password
 * with its repetition. The keys under rules and messages must equal the names of the input fields.
 */
import { common } from 'site/nls/i18n';

/** Of the address to which the mail goes. */
export const ForgotPasswordValidator = (): ValidationSettings => ({
  rules: { forgotPasswordEmail: { required: true, trimSpaces: true, rangelength: [3, 200], email: true } },
  messages: {
    forgotPasswordEmail: {
      required: common.registrationEmailReq,
      rangelength: common.registrationEmailLength,
      email: common.registrationEmailValid,
    },
  },
});

/** Of a new password, typed twice. The sign-in takes no longer one. */
export const ResetPasswordValidator = (): ValidationSettings => {
  const { passwordRegex, registrationPasswordRegex } = common;
  // These rules serve both fields. A password of 20 characters passes the length rule, one of 21
  // fails it.
  const password = { required: true, trimSpaces: true, regex: passwordRegex, maxlength: 20 };
  const messages = { regex: registrationPasswordRegex, maxlength: common.registrationPassLength };
  // The repetition obeys the same rules and is also compared with the field #password, so that id
  // must not change alone.
  return {
    rules: { password, confirmPassword: { ...password, equalToJIT: '#password' } },
    messages: {
      password: { ...messages, required: common.registrationPasswordReq },
      confirmPassword: {
        ...messages,
        required: common.registrationConfirmPasswordReq,
        equalToJIT: common.registrationConfirmPasswordEqual,
      },
    },
  };
};
