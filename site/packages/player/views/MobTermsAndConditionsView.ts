import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';
import { AccordionBaseTmpl } from 'site/packages/player/templates/AccordionBaseTmpl';
import { publishedAt } from 'site/packages/player/utils/SectionsDocument';
import { AccordionBaseView, type Sections } from './AccordionBaseView';

export class MobTermsAndConditionsView extends AccordionBaseView {
  readonly content = mobileconfig.cms.endPoints.termsAndConditions;
  readonly title = common.menuNavTermsAndConditions;

  /** Who reads them before accepting goes back to the page that asks. */
  override getPanels() {
    return this.route === '#player/mtandcRegConf' ? { backUrl: '#player/register/confirm' } : super.getPanels();
  }

  override getTemplate(document: Sections) {
    return AccordionBaseTmpl({
      items: document.content,
      effectiveDate: commonutils.formatDate(publishedAt(document), common.dateFormats.termsAndCondDateFormat),
      introduction: document.introduction,
      privacy: document.contentPrivacy ?? [],
    });
  }
}
