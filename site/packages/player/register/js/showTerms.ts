import { mobileconfig } from 'site/config/MobileConfig';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { sectionsDocumentOf } from 'site/packages/player/utils/SectionsDocument';

/** Opens the lottery's terms over the page. */
export const showTerms = async () => {
  try {
    const { termsAndConditions } = mobileconfig.cms.endPoints;
    const { content: items } = await externalcontentmanager.getContent(termsAndConditions, sectionsDocumentOf, true);
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'termsContent', createElTemplateParams: { items } });
  } catch {
    globalmessagenotifier.showAlert(common.generalError, common.failureCallbackGenericMessage);
  }
};
