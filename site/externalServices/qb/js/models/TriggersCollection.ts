/*
 * Loads the player's triggers and finds those for a game.
 */
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { TriggerModel } from './TriggerModel';

export class TriggersCollection extends BaseCollection<TriggerModel> {
  override get model() {
    return TriggerModel;
  }

  override url() {
    // A throwaway model lends its root, so the list and its items share one address.
    return new TriggerModel().urlRoot();
  }

  override parse(reply: { triggers?: object[] }) {
    return readRecords(reply.triggers);
  }

  filterByGameName(gameName?: string) {
    // Looks at the first action only. Without a name it returns the triggers that have no game.
    return this.models.filter((trigger) => trigger.get('actions')?.[0]?.wager?.gameName === gameName);
  }
}
