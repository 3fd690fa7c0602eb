import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { readEntries } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { externalcontentmanager } from './ExternalContentManager';

/** The app does not wait longer for an order that it has a usual one for. */
const patience = 2000;

/**
 * What a document of the content service puts in order, by the names that it has there; the `usual` names where it cannot
 * be read, or not soon. One that names nothing known counts as unread, an empty one stays empty.
 */
export const readOrder = async <T>(source: CmsEndpoint, known: ReadonlyMap<string, T>, usual = [...known.keys()]) => {
  const isKnown = (name: unknown): name is string => known.has(name as string);
  const reading = quietly(() =>
    externalcontentmanager.getContent(source, ([{ renderOrder }]) => readEntries(renderOrder, isKnown)),
  ).catch(() => undefined);
  let timer = 0;
  const silence = new Promise<undefined>((resolve) => {
    timer = window.setTimeout(resolve, patience);
  });
  const names = await Promise.race([reading, silence]);
  clearTimeout(timer);
  return (names ?? usual).flatMap((name) => known.get(name) ?? []);
};
