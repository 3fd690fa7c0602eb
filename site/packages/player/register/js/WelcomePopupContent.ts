import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { readRecord } from 'site/js/utils/common/records';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

interface Link {
  label: string;
  /** A route. */
  href: string;
}

/** A content document: what a greeting says, and where it leads. Its longer texts are markup, written with entities. */
export interface WelcomePopupContent {
  subHeader?: string;
  contentBody?: string;
  contentTip?: string;
  contentButton?: Link;
  subButton?: Link;
}

export const okHome: Link = { label: common.ok, href: '#' };

/** The player is greeted all the same when the document cannot be read. */
export const readWelcome = async (endpoint: CmsEndpoint): Promise<WelcomePopupContent> => {
  try {
    return await externalcontentmanager.getContent(endpoint, ([item]) => readRecord<WelcomePopupContent>(item));
  } catch {
    return { contentButton: okHome };
  }
};
