/*
 * Reads the consents and the player's answers, joins them and writes changed answers back.
 * `getPlayerFullConsents` hangs each answer on its consent as `playerConsent`. Accepting or
 * withdrawing a single consent goes through `updateConsent`, which adds language and time, while
 * withdrawing all sends the whole list in one request. Callers get the model or collection itself,
 * not the reply around it.
 */
import { ClosePlayerAccountModel } from 'site/externalServices/qb/js/models/ClosePlayerAccountModel';
import { ConsentModel, consentLanguage } from 'site/externalServices/qb/js/models/ConsentModel';
import { ConsentsCollection } from 'site/externalServices/qb/js/models/ConsentsCollection';
import { DataExportRequestsCollection } from 'site/externalServices/qb/js/models/DataExportRequestsCollection';
import { type PlayerConsent, PlayerConsentModel } from 'site/externalServices/qb/js/models/PlayerConsentModel';
import { PlayerConsentsCollection } from 'site/externalServices/qb/js/models/PlayerConsentsCollection';
import { read, write } from 'site/externalServices/qb/js/utils/request';

const family = 'ERROR.KTS.Players.Consents';

/** The answer to a consent that the player has never been asked for. */
const unanswered = (consent: ConsentModel): PlayerConsent => ({
  id: consent.get('id'),
  enabled: false,
  language: consent.get('descriptions')[0]?.language,
  version: consent.get('descriptions')[0]?.version ?? '',
  nextVersion: '',
  new: '',
  updateDate: Date.now(),
});

/** What the lottery may do with personal data, and the player's ways to get a copy of it and to leave. */
export const ConsentsServiceManager = {
  async getConsents() {
    const language = { language: consentLanguage };
    return (await read(new ConsentsCollection(), `${family}.GetConsents`, { data: language })).model;
  },

  async getPlayerConsents() {
    return (await read(new PlayerConsentsCollection(), `${family}.GetConsents`)).model;
  },

  /** All that is offered to the player, with the answers. Light players are only asked for what they have a record of. */
  async getPlayerFullConsents(isLightPlayer: boolean) {
    // Neither request needs the other, so both run at once; if one fails, the whole call rejects.
    const [consents, answers] = await Promise.all([
      ConsentsServiceManager.getConsents(),
      ConsentsServiceManager.getPlayerConsents(),
    ]);
    // `enabled` is the consent's own switch here, not the player's answer, so a disabled consent
    // drops out even if it was answered.
    const offered = consents.models.filter(
      (consent) => consent.get('enabled') && (!isLightPlayer || answers.get(consent.get('id'))),
    );
    for (const consent of offered) {
      // The attributes are handed over as they are, not copied, so the consent and the answers
      // share one object.
      consent.set('playerConsent', answers.get(consent.get('id'))?.attributes ?? unanswered(consent));
    }
    // The collection that was read is kept and returned, now holding only the consents that passed
    // the filter.
    consents.reset(offered);
    return consents;
  },

  async getConsent(id: string) {
    const language = { language: consentLanguage };
    return (await read(new ConsentModel({ id }), `${family}.GetConsent`, { data: language })).model;
  },

  /** Takes the newer wording with it, where one waits. */
  acceptConsent: (answer: PlayerConsent) =>
    ConsentsServiceManager.updateConsent({
      ...answer,
      enabled: true,
      ...(answer.nextVersion && { version: answer.nextVersion, nextVersion: null, new: null }),
    }),

  // The version and a waiting wording stay as they were, unlike in `acceptConsent`.
  withdrawConsent: (answer: PlayerConsent) => ConsentsServiceManager.updateConsent({ ...answer, enabled: false }),

  async updateConsent(answer: PlayerConsent) {
    // The answer is spread first, so the language and time set here win over its own. The caller's
    // object is not changed.
    const record = new PlayerConsentModel({ ...answer, language: consentLanguage, updateDate: Date.now() });
    return (await write(record, `${family}.UpdateConsent`)).model;
  },

  async withdrawAllConsents() {
    const answers = await ConsentsServiceManager.getPlayerConsents();
    // Built once before the list is mapped, so all records carry the same time.
    const changes = { enabled: false, language: consentLanguage, updateDate: Date.now() };
    // A write that goes through `read` with another method, because the answers are a collection
    // and its content is then taken from the reply. `parse: false` keeps the collection's own
    // `parse` out of it. The body is made by hand from the answers just read, with the changes
    // laid over each.
    const { model } = await read(answers, `${family}.UpdateConsents`, {
      type: 'PUT',
      parse: false,
      contentType: 'application/json',
      data: JSON.stringify(answers.models.map(({ attributes }) => ({ ...attributes, ...changes }))),
    });
    return model;
  },

  async getUserDataRequests() {
    return (await read(new DataExportRequestsCollection(), 'ERROR.KTS.Players.RequestData.GetRequests')).model;
  },

  async sendUserDataRequests() {
    const requests = new DataExportRequestsCollection();
    // A POST through `read` as well, so the reply fills the new collection.
    return (await read(requests, 'ERROR.KTS.Players.RequestData.SendRequest', { type: 'POST', parse: false })).model;
  },

  // Personal data is asked to be removed only when the caller says so.
  async closeAccount(removeData = false) {
    return (await write(new ClosePlayerAccountModel({ removeData }), 'ERROR.KTS.Players.Account.CloseAccount')).model;
  },
};
