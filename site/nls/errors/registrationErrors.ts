/*
 * Gives the sentences that players read when creating an account fails, from a missing field to an
 * email address, card or SSN that is already registered. It is a flat table that `messages`
 * spreads in with the tables of the other areas, so every key here becomes part of `ErrorKey`.
 * Most of the texts are fixed; a few take the support phone number or the closing support sentence
 * from the shared texts when the module loads.
 */
import { phone, support } from './shared';

/**
 * Keys for a rejected field go on after `INPUT_VALIDATION_FAILED` with the kind of failure and
 * then the path of the field. For `personalInfo.addresses.CONTACT.postalCode`, `INVALID_NULL`
 * gives "Zip Code is required" and `INVALID_VALUE` gives "Zip Code is invalid", so a new field
 * needs an entry under both. Dots and brackets, as in `passwordHints[0]`, are plain characters of
 * one string and not nesting, and changing one makes a different key. A parent path such as
 * `personalInfo` has an entry of its own, whose text names several fields at once.
 */
export const registrationErrors = {
  'ERROR.KTS.Player.Registration.RegisterPlayer': `Player Registration Failed, please try again. ${support}`,
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.nonpublicPersonalInfo':
    'Date Of Birth is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.nonpublicPersonalInfo.dateOfBirth':
    'Date Of Birth is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo':
    'First Name, Last Name, Gender are required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.firstName':
    'First Name is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.lastName':
    'Last Name is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.gender':
    'Gender is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.addresses.CONTACT.address1':
    'Address is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.addresses.CONTACT.postalCode':
    'Zip Code is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.addresses.CONTACT.city':
    'City is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.addresses.CONTACT.region':
    'State is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.addresses.CONTACT.isoCountryCode':
    'Country Code is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.phones.LANDLINE.number':
    'Phone Number is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.emails.PERSONAL.address':
    'Email Address is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.passwordHints[0].securityQuestion.question':
    'Security Question is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.personalInfo.passwordHints[0].securityAnswer.answer':
    'Security Answer is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.password': 'Password is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.profile': 'Username is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.profile.username':
    'Username is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.profile.acceptsEmail':
    'Marketing is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.profile.acceptsSms':
    'Marketing is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.profile.acceptsPromotionalEmail':
    'Marketing is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_NULL.profile.acceptsPromotionalSms':
    'Marketing is required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.nonpublicPersonalInfo':
    'Date Of Birth is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.nonpublicPersonalInfo.dateOfBirth':
    'Date Of Birth is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo':
    'First Name, Last Name, Gender are required',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.firstName':
    'First Name is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.lastName':
    'Last Name is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.gender':
    'Gender is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.addresses.CONTACT.address1':
    'Address field should accept characters only',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.addresses.CONTACT.postalCode':
    'Zip Code is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.addresses.CONTACT.city':
    'City field should accept characters only',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.addresses.CONTACT.region':
    'State is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.addresses.CONTACT.isoCountryCode':
    'Country Code is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.phones.LANDLINE.number':
    'Phone Number is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.emails.PERSONAL.address':
    'Email Address is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.passwordHints[0].securityQuestion.question':
    'Security Question is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.personalInfo.passwordHints[0].securityAnswer.answer':
    'Security Answer is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.password': 'Password is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.profile': 'Username is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.profile.username':
    'Username is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.profile.acceptsEmail':
    'Marketing is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.profile.acceptsSms':
    'Marketing is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.profile.acceptsPromotionalEmail':
    'Marketing is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.INVALID_VALUE.profile.acceptsPromotionalSms':
    'Marketing is invalid',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.NEW_PASSWORD_CONTAINS_PLAYER_PROPERTY.password':
    "Player's password contains player property",
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.UNIQUENESS.personalInfo.emails[PERSONAL].address':
    'Email already exists',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INPUT_VALIDATION_FAILED.UNIQUENESS.personalInfo.profile.userName':
    'Username entered has been registered already',
  'ERROR.KTS.Player.Registration.RegisterPlayer.WITHCARD_EMAIL_VERIFICATION':
    'Registration with card unsuccessful, email verification failed.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.WITHCARD_EMAIL_ALREADY_REGISTERED':
    'Registration with card unsuccessful, email already registered.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.WITH_THIS_CARD_ALREADY_REGISTERED':
    'Registration with card unsuccessful, card already registered.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PROFILE': 'Registration unsuccessful, profile error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PLAYERCARD': `Registration playercard unsuccessful.  Please try again or call us at ${phone} for more help.`,
  'ERROR.KTS.Player.Registration.RegisterPlayer.PLAYERCARD.ID': `Registration playercard unsuccessful.  Please try again or call us at ${phone} for more help.`,
  'ERROR.KTS.Player.Registration.RegisterPlayer.PERSONALINFO': 'Registration unsuccessful, personalinfo error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PERSONALINFO.USERNAME':
    'Registration unsuccessful, personalinfo username error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PERSONALINFO.PHONES':
    'Registration unsuccessful, personalinfo phones error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PERSONALINFO.PASSWORDHINTS':
    'Registration unsuccessful, personalinfo password hints error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PERSONALINFO.LASTNAME':
    'Registration unsuccessful, personalinfo lastname error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PERSONALINFO.FIRSTNAME':
    'Registration unsuccessful, personalinfo firstname error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PERSONALINFO.EMAILS':
    'Registration unsuccessful, personalinfo emails error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PERSONALINFO.CITIZENSHIP':
    'Registration unsuccessful, personalinfo citizenship error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PERSONALINFO.ADDRESSES':
    'Registration unsuccessful, personalinfo address error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PERSONALINFO.ACCEPTTERMSANDCONDITIONS':
    'Registration unsuccessful, personalinfo accept terms and conditions error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PASSWORD': 'Registration unsuccessful, password error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.NONPUBLICPERSONALINFO.DATEOFBIRTH':
    'Registration unsuccessful, Date of Birth error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.NONPUBLICPERSONALINF':
    'Registration unsuccessful, Non public info error.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.REGISTRATION_VALIDATION_ERROR':
    'Registration unsuccessful, something went wrong.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.EMAIL_MISSING': 'Registration unsuccessful, email missing.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.EMAIL_ALREADY_REGISTERED':
    'Registration unsuccessful. Email already exists.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.SSN_ALREADY_REGISTERED': 'Registration unsuccessful, SSN exists.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.RESERVED_KEY_ALREADY_REGISTERED_FOR_USER':
    'Registration unsuccessful, SSN already taken.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.PLAYER_IS_BLACKLISTED': 'This SSN is blacklisted',
  'ERROR.KTS.Player.Registration.RegisterPlayer.SMS_ERROR': `Registration unsuccessful. SMS error. Please try again or call us at ${phone} for more help.`,
  'ERROR.KTS.Player.Registration.RegisterPlayer.MISSING_PASSWORD_HINTS':
    'Registration unsuccessful. Missing password hints.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.INCORRECT_DATE_FORMAT':
    'Registration unsuccessful.incorrect date format.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.FAILED_ADDING_USER_IN_SMS':
    'Registration unsuccessful. Error adding user in SMS.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.CREATING_CONTRACT_FAILED':
    'Registration unsuccessful.  error during creating player.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.CONTRACT_RESERVATION_FAILED':
    'Registration unsuccessful.  error during creating player.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.USERNAME_ALREADY_REGISTERED':
    'Registration unsuccessful. Username already exists.',
  'ERROR.KTS.Player.Registration.RegisterPlayer.MOBILE_PHONE_ALREADY_REGISTERED':
    'Registration unsuccessful. Mobile number is already used.',
};
