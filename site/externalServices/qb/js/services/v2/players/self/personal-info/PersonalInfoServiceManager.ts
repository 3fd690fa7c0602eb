/*
 * Reads and saves a player's personal information, in a general form and in one for push
 * notifications, each with its own model. Reads make a new model and fill it; saves work on the
 * model that the caller passes in. The two forms share their error texts, one for reading and one
 * for saving.
 */
import { type PersonalInfo, PersonalInfoModel } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import type { PlayerProfileModel } from 'site/externalServices/qb/js/models/PlayerProfileModel';
import { PushNotifPersonalInfoModel } from 'site/externalServices/qb/js/models/PushNotifPersonalInfoModel';
import type { RequestOptions } from 'site/externalServices/qb/js/utils/Reply';
import { readFilled, write } from 'site/externalServices/qb/js/utils/request';

const get = 'ERROR.KTS.Player.PersonalInfo.GetPersonalInfo';
const update = 'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo';

/** What is saved is the whole record of the model, or `attrs` when given. */
export const PersonalInfoServiceManager = {
  getPlayerPersonalInfo: () => readFilled(new PersonalInfoModel(), get),

  /** Goes to the model's own address, so it saves a profile too. */
  savePlayerPersonalInfo: <M extends PersonalInfoModel | PlayerProfileModel>(
    model: M,
    attrs?: object,
    options?: RequestOptions,
  ) => write(model, update, { type: 'PUT', attrs, ...options }),

  // As `savePlayerPersonalInfo`, but without options, so a caller cannot replace the PUT.
  updatePlayerPersonalInfo: <M extends PersonalInfoModel | PlayerProfileModel>(model: M, attrs?: object) =>
    write(model, update, { type: 'PUT', attrs }),

  getPushNotifPlayerPersonalInfo: () => readFilled(new PushNotifPersonalInfoModel(), get),

  // No method is named here, unlike in `updatePushNotifPlayerPersonalInfo`: it is left to
  // `options` or to `write`. As `options` come last, they also win over `attrs`.
  savePushNotifPlayerPersonalInfo: (
    model: PushNotifPersonalInfoModel,
    attrs?: PersonalInfo,
    options?: RequestOptions,
  ) => write(model, update, { attrs, ...options }),

  updatePushNotifPlayerPersonalInfo: (model: PushNotifPersonalInfoModel, attrs?: PersonalInfo) =>
    write(model, update, { type: 'PUT', attrs }),
};
