/*
 * Holds the player's limits and looks them up by type and status. A type can stand in the list
 * twice, once in force and once waiting, so callers choose between the two lookups. Saving sends
 * the collection as one update.
 */
import type { ResourceOptions } from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { type WagerLimit, WagerLimitsModel } from './WagerLimitsModel';

export class WagerLimitsCollection extends BaseCollection<WagerLimitsModel> {
  override get model() {
    return WagerLimitsModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/limits`;
  }

  getModel(type: string) {
    return this.#find(type, 'ACTIVE');
  }

  getInactiveModel(type: string) {
    return this.#find(type, 'INACTIVE');
  }

  /** Writes the whole list. */
  save(options: ResourceOptions<this>) {
    const { success, error, ...rest } = options;
    this.sync('update', this, {
      ...rest,
      // Callbacks get the collection first, then the reply or the request, then the options
      // without the callbacks themselves.
      success: (response) => success?.(this, response, rest),
      error: (request) => error?.(this, request, rest),
    });
  }

  /**
   * The first match counts; null means there is none.
   */
  #find(type: string, status: WagerLimit['status']) {
    return this.models.find((limit) => limit.get('type') === type && limit.get('status') === status) ?? null;
  }
}
