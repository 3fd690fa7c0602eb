import Backbone, { type Method, type SyncOptions } from 'backbone';
import type { BaseModel } from './BaseModel';
import { cachedSync } from './cachedSync';

/** A list of records of the platform. */
// biome-ignore lint/suspicious/noExplicitAny: a list of any kind of record
export class BaseCollection<M extends BaseModel<any> = BaseModel> extends Backbone.Collection<M> {
  override sync(method: Method, resource: this, options: SyncOptions): unknown {
    cachedSync(method, resource, options, (...request) => this.syncDelegate(...request));
    return undefined;
  }

  /** The transport; a subclass may send the request another way. */
  syncDelegate(...request: Parameters<typeof Backbone.sync>): unknown {
    return Backbone.sync(...request);
  }
}
