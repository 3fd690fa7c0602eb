/*
 * Gives the record pages two sources with the same `read` and `write`, so that a page need not
 * know which service call stands behind it. Both return the plain attributes of the model in the
 * answer.
 */
import { type PersonalInfo, PersonalInfoModel } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { type PlayerProfile, PlayerProfileModel } from 'site/externalServices/qb/js/models/PlayerProfileModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { RecordSource } from 'site/packages/player/utils/changeRecord';

/** The platform takes no hint whose answer is missing altogether. */
const withAnswers = (record: PersonalInfo): PersonalInfo => ({
  ...record,
  ...(record.passwordHints && {
    passwordHints: record.passwordHints.map((hint) => ({
      ...hint,
      securityAnswer: hint.securityAnswer ?? { answer: null },
    })),
  }),
});

export const personalInfo: RecordSource<PersonalInfo> = {
  read: async () => (await externalservicemanager.getPlayerPersonalInfo()).model.attributes,
  // Hints without an answer go out with `{ answer: null }`. This happens on a copy, so the
  // caller's record stays as it was.
  write: async (record) =>
    (await externalservicemanager.updatePlayerPersonalInfo(new PersonalInfoModel(withAnswers(record)))).model
      .attributes,
};

/**
 * Has its own call for reading, but saves through the same update call as `personalInfo`, with its
 * own model.
 */
export const playerProfile: RecordSource<PlayerProfile> = {
  read: async () => (await externalservicemanager.getPlayerProfile()).model.attributes,
  write: async (record) =>
    (await externalservicemanager.updatePlayerPersonalInfo(new PlayerProfileModel(record))).model.attributes,
};
