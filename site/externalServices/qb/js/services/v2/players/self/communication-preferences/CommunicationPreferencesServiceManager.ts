/*
 * Reads and saves the player's communication preferences. Saving goes through `replyTo`, whose
 * last argument turns a failure into the error that the caller sees, with a key chosen by the
 * platform's reason code.
 */
import { CommunicationPreferencesModel } from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { readFilled, replyTo, serviceError } from 'site/externalServices/qb/js/utils/request';

const update = 'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo';

export const CommunicationPreferencesServiceManager = {
  getCommunicationPreferences: () =>
    readFilled(new CommunicationPreferencesModel(), 'ERROR.KTS.Player.PersonalInfo.GetPersonalInfo'),

  saveCommunicationPreferences: (preferences: CommunicationPreferencesModel) =>
    replyTo<CommunicationPreferencesModel>(
      { type: 'PUT' },
      (options) => preferences.save(null, options),
      (failure) => {
        // `?? {}` lets a failure without a request be asked for its code as well.
        const hasNoMobile = ResponseParser.getReasonCode(failure.request ?? {}) === 'MOBILE_PHONE_NOT_DEFINED';
        return serviceError(hasNoMobile ? `${update}.MOBILE_PHONE_NOT_REGISTERED` : update, failure);
      },
    ),
};
