import type { Collection } from 'backbone';
import { BaseModel } from 'site/js/models/BaseModel';
import { PlatformPages } from 'site/js/utils/common/pages';
import { quietly } from 'site/js/utils/loader/Loader';
import type { ErrorKey } from 'site/nls/messages';
import { ExternalServiceUrlBuilder } from './ExternalServiceUrlBuilder';
import { type AnyModel, localReply, read, serviceError } from './request';

interface Page {
  nextPageUrl?: string | null;
  [member: string]: unknown;
}

/**
 * Fills a list with the records of all its pages, which stand in the replies under `member`. None when one of the pages
 * cannot be read. Nothing waits behind the overlay: it would come anew with every page.
 */
export const readAllPages = async <C extends Collection<AnyModel>>(
  list: C,
  member: string,
  errorKey: ErrorKey,
  url = list.url(),
) => {
  const pages = new PlatformPages<unknown>(async (next) => {
    const address = next ? ExternalServiceUrlBuilder.pageUrl(next) : url;
    const reply = await quietly(() => read<BaseModel, Page | null>(new BaseModel(), errorKey, { url: address }));
    const records = reply.response?.[member];
    if (!Array.isArray(records)) throw serviceError(errorKey, reply);
    return { items: records, nextPageUrl: reply.response?.nextPageUrl };
  });
  while (pages.hasNext) await pages.next();
  try {
    // Read as one list, so that a page of odd records costs nothing but itself.
    list.reset({ [member]: pages.shown }, { parse: true });
  } catch {
    throw serviceError(errorKey, { model: list });
  }
  return localReply(list);
};
