/*
 * Provides the accordion base view with the endpoint and title of the terms and conditions, and
 * fills the accordion template from the loaded document. The publication date is formatted with a
 * localized pattern.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';
import { AccordionBaseTmpl } from 'site/packages/player/templates/AccordionBaseTmpl';
import { publishedAt, type SectionsDocument } from 'site/packages/player/utils/SectionsDocument';
import { AccordionBaseView } from './AccordionBaseView';

export class MobTermsAndConditionsView extends AccordionBaseView {
  readonly content = mobileconfig.cms.endPoints.termsAndConditions;
  readonly title = common.menuNavTermsAndConditions;

  /** Who reads them before accepting goes back to the page that asks. */
  override getPanels() {
    // Only this exact route gets its own back address; on every other route the panels of the base
    // view apply unchanged.
    return this.route === '#player/mtandcRegConf' ? { backUrl: '#player/register/confirm' } : super.getPanels();
  }

  override getTemplate(document: SectionsDocument) {
    return AccordionBaseTmpl({
      items: document.content,
      effectiveDate: commonutils.formatDate(publishedAt(document), common.dateFormats.termsAndCondDateFormat),
      introduction: document.introduction,
      privacy: document.contentPrivacy,
    });
  }
}
