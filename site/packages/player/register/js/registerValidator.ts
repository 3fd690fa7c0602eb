/*
 * Builds the settings with which jQuery Validation checks the fields of registration and upgrade,
 * as rules and texts under the same field names. One set serves pages with different fields, and
 * the address rules are used a second time under the prefix 'billing_'. The limits of the birthday
 * depend on one another, so the last day is worked out from the month and year in the form at the
 * moment of the check.
 */
import $ from 'jquery';
import { common } from 'site/nls/i18n';
import { addressMessages, addressRules, phoneMessages, phoneRule } from 'site/packages/player/utils/contactRules';

/**
 * Empty, missing or unreadable input gives 0, because `parseInt` then yields NaN. A leading zero
 * does no harm: '05' gives 5.
 */
const numberIn = (selector: string) => Number.parseInt(String($(selector).val()), 10) || 0;

/** The last day of the month that stands beside it; of a February without its year nobody knows it yet. */
const lastDay = () => {
  const [month, year] = [numberIn('#dobMM'), numberIn('#dobYYYY')];
  // Day 0 of a month is the last day of the one before. As `month` counts from 1 and `Date` counts
  // from 0, this lands on the entered month: 2 and 1990 give 28, 2 and 2000 give 29, 4 without a
  // year gives 30. Outside February the year makes no difference, so 2001 can stand in. A February
  // without a year allows 31 for the time being, and an empty month also comes out as 31.
  return month === 2 && !year ? 31 : new Date(year || 2001, month, 0).getDate();
};

/** The same for the fields whose names begin with that. */
const prefixed = <T>(prefix: string, fields: Record<string, T>) =>
  Object.fromEntries(Object.entries(fields).map(([name, field]) => [prefix + name, field]));

/** For all pages of registration and upgrade: each has some of the fields. The sign-in takes no longer password. */
export const registerValidator = (): ValidationSettings => {
  // At least one character out of letters, digits, underscore, hyphen and dot. The backslashes are
  // doubled because this is a string and not a regular expression literal.
  const word = '^[A-Za-z0-9_\\-\\.]+$';
  // What month, day and year have in common; the ranges are added at the fields.
  const part = { required: true, trimSpaces: true, number: true };
  // The three date fields share their texts. The answer to `verifyAge` is not among them, so that
  // rule shows its own default message.
  const date = {
    required: common.registrationDobReq,
    max: common.registrationDateInvalid,
    min: common.registrationDateInvalid,
  };
  // The group makes the three date fields share one error label instead of showing up to three.
  // `max: lastDay` hands over the function itself, which the plugin calls at each check; calling
  // it here would fix the limit before anything is typed. A field can hold a rule name just once,
  // which is why the password is compared with three other fields through `notEqualTo1` to
  // `notEqualTo3`. `prefixed` changes the field names and leaves the rules under them as they are.
  return {
    groups: { DateofBirth: 'dobMM dobDD dobYYYY' },
    rules: {
      firstName: { required: true, trimSpaces: true, maxlength: 40, regex: common.nameRegex },
      lastName: { required: true, trimSpaces: true, minlength: 2, maxlength: 40, regex: common.lastNameRegex },
      nickname: { trimSpaces: true, regex: word, rangelength: [1, 20] },
      referToken: { trimSpaces: true, regex: word, rangelength: [1, 20] },
      ssn: { requiredSsn: true, trimSpaces: true, digits: true, maxlength: 4, minlength: 4 },
      gender: { required: true },
      dobMM: { ...part, rangelength: [1, 2], max: 12, min: 1, verifyAge: true },
      dobDD: { ...part, rangelength: [1, 2], max: lastDay, min: 1, verifyAge: true },
      dobYYYY: { ...part, min: 1900, verifyAge: true },
      email: { required: true, trimSpaces: true, email: true, rangelength: [3, 200] },
      confirm_email: { required: true, trimSpaces: true, equalToIgnoreCaseTrim: '#email' },
      pnumber: phoneRule,
      ...addressRules(),
      city: { required: true, trimSpaces: true, maxlength: 40, regex: common.cityRegex },
      ...prefixed('billing_', addressRules()),
      username: { required: true, trimSpaces: true, rangelength: [6, 40], regex: common.usernameRegex },
      password: {
        regex: common.passwordRegex,
        passwordValid: true,
        passwordRequired: true,
        maxlength: 20,
        notEqualTo1: '#firstName',
        notEqualTo2: '#lastName',
        notEqualTo3: '#email',
        trimSpaces: true,
      },
      confirm_password: { passwordRequired: true, trimSpaces: true, equalTo: '#password' },
      securityPrompt1: { required: true },
      securityWord1: { required: true, trimSpaces: true, maxlength: 255 },
      tandcs: { required: true },
    },
    messages: {
      firstName: {
        required: common.registrationFirstNameReq,
        maxlength: common.registrationFirstNameLength,
        regex: common.registrationFirstNameRegex,
      },
      lastName: {
        minlength: common.registrationLastNameMinLength,
        maxlength: common.registrationLastNameLength,
        regex: common.registrationLastNameReqex,
      },
      nickname: { regex: common.registrationNicknameRegex },
      ssn: {
        requiredSsn: common.registrationSSNLength,
        maxlength: common.registrationSSNLength,
        minlength: common.registrationSSNminLength,
      },
      gender: { required: common.registrationGenderReq },
      dobMM: date,
      dobDD: date,
      dobYYYY: date,
      email: {
        required: common.registrationEmailReq,
        email: common.registrationEmailValid,
        rangelength: common.registrationEmailLength,
      },
      confirm_email: {
        required: common.registrationEmailConfirmReq,
        equalToIgnoreCaseTrim: common.registrationEmailConfirmEqual,
      },
      pnumber: phoneMessages(),
      ...addressMessages(),
      ...prefixed('billing_', addressMessages()),
      username: {
        required: common.registrationUserReq,
        rangelength: common.registrationUserLength,
        regex: common.registrationUserRegex,
      },
      password: {
        regex: common.registrationPasswordRegex,
        passwordRequired: common.registrationPasswordReq,
        maxlength: common.registrationPassLength,
        notEqualTo1: common.registrationPasswordNotEqual1,
        notEqualTo2: common.registrationPasswordNotEqual2,
        notEqualTo3: common.registrationPasswordNotEqual3,
      },
      confirm_password: {
        passwordRequired: common.registrationConfirmPasswordReq,
        equalTo: common.registrationConfirmPasswordEqual,
      },
      securityPrompt1: { required: common.registrationQuestionReq },
      securityWord1: { required: common.registrationAnwserReq, maxlength: common.registrationAnwserLen },
      tandcs: { required: common.registrationTermsReq },
    },
  };
};
