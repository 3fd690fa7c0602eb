import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { html } from 'site/js/utils/common/html';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { image } from 'site/skin/images';

/** Where the number stands on a paper ticket, as that document shows it; for the tip popup. */
export const ticketNumberTip = async (document: CmsEndpoint) => {
  const [tip] = await quietly(() =>
    externalcontentmanager.getContent<{ contentText: string; image: string }>(document),
  );
  if (!tip) throw new UserError(common.unableToLoadContent);
  return {
    tipTitle: common.whereToFindTicketNumber,
    tipInfo: `${tip.contentText}${html`<img src="${image(tip.image)}" alt="">`}`,
  };
};
