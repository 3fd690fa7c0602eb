/*
 * Reads the terms and conditions from the content service and shows them in a popup. `readTerms`
 * rejects with a message for the player, so a caller can stop when there are no terms, while
 * `showTerms` catches that rejection and reports it.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { showWork } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { sectionsDocumentOf } from 'site/packages/player/utils/SectionsDocument';

/** The lottery's terms. Where they cannot be shown nobody can accept them. */
export const readTerms = () =>
  showWork(() =>
    externalcontentmanager.getContent(mobileconfig.cms.endPoints.termsAndConditions, sectionsDocumentOf, true),
  ).catch(() => {
    // Replaces whatever went wrong, in loading or in reading the document, with one message that
    // the player can understand.
    throw new UserError(common.termsNotShown);
  });

/** Opens them over the page. */
export const showTerms = async () => {
  // Nothing is thrown to the caller: a failure ends as a message, and no popup is asked for.
  try {
    const { content: items } = await readTerms();
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'termsContent', createElTemplateParams: { items } });
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
};
