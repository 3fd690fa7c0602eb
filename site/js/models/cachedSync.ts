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
  /** Whether something has happened since `readAt` that the copy cannot know: fresh or not, the platform is asked then. */
  isOutdated?(copy: unknown, readAt: number): boolean;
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

/** An answer to a write may be empty: then it is done, and there is nothing to read. */
const jsonOrNothing = (text: string) => (text.trim() ? JSON.parse(text) : undefined);

/**
 * Sends through `transport`, unless a kept copy answers or there is no network. Never answers within the call. A reply
 * that its record cannot read is a failure, and is never kept; in the place of such a copy the platform is asked.
 */
export const cachedSync = (method: Method, resource: Resource, options: SyncOptions, transport: Transport) => {
  const isOnline = commonutils.hasNetworkAccess();
  const cache = method === 'read' ? options.localstorage : undefined;
  const copyKey = cache && (!isOnline || isFresh(cache)) && store.has(cache.key) ? cache.key : undefined;
  const { success, error } = options;
  options.cache = options.cache === true;
  // A list can be written through a read, too.
  if (method !== 'read' || (options.type ?? 'GET') !== 'GET') options.converters = { 'text json': jsonOrNothing };

  const ask = () => {
    options.success = (response, status, request) => {
      // The record stays as it was sent.
      if (method !== 'read' && !response) options.parse = false;
      try {
        success?.(response, status, request);
      } catch (reason) {
        console.log('[cachedSync] a reply cannot be read:', (reason as Error).message);
        error?.({ status: request?.status }, 'parsererror');
        return;
      }
      if (!cache) return;
      store.set(cache.key, response);
      store.set(stampOf(cache.key), Date.now());
    };
    return transport(method, resource, options);
  };
  if (isOnline && !copyKey) return ask();

  setTimeout(() => {
    const handOver = (copy: unknown) => {
      if (isOnline && cache?.isOutdated?.(copy, Number(store.get(stampOf(cache.key))))) return false;
      success?.(copy, 'success');
      return true;
    };
    if (copyKey && store.readCopy(copyKey, handOver)) return;
    if (isOnline) ask();
    else error?.({}, 'Please make sure you are connected to internet');
  });
  return undefined;
};
