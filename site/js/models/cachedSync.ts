import type { Collection, Method, Model, SyncOptions } from 'backbone';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { stampOf, store } from 'site/js/utils/common/store';

/** Asks for a read to be answered from the phone while the copy kept there is fresh, or while there is no network. */
interface CacheOptions {
  /** Names the copy, whatever the address of the read. */
  key: string;
  /** Greatest age in milliseconds; a minute when absent or 0. */
  maxRefresh?: number;
  /** Ask the platform although the copy is fresh. */
  forceRefresh?: boolean;
}

declare module 'backbone' {
  interface RequestOptions {
    localstorage?: CacheOptions;
  }
}

// biome-ignore lint/suspicious/noExplicitAny: a resource of any record
export type Resource = Model<any> | Collection<any>;
type Transport = (method: Method, resource: Resource, options: SyncOptions) => unknown;

const defaultAge = 60_000;

/** The copy is worth less than the reply: a full store never keeps a reply from its caller. */
const keep = (key: string, response: unknown) => {
  try {
    store.set(key, response);
    store.set(stampOf(key), Date.now());
  } catch {
    store.remove(key);
    store.remove(stampOf(key));
  }
};

const isFresh = ({ key, maxRefresh, forceRefresh }: CacheOptions) => {
  const stamp = store.get<number>(stampOf(key));
  // A stamp of the future says nothing: the phone's clock was set back.
  return !forceRefresh && stamp !== undefined && Math.abs(Date.now() - stamp) <= (maxRefresh || defaultAge);
};

/** Sends through `transport`, unless a kept copy answers or there is no network. Never answers within the call. */
export const cachedSync = (method: Method, resource: Resource, options: SyncOptions, transport: Transport) => {
  const isOnline = commonutils.hasNetworkAccess();
  const cache = method === 'read' ? options.localstorage : undefined;
  const copy = cache && (!isOnline || isFresh(cache)) ? store.get(cache.key) : undefined;
  const { success, error } = options;
  options.cache = options.cache === true;

  if (isOnline && copy === undefined) {
    if (cache) {
      options.success = (response, ...rest) => {
        keep(cache.key, response);
        success?.(response, ...rest);
      };
    }
    return transport(method, resource, options);
  }
  setTimeout(() => {
    if (copy === undefined) error?.({}, 'Please make sure you are connected to internet');
    else success?.(copy, 'success');
  });
  return undefined;
};
