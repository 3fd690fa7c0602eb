import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { publishedAt, type SectionsDocument } from './SectionsDocument';

/** What a player who has just signed in has to see, one after the other; then `followUp`, once. */
export const afterSignIn = async (followUp?: () => void): Promise<void> => {
  await readTerms();
  if (session.haveTermsChanged()) await session.termsAccepted();
  if (!session.isAuthenticated()) return;
  if (session.accountEmailVerificationNeeded) {
    const data = { header: common.verifyEmailTitle, body: common.verifyEmailBody };
    await popupClosed({ popupClass: 'alert', data });
  } else if (mobileconfig.allowDataAccuracy) {
    const { model } = await externalservicemanager.verifyDataAccuracy();
    if (model.get('accuracyConfirmationNeeded')) await popupClosed({ popupClass: 'dataAccuracy' });
  }
  followUp?.();
};

/** Opens a popup; resolves when it has closed, and with it any that took its place, or when it cannot open. */
const popupClosed = async (request: PopupRequest) => {
  await new Promise<void>((cancelCallback) => {
    messagebus.publish(EVENTS.OPEN_POPUP, { ...request, cancelCallback });
  });
  while (mobileapp.currentPopup) await mobileapp.currentPopup.popupRemoved;
};

/** Notes when the documents were published that players have to accept; the route guard compares the dates too. */
const readTerms = async () => {
  const { termsAndConditions, fullPrivacyPolicy, lightPrivacyPolicy } = mobileconfig.cms.endPoints;
  const isFull = session.hasRegistrationLevelName(mobileconfig.registrationLevels.FULL);
  try {
    const [terms, policy] = await Promise.all([
      read(termsAndConditions),
      mobileconfig.gdprEnabled ? read(isFull ? fullPrivacyPolicy : lightPrivacyPolicy) : undefined,
    ]);
    mobileapp.tAndC = { ...mobileapp.tAndC, lastUpdate: terms };
    if (policy !== undefined) mobileapp.privacyPolicy = { lastUpdate: policy };
  } catch {
    console.log('[afterSignIn] the terms could not be read');
  }
};

const read = async (endpoint: CmsEndpoint) => {
  const [document] = await externalcontentmanager.getContent<SectionsDocument>(endpoint, true);
  return publishedAt(document);
};
