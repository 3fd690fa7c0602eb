import Backbone, { type Method, type SyncOptions } from 'backbone';
import { cachedSync } from './cachedSync';

/** One record of the platform. */
export class BaseModel<A extends object = Record<string, unknown>> extends Backbone.Model<A> {
  override sync(method: Method, resource: this, options: SyncOptions): unknown {
    return cachedSync(method, resource, options, (...request) => this.syncDelegate(...request));
  }

  /** The transport; a subclass may send the request another way. */
  syncDelegate(...request: Parameters<typeof Backbone.sync>): unknown {
    return Backbone.sync(...request);
  }
}
