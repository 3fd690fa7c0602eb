import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { html } from 'site/js/utils/common/html';
import { readRecord } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { image } from 'site/skin/images';

interface Tip {
  contentText: string;
  image: string;
}

/** Where the number stands on a paper ticket, as that document shows it; for the tip popup. */
export const ticketNumberTip = async (document: CmsEndpoint) => {
  const tip = await quietly(() =>
    externalcontentmanager.getContent(document, ([item]) => readRecord<Tip>(item, 'contentText', 'image')),
  );
  return {
    tipTitle: common.whereToFindTicketNumber,
    tipInfo: `${tip.contentText}${html`<img src="${image(tip.image)}" alt="">`}`,
  };
};
