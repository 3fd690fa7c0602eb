/*
 * Names the endpoint and the title of the questions page; the base view does the rest.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { common } from 'site/nls/i18n';
import { StandardAccordionBaseView } from './StandardAccordionBaseView';

export class FaqView extends StandardAccordionBaseView {
  readonly content = mobileconfig.cms.endPoints.faqContent;
  readonly title = common.faq;
}
