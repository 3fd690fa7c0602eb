/*
 * Lists, reads, creates, switches on or off and updates the player's triggers. Each method passes
 * a model or collection to a request helper with an error key of its own and returns what the
 * helper promises, so nothing is stored between calls. Calls by id start from a model that holds
 * just the id, while an update takes the caller's own model.
 */
import { type TriggeredWager, TriggerModel, type TriggerType } from 'site/externalServices/qb/js/models/TriggerModel';
import { TriggersCollection } from 'site/externalServices/qb/js/models/TriggersCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { readAllPages } from 'site/externalServices/qb/js/utils/readAllPages';
import { read, send, write } from 'site/externalServices/qb/js/utils/request';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

interface TriggerFilters {
  states?: string;
  types?: string;
  dateFrom?: number;
  dateTo?: number;
  sortBy?: string;
  sortAscending?: boolean;
  page?: number;
  size?: number;
}

/**
 * Falsy filters become undefined, so an empty string, page 0 and date 0 count as not given.
 * `sortAscending: false` is therefore the same as leaving it out; true goes out as the text
 * 'true'.
 */
const listUrl = (filters: TriggerFilters) =>
  ExternalServiceUrlBuilder.buildUrl(new TriggersCollection().url(), {
    states: filters.states || undefined,
    types: filters.types || undefined,
    'date-from': filters.dateFrom || undefined,
    'date-to': filters.dateTo || undefined,
    'sort-by': filters.sortBy || undefined,
    'sort-ascending': filters.sortAscending ? 'true' : undefined,
    page: filters.page || undefined,
    size: filters.size || undefined,
  });

/** The player's standing orders. */
export const TriggersServiceManager = {
  TYPES: TriggerModel.TYPES,

  getTriggers: (filters: TriggerFilters = {}) =>
    readAllPages(new TriggersCollection(), 'triggers', 'ERROR.KTS.Triggers.GetTriggers', {
      url: listUrl(filters),
      mayBeLeftOut: true,
    }),

  getTrigger: (id: string) => read(new TriggerModel({ id }), 'ERROR.KTS.Triggers.GetTrigger'),

  // Makes a trigger with one rule and one action. The type belongs to the action, beside the wager
  // it places, and not to the rule.
  createTrigger: (name: string, definition: string, type: TriggerType, wager: TriggeredWager) =>
    write(
      new TriggerModel({ rule: { name, definition }, actions: [{ type, wager }] }),
      'ERROR.KTS.Triggers.CreateTrigger',
    ),

  /** It stays in the player's list. */
  disableTrigger: (id: string) =>
    send<TriggerModel>('ERROR.KTS.Triggers.DisableTrigger', {}, (options) => new TriggerModel({ id }).destroy(options)),

  // The empty `attrs` mean that no fields are passed for change; the id in the model says which
  // trigger is meant.
  enableTrigger: (id: string) => write(new TriggerModel({ id }), 'ERROR.KTS.Triggers.EnableTrigger', { attrs: {} }),

  /** Sends the whole record, which names itself by its id. */
  async updateTrigger(trigger: TriggerModel) {
    // Checked at run time as well, since a plain object from untyped code would have no `urlRoot`.
    // The method is async, so the caller sees a rejection and not a throw.
    if (!(trigger instanceof TriggerModel)) throw new UserError(common.generalError);
    return write(trigger, 'ERROR.KTS.Triggers.UpdateTrigger', { url: trigger.urlRoot() });
  },
};
