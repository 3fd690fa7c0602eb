/*
 * Gives the English sentence for each error code about a player's account: money transfers,
 * limits, payment sources, personal data, profile, cards and top-ups. The codes run from the
 * general to the particular, first the operation and then, for many, a kind of account or a
 * reason. Wording used in several places comes from the shared module, either as the whole
 * sentence, as with generalError, or as the support text put after a request to try again. These
 * sentences are put together once, when the module loads, so the shared texts must be complete by
 * then.
 */
import { cardLimitsReached, emailNotVerified, generalError, support } from './shared';

/**
 * Each key is one whole string. Its dots and brackets, as in passwordHints[0].securityQuestion,
 * belong to the name and are no path into nested objects, so a lookup that splits at the dots
 * finds nothing. The object has no fallback of its own: a code that isn't listed gives undefined,
 * even when a shorter one such as ERROR.KTS.TOPUP is there. Some sentences are repeated under
 * related codes; the one for deleting an account that is not found stands under the general code,
 * BankAccount and CreditDebitAccount, and must be changed in all three to stay the same.
 */
export const accountErrors = {
  'ERROR.KTS.Player.Account.GetAccount': `Error getting player account, please try again. ${support}`,
  'ERROR.KTS.Player.Account.UpdateAccount': `Error updating player account, please try again. ${support}`,
  'ERROR.KTS.Player.Account.TransferMoney.FromGamingAccount': `Error transfering money, please try again. ${support}`,
  'ERROR.KTS.Player.Account.TransferMoney.ToGamingAccount': `Error transfering money, please try again. ${support}`,
  'ERROR.KTS.Player.Account.TransferMoney.CashOut': `Error transfering money, please try again. ${support}`,
  'ERROR.KTS.Player.Limits.GetWagerLimits': `Error getting player limits, please try again. ${support}`,
  'ERROR.KTS.Player.Limits.UpdateWagerLimits': `Error updating player limits, please try again. ${support}`,
  'ERROR.KTS.Player.Limits.UpdateWagerLimits.FINANCIAL_LIMIT_EXCEEDED':
    'Tried to create a financial limit greater than system global financial limit',
  'ERROR.KTS.Player.Limits.UpdateWagerLimits.INPUT_VALIDATION_FAILED': 'Invalid limits value',
  'ERROR.KTS.Player.Limits.UpdateWagerLimits.WEEKLY_LIMIT_TOO_LOW': 'Weekly limit lower than daily',
  'ERROR.KTS.Player.Limits.UpdateWagerLimits.WEEKLY_LIMIT_TOO_HIGH': 'Weekly limit lower than daily',
  'ERROR.KTS.Player.Limits.UpdateSessionLimits': 'Unable to save the session limits. Please try again later.',
  'ERROR.KTS.Player.Limits.GetRemainingSessionLimits': 'Unable to retrieve remaining session limits.',
  'ERROR.KTS.Player.PaymentSources.GetPaymentSources': `Unable to get payments, please try again. ${support}`,
  'ERROR.KTS.Player.PaymentSources.GetPaymentSources.BankAccount': `Error getting Bank Accounts, please try again. ${support}`,
  'ERROR.KTS.Player.PaymentSources.GetPaymentSources.CreditDebitAccount': 'Error getting Payment Cards',
  'ERROR.KTS.Player.PaymentSources.DeletePaymentSources': `Unable to delete account, please try again. ${support}`,
  'ERROR.KTS.Player.PaymentSources.DeletePaymentSources.BankAccount': `Unable to delete account, please try again. ${support}`,
  'ERROR.KTS.Player.PaymentSources.DeletePaymentSources.CreditDebitAccount': 'Unable to delete account',
  'ERROR.KTS.Player.PaymentSources.DeletePaymentSources.ACCOUNT_NOT_FOUND':
    'Tried to delete an non-existing account, or an account that does not belong to the player',
  'ERROR.KTS.Player.PaymentSources.DeletePaymentSources.BankAccount.ACCOUNT_NOT_FOUND':
    'Tried to delete an non-existing account, or an account that does not belong to the player',
  'ERROR.KTS.Player.PaymentSources.DeletePaymentSources.CreditDebitAccount.ACCOUNT_NOT_FOUND':
    'Tried to delete an non-existing account, or an account that does not belong to the player',
  'ERROR.KTS.Player.PaymentSources.AddBankAccount': `Error adding bank account, please try again. ${support}`,
  'ERROR.KTS.Player.PaymentSources.AddPaymentCard': `Error adding payment card, please try again. ${support}`,
  'ERROR.KTS.Player.PaymentSources.AddPaymentCard.DEPOSIT_LIMITS_EXCEEDED': cardLimitsReached,
  'ERROR.KTS.Player.PaymentSources.AddPaymentCard.TOKEN_NOT_AUTHORIZED': emailNotVerified,
  'ERROR.KTS.Player.PaymentSources.AddPaymentCard.TRANSFER_FAILED':
    "We're having problems processing your payment. Check your account to make sure you have enough available funds.",
  'ERROR.KTS.Player.PaymentSources.SetPreferredAccount': 'Error setting preferred account',
  'ERROR.KTS.Player.PaymentSources.SetPreferredAccount.CreditDebitAccount': 'Error setting preferred account',
  'ERROR.KTS.Player.PaymentSources.SetPreferredAccount.ACCOUNT_NOT_FOUND':
    'Tried to set an non-existing account, or an account that does not belong to the player.',
  'ERROR.KTS.Player.PaymentSources.SetPreferredAccount.CreditDebitAccount.ACCOUNT_NOT_FOUND':
    'Tried to set an non-existing account, or an account that does not belong to the player.',
  'ERROR.KTS.Player.PaymentSources.VerifyBankAccount': generalError,
  'ERROR.KTS.Player.PaymentSources.VerifyBankAccount.BAD_AMOUNTS': 'Verification amounts do not match.',
  'ERROR.KTS.Player.PaymentSources.VerifyBankAccount.INVALID_OPERATION':
    'The operation you were trying to perform was invalid. Please try again.',
  'ERROR.KTS.Player.PaymentSources.ACCOUNT_TYPE_LIMIT_EXCEEDED': 'Limit exceeded on accounts added',
  'ERROR.KTS.Player.PersonalInfo.GetPersonalInfo': `Error getting personal info, please try again. ${support}`,
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo': `Update Failed. Please try again. ${support}`,
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.INVALID_VALUE.phones[LANDLINE].number':
    'Phone number did not pass general validation',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.INVALID_VALUE.emails[PERSONAL].address':
    'Email did not pass general validation',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.UNIQUENESS.emails[PERSONAL].address':
    'Email already exists',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.NEW_PASSWORD_CONTAINS_PLAYER_PROPERTY.password':
    "Player's password contains player property.",
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.INVALID_NULL.passwordHints[0].securityQuestion':
    'Security Question field cannot be null',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.INVALID_NULL.passwordHints[0].securityQuestion.question':
    'Security Question field cannot be null',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.INVALID_NULL.passwordHints[0].securityAnswer':
    'Security Answer field cannot be null',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.INVALID_NULL.passwordHints[0].securityAnswer.answer':
    'Security Answer field cannot be null',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.INVALID_VALUE.passwordHints':
    'Security Question or Security Answer is invalid',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.INVALID_VALUE.passwordHints[0].securityQuestion.question':
    'Security Question is invalid',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.INPUT_VALIDATION_FAILED.INVALID_VALUE.passwordHints[0].securityAnswer.answer':
    'Security Answer is invalid',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.MOBILE_PHONE_ALREADY_REGISTERED':
    'This mobile number is already used.',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.MOBILE_PHONE_NOT_REGISTERED':
    'Please update your mobile number to proceed further.',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.PUSH_CLIENT_NOT_DEFINED':
    'Please subscribe to push notification first.',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.UPDATE_PERSONALINFO_VALIDATION_FAILED':
    'Update personal info failed.',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.UPDATE_PERSONALINFO_SECURITY_HINTS_VALIDATION_FAILED':
    'Given security question or answer is not valid.',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.UPDATE_PERSONALINFO_IN_SMS_FAILED':
    'Update personal info failed due SMS.',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.UPDATE_PERSONALINFO_BUSINESS_VALIDATION_FAILED_COUNTRY':
    'Update personal info failed. Not allowed country.',
  'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo.UPDATE_PERSONALINFO_BUSINESS_VALIDATION_FAILED_30DAYS':
    "Update Address info failed. You can't change Address before 30 days from registration.",
  'ERROR.KTS.Player.UpdateDataAccuracy': generalError,
  'ERROR.KTS.Player.UpdateDataAccuracy.DATA_ACCURACY_UPDATE_FAILURE': `Update data accuracy failed, please try again. ${support}`,
  'ERROR.KTS.Player.UpdateDataAccuracy.SYSTEM_UNAVAILABLE': `System unavailable, please try again later. ${support}`,
  'ERROR.KTS.Player.Profile.GetProfile': `Error getting player profile, please try again. ${support}`,
  'ERROR.KTS.Player.Profile.UpdateProfile': `Update player profile failed, please try again. ${support}`,
  'ERROR.KTS.Player.Profile.UpdateProfile.UPDATE_PROFILE_FAILED': 'Update profile failed.',
  'ERROR.KTS.Player.Profile.UpdateProfile.UPDATE_PERSONALINFO_VALIDATION_SYSTEM_EXCEPTION': 'Update profile failed.',
  'ERROR.KTS.Player.Profile.UpdateProfile.UPDATE_PERSONALINFO_VALIDATION_FAILED_PASSWORDHINTS':
    'Update personal info failed. Incorrect password hints.',
  'ERROR.KTS.Player.Cards': `Error updating player card, please try again. ${support}`,
  'ERROR.KTS.Player.Cards.CARD_NOT_ACTIVE': 'Error updating player card. Card is not active.',
  'ERROR.KTS.Player.Cards.PLAYER_NOT_FOUND': generalError,
  'ERROR.KTS.Player.Cards.CARD_EQUAL_TO_EXISTING': generalError,
  'ERROR.KTS.Player.Cards.CARD_NON_MATCHING_CARD': generalError,
  'ERROR.KTS.Player.Cards.INVALID_WALLET_STATE': generalError,
  'ERROR.KTS.Player.Cards.SYSTEM': generalError,
  'ERROR.KTS.Player.Cards.PLAYER_IS_SELF_EXCLUDED': 'Player self excluded',
  'ERROR.KTS.Player.KELVRA': generalError,
  'ERROR.KTS.Player.KELVRA.SESSION_TIMED_OUT':
    'You have exeeded your session limits, please log-in once session limits are refreshed',
  'ERROR.KTS.Player.LoyaltyServiceManager.GetPoints': `We cannot get your loyality points. ${support}`,
  'ERROR.KTS.TOPUP': generalError,
  'ERROR.KTS.TOPUP.GENERAL_ERROR': 'Unable to add funds to your account.',
  'ERROR.KTS.TOPUP.DEPOSIT_LIMITS_EXCEEDED': 'You have reached your daily, weekly or monthly deposit limit.',
  'ERROR.KTS.TOPUP.TRANSACTION_NOT_FOUND': 'This card is not valid or could not be processed.',
  'ERROR.KTS.TOPUP.TRANSACTION_ALREADY_PERFORMED': 'This card has already been used.',
  'ERROR.KTS.TOPUP.MISSING_BARCODE': 'This is not a valid card. Please try again.',
  'ERROR.KTS.TOPUP.BARCODE_NOT_FOUND': 'Card not found, please check and try again.',
};
