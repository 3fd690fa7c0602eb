import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { externalcontentmanager } from './ExternalContentManager';

/** The names that a document of the content service puts in order; `usual` where it cannot be read. */
export const readOrder = async (source: CmsEndpoint, usual: readonly string[]) => {
  try {
    const [list] = await externalcontentmanager.getContent<{ renderOrder?: string[] }>(source);
    return list?.renderOrder ?? usual;
  } catch {
    console.log(`[readOrder] ${source.url} cannot be read`);
    return usual;
  }
};
