import type { PlayerProfileModel } from 'site/externalServices/qb/js/models/PlayerProfileModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { session } from 'site/js/utils/session/Session';

/** Keeps that the player accepts the terms and the privacy policy as they stand now; they share one date. */
export const saveAcceptance = async (profile: PlayerProfileModel) => {
  // What is dated ahead of the phone's clock counts as accepted too.
  const published = [mobileapp.tAndC, mobileapp.privacyPolicy].map(({ lastUpdate }) => lastUpdate ?? 0);
  const now = Math.max(Date.now(), ...published);
  profile.set({ termsAndConditionsId: now, acceptedTermsAndConditionsDate: now });
  await externalservicemanager.savePlayerPersonalInfo(profile);
  await session.savePortalTerms(now);
  session.updateTermsAndConditionsDate(profile.attributes);
};

/** The page at the present address may have been held back until then. */
export const openHeldPage = () => {
  const target = !navutils.isHomePage() && navmanager.loginSuccessfulUrl;
  navmanager.reset();
  navutils.redirect(target || navutils.getCurrentRoute());
};
