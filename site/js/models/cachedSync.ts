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

const isFresh = ({ key, maxRefresh, forceRefresh }: CacheOptions) => {
  const stamp = store.get<number>(stampOf(key));
  // A stamp of the future says nothing: the phone's clock was set back.
  return !forceRefresh && stamp !== undefined && Math.abs(Date.now() - stamp) <= (maxRefresh || defaultAge);
};

/** Hands a reply over; false when it holds what its record cannot read. */
const isRead = (handOver: () => void) => {
  try {
    handOver();
    return true;
  } catch (reason) {
    console.log('[cachedSync] a reply cannot be read:', (reason as Error).message);
    return false;
  }
};

/**
 * Sends through `transport`, unless a kept copy answers or there is no network. Never answers within the call. A reply
 * that cannot be read is a failure, and no copy of it stays.
 */
export const cachedSync = (method: Method, resource: Resource, options: SyncOptions, transport: Transport) => {
  const isOnline = commonutils.hasNetworkAccess();
  const cache = method === 'read' ? options.localstorage : undefined;
  const copy = cache && (!isOnline || isFresh(cache)) ? store.get(cache.key) : undefined;
  const { success, error } = options;
  options.cache = options.cache === true;

  const ask = () => {
    options.success = (response, status, request) => {
      if (!isRead(() => success?.(response, status, request))) {
        error?.({ status: request?.status }, 'parsererror');
      } else if (cache) {
        store.set(cache.key, response);
        store.set(stampOf(cache.key), Date.now());
      }
    };
    return transport(method, resource, options);
  };
  if (isOnline && copy === undefined) return ask();

  setTimeout(() => {
    if (cache && copy !== undefined) {
      if (isRead(() => success?.(copy, 'success'))) return;
      store.dropCopy(cache.key);
    }
    if (isOnline) ask();
    else error?.({}, 'Please make sure you are connected to internet');
  });
  return undefined;
};
