import type { InterceptedRequest } from 'site/js/mock/Interception';

/** The page of a list that a request asks for by "page" (from 0) and "size", in the platform's envelope. */
export const pageOf = <Item>(
  { url, query }: Pick<InterceptedRequest, 'url' | 'query'>,
  items: readonly Item[],
  usualSize = 20,
) => {
  const size = Number(query.get('size')) || usualSize;
  const page = Number(query.get('page')) || 0;
  const pages = Math.ceil(items.length / size);
  const path = new URL(url, document.baseURI).pathname.replace(/^.*\/api(?=\/v\d)/, '');
  const urlOf = (number: number) => {
    if (number < 0 || number >= pages) return null;
    const others = [...query].filter(([name]) => !['page', 'size', '_'].includes(name));
    return `${path}?${new URLSearchParams([...others, ['page', String(number)], ['size', String(size)]])}`;
  };
  const end = (page + 1) * size;
  return {
    items: items.slice(end - size, end),
    envelope: {
      nextPageUrl: urlOf(page + 1),
      previousPageUrl: urlOf(page - 1),
      firstPageUrl: urlOf(0),
      lastPageUrl: urlOf(pages - 1),
      pageUrls: Object.fromEntries(Array.from({ length: pages }, (_, number) => [number, urlOf(number)])),
      nextItems: Math.max(0, Math.min(size, items.length - end)),
      previousItems: Math.min(items.length, end - size),
      totalItems: items.length,
      currentPage: page,
      totalPages: pages,
    },
  };
};

/** What lies between "date-from" and "date-to", both of them included; the latter may be told to the second only. */
export const inRange = ({ query }: Pick<InterceptedRequest, 'query'>, time: number) =>
  time >= Number(query.get('date-from') ?? 0) && time - (time % 1000) <= Number(query.get('date-to') || Infinity);
