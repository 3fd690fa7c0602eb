import type { Collection } from 'backbone';
import { BaseModel } from 'site/js/models/BaseModel';
import { type NextPage, PlatformPages } from 'site/js/utils/common/pages';
import { listIn } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import type { ErrorKey } from 'site/nls/messages';
import { ExternalServiceUrlBuilder } from './ExternalServiceUrlBuilder';
import type { Reply } from './Reply';
import { type AnyModel, read, serviceError } from './request';

interface Choice {
  url?: string;
  /** The platform leaves the list out where it is empty. */
  mayBeLeftOut?: boolean;
}

interface Page extends NextPage {
  [member: string]: unknown;
}

/**
 * Fills a list with the records of all its pages, which stand in the replies under `member`. None when one of the pages
 * cannot be read. Gives the reply of the first page, with the records of all. Only that one shows the overlay, unless it
 * is read quietly: it would come anew with every page.
 */
export const readAllPages = async <C extends Collection<AnyModel>, R = unknown>(
  list: C,
  member: string,
  errorKey: ErrorKey,
  { url = list.url(), mayBeLeftOut = false }: Choice = {},
): Promise<Reply<C, R>> => {
  const replies: Reply<BaseModel, Page>[] = [];
  const pages = new PlatformPages<unknown>(async (next) => {
    const ask = (address: string) => read<BaseModel, Page>(new BaseModel(), errorKey, { url: address });
    const reply = await (next ? quietly(() => ask(ExternalServiceUrlBuilder.pageUrl(next, url))) : ask(url));
    const records = mayBeLeftOut ? listIn(reply.response, member) : reply.response?.[member];
    if (!Array.isArray(records)) throw serviceError(errorKey, reply);
    replies.push(reply);
    return { ...reply.response, items: records };
  });
  while (pages.hasNext) await pages.next();
  const response = { ...replies[0]?.response, [member]: pages.shown };
  try {
    // Read as one list, so that a page of odd records costs nothing but itself.
    list.reset(response, { parse: true });
  } catch {
    throw serviceError(errorKey, { model: list });
  }
  return { model: list, response: response as R, options: replies[0]?.options ?? {} };
};
