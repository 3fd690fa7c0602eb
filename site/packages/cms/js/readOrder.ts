import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { quietly } from 'site/js/utils/loader/Loader';
import { externalcontentmanager } from './ExternalContentManager';

/** The app does not wait longer for an order that it has a usual one for. */
const patience = 2000;

const namesIn = async (source: CmsEndpoint) => {
  try {
    const [list] = await quietly(() => externalcontentmanager.getContent<{ renderOrder?: string[] }>(source));
    if (Array.isArray(list?.renderOrder)) return list.renderOrder;
    externalcontentmanager.drop(source);
  } catch {
    // As without a list.
  }
  console.log(`[readOrder] ${source.url} cannot be read`);
  return undefined;
};

/** The names that a document of the content service puts in order; `usual` where it cannot be read, or not soon. */
export const readOrder = async (source: CmsEndpoint, usual: readonly string[]): Promise<readonly string[]> => {
  let timer = 0;
  const silence = new Promise<undefined>((resolve) => {
    timer = window.setTimeout(resolve, patience);
  });
  const names = await Promise.race([namesIn(source), silence]);
  clearTimeout(timer);
  return names ?? usual;
};
