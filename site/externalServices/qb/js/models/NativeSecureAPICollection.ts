/*
 * Replaces a collection's transport with the phone's native client. syncDelegate() hands over the
 * address, data, headers and key pair from the options, and the answer returns through their
 * success or error callback. The method is ignored, so reads go out through post() too.
 */
import type { Method, SyncOptions } from 'backbone';
import { BaseCollection } from 'site/js/models/BaseCollection';
import type { BaseModel } from 'site/js/models/BaseModel';
import type { Resource } from 'site/js/models/cachedSync';
import { native } from 'site/js/native/native';

declare module 'backbone' {
  // Merges with Backbone's own interface, so that both fields can be passed among the usual
  // request options.
  interface RequestOptions {
    shaKey?: string;
    shaValue?: string;
  }
}

/** A list that the phone's own client fetches. */
// biome-ignore lint/suspicious/noExplicitAny: a list of any kind of record
export class NativeSecureAPICollection<M extends BaseModel<any> = BaseModel> extends BaseCollection<M> {
  override syncDelegate(_method: Method, _resource: Resource, options: SyncOptions) {
    const { url, data, headers, shaKey, shaValue, success, error } = options;
    // Without a native client the request fails at once, with an empty object as the reason.
    if (!native.secureHttp) return error?.({});
    native.secureHttp.post(
      url,
      data,
      headers,
      shaKey,
      shaValue,
      (body) => success?.(body),
      (reason) => error?.(reason),
    );
  }
}
