import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { mobileconfig } from 'site/config/MobileConfig';
import { replyTo } from 'site/externalServices/qb/js/utils/request';
import { BaseModel } from 'site/js/models/BaseModel';
import { appVersion } from 'site/js/native/platform';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { inBackground } from 'site/js/utils/common/inBackground';
import { readRecords } from 'site/js/utils/common/records';
import { store } from 'site/js/utils/common/store';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

const { cms } = mobileconfig;

/** An item of a content document. What it has beside these belongs to the document's reader. */
interface ContentItem {
  /** Some documents have the text "true". */
  active?: boolean | string;
  /** Epoch milliseconds. */
  endDate?: number;
  [name: string]: unknown;
}

/** Of a document at least one item is there to be read. */
export type Items = readonly [ContentItem, ...ContentItem[]];

/** Makes of a document's items what is asked for, and throws where they don't hold it. */
type Reader<Content> = (items: Items) => Content;

interface Request<Content> extends CmsEndpoint {
  read(items: ContentItem[]): Content;
}

interface CachedDocument {
  data: ContentItem[];
  cachedDate: number;
}

/** The items of a document, as the content service sent them. */
const download = async (url: string): Promise<ContentItem[]> => {
  const { response } = await replyTo<BaseModel, ContentItem | ContentItem[]>(
    { url, dataType: 'json' },
    (options) => new BaseModel().fetch(options),
    () => new UserError(common.unableToLoadContent),
  );
  return [response].flat();
};

const isActive = ({ active, endDate }: ContentItem) => String(active) === 'true' && !(endDate && endDate < Date.now());

const filled = (url: string) =>
  url.replace('{appVersion}', () => appVersion()).replace('{locale}', () => store.get<string>('locale') ?? 'en');

/** A time of the future says nothing: the phone's clock was set back. */
const isExpired = ({ cachedDate }: CachedDocument) => !(Math.abs(Date.now() - cachedDate) < cms.cacheTTL);

const requestFor = <Content>(
  source: CmsEndpoint | string,
  read: Reader<Content>,
  keepInactive = false,
): Request<Content> => {
  const { url, fallbackUrl } = typeof source === 'string' ? { url: source } : source;
  return {
    url: filled(url),
    fallbackUrl: fallbackUrl && filled(fallbackUrl),
    read(items) {
      const [first, ...others] = readRecords<ContentItem>(items).filter((item) => keepInactive || isActive(item));
      if (!first) throw new Error('The document has nothing to show.');
      return read([first, ...others]);
    },
  };
};

const load = async <Content>({ url, fallbackUrl, read }: Request<Content>) => {
  const loadFrom = async (address: string) => {
    const data = await download(address);
    const content = read(data);
    store.set(url, { data, cachedDate: Date.now() } satisfies CachedDocument);
    return content;
  };
  try {
    return await loadFrom(url).catch((reason) => {
      if (!fallbackUrl) throw reason;
      return loadFrom(fallbackUrl);
    });
  } catch (reason) {
    console.log(`[ExternalContentManager] ${url} cannot be read:`, (reason as Error).message);
    throw new UserError(common.unableToLoadContent);
  }
};

const loadAhead = (request: Request<unknown>) =>
  inBackground(
    'ExternalContentManager',
    quietly(() => load(request)),
  );

/** What the copy on the phone holds; an old one is still given, and renewed for later readers. */
const contentAtHand = <Content>(request: Request<Content>) =>
  store.readCopy(request.url, (copy: CachedDocument) => {
    const content = request.read(copy.data);
    if (isExpired(copy)) loadAhead(request);
    return { content };
  });

/** Content documents: lists of items that the lottery edits without a new version of the app. */
export const externalcontentmanager = {
  /** What `read` makes of the document's active items, of which there is one at least. What it cannot read is not kept. */
  async getContent<Content>(source: CmsEndpoint | string, read: Reader<Content>, keepInactive = false) {
    const request = requestFor(source, read, keepInactive);
    const atHand = contentAtHand(request);
    return atHand ? atHand.content : load(request);
  },

  /** As `getContent` when the document is on the phone already, else nothing. */
  getCachedContent: <Content>(source: CmsEndpoint | string, read: Reader<Content>) =>
    contentAtHand(requestFor(source, read))?.content,

  /** Fetches what is missing and will be needed soon. Its first reader decides whether it stays. */
  preload() {
    for (const endpoint of Object.values(cms.endPoints).filter(({ preload }) => preload)) {
      const request = requestFor(endpoint, () => undefined, true);
      if (!store.has(request.url)) loadAhead(request);
    }
  },

  /** Drops what is out of date; without a network an old document is better than none. */
  verifyCache() {
    if (!commonutils.hasNetworkAccess()) return;
    for (const key of store.documents()) {
      const copy = store.get<CachedDocument>(key);
      if (copy && isExpired(copy)) store.remove(key);
    }
  },

  /** Drops the documents that every start reads afresh. */
  flushCache() {
    if (!commonutils.hasNetworkAccess()) return;
    for (const { url } of Object.values(cms.endPoints).filter(({ forceFlush }) => forceFlush)) store.remove(url);
  },
};
