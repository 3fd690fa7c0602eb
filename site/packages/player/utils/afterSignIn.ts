import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { tellOfUnanswered } from 'site/game/common/utils/buying/tellOfUnanswered';
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { Credentials } from 'site/js/utils/plugins/FingerprintScannerPlugin';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { offerBiometrics } from './biometricOffer';
import { popupClosed } from './popupClosed';
import { publishedAt, type SectionsDocument } from './SectionsDocument';

/**
 * What a player who has just signed in has to see, one after the other; then `followUp`, once. Who signed in with
 * credentials may keep them for a finger or a face.
 */
export const afterSignIn = async (followUp?: () => void, credentials?: Credentials): Promise<void> => {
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
  if (credentials) await offerBiometrics(credentials);
  await mobileapp.utils?.PushNotificationsManager?.tellOfSharedDevice();
  // What the player has signed in for may be the same purchase once more.
  if (followUp) followUp();
  else tellOfUnanswered();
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
