/*
 * Gives the sentences that players read when a location check, a mobile number, an invitation, a
 * consent, a data request, a push subscription or the closing of an account fails. It is a flat
 * table without logic: `messages` spreads it in beside the tables of the other areas, and its keys
 * thereby become part of `ErrorKey`. Wording that several errors have in common comes from the
 * shared texts, which also bring in the support phone number.
 */
import { generalError, outsideState, support } from './shared';

/**
 * A key is the name of an operation, and a reply code may follow it. `SendRequest` alone holds the
 * text for a failure without a code, while `SendRequest.DATA_EXPORT_TASK_ALREADY_EXECUTED` holds a
 * narrower one, so keep the short key when adding a code. The template texts are put together
 * once, on import. `messages` spreads this table last, so a key that also stands in an earlier
 * table would silently replace the text there.
 */
export const playerServicesErrors = {
  'ERROR.KTS.Player.AUTH_CHECK.GEO_COMPLIANCE_DENIED': outsideState,
  'ERROR.KTS.Player.AUTH_CHECK.GEO_COMPLIANCE_REQUIRES_DEVICE_AUTH': outsideState,
  'ERROR.KTS.Player.AUTH_CHECK.GEO_COMPLIANCE_DEVICE_AUTH_FAILED': outsideState,
  'ERROR.KTS.Player.AUTH_CHECK.GEO_COMPLIANCE_OPT_IN_REQUIRED': 'You are using data plan please opt-in.',
  'ERROR.KTS.PlayerLocation.registerDevice': generalError,
  'ERROR.KTS.GeoCompliance.Player.MobilePhone.SetMobileInfo': 'Error occurred while setting mobile phone info.',
  'ERROR.KTS.GeoCompliance.Player.MobilePhone.SetMobileInfo.GMS_MOBILE_NUMBER_NOT_UNIQUE':
    'This mobile number is already used.',
  'ERROR.KTS.GeoCompliance.Player.MobilePhone.GetMobileInfo': 'Error occurred while obtaining mobile info data',
  'ERROR.KTS.GeoCompliance.Player.SubmitOptinData': 'Error occurred when submitting opt-in data',
  'ERROR.KTS.GeoCompliance.Player.SubmitOptinData.GMS_MOBILE_NUMBER_NOT_UNIQUE': 'This mobile number is already used.',
  'ERROR.KTS.GeoCompliance.MobileCarriers.GetMobileCarriers': 'Error occurred while obtaining mobile carrier data.',
  'ERROR.KTS.INVITE': generalError,
  'ERROR.KTS.INVITE.DUPLICATED_INVITATION': 'DUPLICATED INVITATION',
  'ERROR.KTS.INVITE.FRIEND_ALREADY_REGISTERED': 'Player already has an account.',
  'ERROR.KTS.Players.Consents.GetConsents': `We cannot fetch consents. ${support}`,
  'ERROR.KTS.Players.Consents.UpdateConsents': `We cannot update consents. ${support}`,
  'ERROR.KTS.Players.Consents.GetConsent': `We cannot get the consent details. ${support}`,
  'ERROR.KTS.Players.Consents.UpdateConsent': `We cannot update the consent. ${support}`,
  'ERROR.KTS.Players.RequestData.GetRequests': `We cannot get a list of your requests. ${support}`,
  'ERROR.KTS.Players.RequestData.SendRequest': `We cannot send your request. ${support}`,
  'ERROR.KTS.Players.RequestData.SendRequest.DATA_EXPORT_PLAYER_TASK_IN_EXECUTION':
    'You have a request in progress. The system does not allow multiple requests.',
  'ERROR.KTS.Players.RequestData.SendRequest.DATA_EXPORT_TASK_ALREADY_EXECUTED':
    'You have a request in progress. The system does not allow multiple requests.',
  'ERROR.KTS.Players.PlmPush.GET': `We cannot fetch subscription data. ${support}`,
  'ERROR.KTS.Players.PlmPush.UPDATE': `We cannot update subscription data. ${support}`,
  'ERROR.KTS.Players.PlmPush.REGISTER': `We cannot subscribe this device for push notifications. ${support}`,
  'ERROR.KTS.Players.PlmPush.DELETE': `We cannot unsubscribe this device for push notifications. ${support}`,
  'ERROR.KTS.Players.Account.CloseAccount': `We cannot close your account. ${support}`,
};
