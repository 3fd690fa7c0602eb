import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { mobileconfig } from 'site/config/MobileConfig';
import { replyTo } from 'site/externalServices/qb/js/utils/request';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { appVersion } from 'site/js/native/platform';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { inBackground } from 'site/js/utils/common/inBackground';
import { store } from 'site/js/utils/common/store';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

const { cms } = mobileconfig;

/** What every item of a content document may carry; the rest belongs to the document's reader. */
interface ContentItem {
  /** Some documents have the text "true". */
  active?: boolean | string;
  /** Epoch milliseconds. */
  endDate?: number;
}

interface CachedDocument {
  data: ContentItem[];
  cachedDate: number;
}

const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

/** The items of a document, as the content service sent them. */
const download = async (url: string): Promise<ContentItem[]> => {
  const { response } = await replyTo<BaseCollection, ContentItem | ContentItem[]>(
    { url, dataType: 'json' },
    (options) => new BaseCollection().fetch(options),
    () => new UserError(common.unableToLoadContent),
  );
  const items = [response].flat();
  if (!items.every(isRecord)) throw new UserError(common.unableToLoadContent);
  return items;
};

const isActive = ({ active, endDate }: ContentItem) => String(active) === 'true' && !(endDate && endDate < Date.now());

const filled = (url: string) =>
  url.replace('{appVersion}', () => appVersion()).replace('{locale}', () => store.get<string>('locale') ?? 'en');

const isExpired = ({ cachedDate }: CachedDocument) => cachedDate <= Date.now() - cms.cacheTTL;

const cachedDocument = (url: string) => {
  const copy = store.get<CachedDocument>(url);
  return Array.isArray(copy?.data) && copy.data.every(isRecord) ? copy : undefined;
};

const load = async ({ url, fallbackUrl }: CmsEndpoint) => {
  const items = await download(url).catch((reason) => {
    if (!fallbackUrl) throw reason;
    return download(fallbackUrl);
  });
  store.set(url, { data: items, cachedDate: Date.now() } satisfies CachedDocument);
  return items;
};

const loadAhead = (endpoint: CmsEndpoint) =>
  inBackground(
    'ExternalContentManager',
    quietly(() => load(endpoint)),
  );

const requestFor = (source: CmsEndpoint | string): CmsEndpoint => {
  const { url, fallbackUrl } = typeof source === 'string' ? { url: source } : source;
  return { url: filled(url), fallbackUrl: fallbackUrl && filled(fallbackUrl) };
};

/** The copy on the phone; an old one is still given, and renewed for later readers. */
const itemsAtHand = (request: CmsEndpoint) => {
  const copy = cachedDocument(request.url);
  if (copy && isExpired(copy)) loadAhead(request);
  return copy?.data;
};

/** Content documents: lists of items that the lottery edits without a new version of the app. */
export const externalcontentmanager = {
  /** The document's active items, at least one. */
  async getContent<T extends object>(source: CmsEndpoint | string, keepInactive = false): Promise<(T & ContentItem)[]> {
    const request = requestFor(source);
    const items = itemsAtHand(request) ?? (await load(request));
    const usable = keepInactive ? items : items.filter(isActive);
    if (!usable.length) throw new UserError(common.unableToLoadContent);
    return usable as (T & ContentItem)[];
  },

  /** The active items when the document is on the phone already, else none. */
  getCachedContent<T extends object>(source: CmsEndpoint | string): (T & ContentItem)[] {
    return (itemsAtHand(requestFor(source)) ?? []).filter(isActive) as (T & ContentItem)[];
  },

  /** Forgets a copy that its reader can do nothing with, so that the document is fetched anew. */
  drop(source: CmsEndpoint | string) {
    store.dropCopy(requestFor(source).url);
  },

  /** Fetches what will be needed soon. */
  preload() {
    for (const endpoint of Object.values(cms.endPoints).filter(({ preload }) => preload)) {
      const request = requestFor(endpoint);
      const copy = cachedDocument(request.url);
      if (!copy || isExpired(copy)) loadAhead(request);
    }
  },

  /** Drops what is out of date; without a network an old document is better than none. */
  verifyCache() {
    if (!commonutils.hasNetworkAccess()) return;
    for (const key of store.documents()) {
      const copy = cachedDocument(key);
      if (copy && isExpired(copy)) store.remove(key);
    }
  },

  /** Drops the documents that every start reads afresh. */
  flushCache() {
    if (!commonutils.hasNetworkAccess()) return;
    for (const { url } of Object.values(cms.endPoints).filter(({ forceFlush }) => forceFlush)) store.remove(url);
  },
};
