import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';
import { AccordionBaseTmpl } from 'site/packages/player/templates/AccordionBaseTmpl';
import { publishedAt } from 'site/packages/player/utils/SectionsDocument';
import { AccordionBaseView } from './AccordionBaseView';

export class MobTermsAndConditionsView extends AccordionBaseView {
  readonly content = mobileconfig.cms.endPoints.termsAndConditions;

  override getTemplate() {
    return AccordionBaseTmpl({
      title: common.menuNavTermsAndConditions,
      items: this.data.content ?? [],
      effectiveDate: commonutils.formatDate(publishedAt(this.data), common.dateFormats.termsAndCondDateFormat),
      introduction: this.data.introduction,
      privacy: this.data.contentPrivacy ?? [],
    });
  }
}
