import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { tellOfUnanswered } from 'site/game/common/utils/buying/tellOfUnanswered';
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { Credentials } from 'site/js/utils/plugins/FingerprintScannerPlugin';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { externalcontentmanager, type Items } from 'site/packages/cms/js/ExternalContentManager';
import { policyOf } from 'site/packages/player/gdpr/utils/policyOf';
import { offerBiometrics } from './biometricOffer';
import { popupClosed } from './popupClosed';
import { publishedAt, type SectionsDocument, sectionsDocumentOf } from './SectionsDocument';

/**
 * What a player who has just signed in has to see, one after the other; then `followUp`, once. Who signed in with
 * credentials may keep them for a finger or a face.
 */
export const afterSignIn = async (followUp?: () => void, credentials?: Credentials): Promise<void> => {
  await noteDates();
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

/** Notes when a document was published that players have to accept, if it can be shown to them. */
const note = async (
  name: 'tAndC' | 'privacyPolicy',
  source: CmsEndpoint,
  read: (items: Items) => Pick<SectionsDocument, 'lastUpdatedTime'>,
) => {
  try {
    const lastUpdate = await externalcontentmanager.getContent(source, (items) => publishedAt(read(items)), true);
    mobileapp[name] = { lastUpdate };
  } catch {
    console.log(`[afterSignIn] ${source.url} cannot be read`);
  }
};

/** The route guard compares the dates too. */
const noteDates = () => {
  const { termsAndConditions, fullPrivacyPolicy, lightPrivacyPolicy } = mobileconfig.cms.endPoints;
  const isFull = session.hasRegistrationLevelName(mobileconfig.registrationLevels.FULL);
  return Promise.all([
    note('tAndC', termsAndConditions, sectionsDocumentOf),
    mobileconfig.gdprEnabled && note('privacyPolicy', isFull ? fullPrivacyPolicy : lightPrivacyPolicy, policyOf),
  ]);
};
