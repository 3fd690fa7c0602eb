import { mobileconfig } from 'site/config/MobileConfig';
import { readRecords } from 'site/js/utils/common/records';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

/** What a page shares, with place marks for what it is about. */
export interface SharingTexts {
  gamepage: string;
  message: string;
  subject: string;
  /** Address of a picture. */
  image: string;
}

/** Rejects where the page has none. */
export const sharingTextsOf = async (gamepage: string): Promise<SharingTexts> => {
  const texts = await externalcontentmanager.getContent(mobileconfig.cms.endPoints.socialSharingContent, (items) =>
    readRecords<SharingTexts>(items, 'gamepage', 'message', 'subject'),
  );
  const found = texts.find((one) => one.gamepage === gamepage);
  if (!found) throw new Error(`There are no texts for sharing from ${gamepage}.`);
  return found;
};
