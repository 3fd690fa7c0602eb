import Backbone, { type Method, type SyncOptions } from 'backbone';
import { readRecord, readRecords } from 'site/js/utils/common/records';
import type { BaseModel } from './BaseModel';
import { cachedSync } from './cachedSync';

/** A list of records of the platform. */
// biome-ignore lint/suspicious/noExplicitAny: a list of any kind of record
export class BaseCollection<M extends BaseModel<any> = BaseModel> extends Backbone.Collection<M> {
  override sync(method: Method, resource: this, options: SyncOptions): unknown {
    cachedSync(method, resource, options, (...request) => this.syncDelegate(...request));
    return undefined;
  }

  override parse(reply: unknown): object[] {
    return readRecords(reply);
  }

  /** An empty reply is no empty list: `parse` decides what it is. */
  override set(models: M[] | object | null | undefined, options?: { parse?: boolean }) {
    return super.set(models ?? (options?.parse ? this.parse(models) : models), options);
  }

  /** A record that cannot be read costs itself only. */
  override _prepareModel(record: M | object, options?: object) {
    try {
      return super._prepareModel(readRecord(record), options);
    } catch (reason) {
      console.log('[BaseCollection] a record cannot be read:', (reason as Error).message);
      return false;
    }
  }

  /** The transport; a subclass may send the request another way. */
  syncDelegate(...request: Parameters<typeof Backbone.sync>): unknown {
    return Backbone.sync(...request);
  }
}
