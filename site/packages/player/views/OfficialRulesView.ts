/*
 * Only sets the endpoint and the title; everything else is inherited from the accordion view.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { StandardAccordionBaseView } from './StandardAccordionBaseView';

export class OfficialRulesView extends StandardAccordionBaseView {
  readonly content = mobileconfig.cms.endPoints.OfficialContent;
  readonly title = 'OFFICIAL RULES';
}
