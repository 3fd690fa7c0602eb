import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { session } from 'site/js/utils/session/Session';
import { playerProfile } from 'site/packages/player/managePersonalInfo/utils/records';
import { changeRecord } from './changeRecord';

/** Keeps that the player accepts the terms and the privacy policy as they stand now; they share one date. */
export const saveAcceptance = async () => {
  // What is dated ahead of the phone's clock counts as accepted too.
  const published = [mobileapp.tAndC, mobileapp.privacyPolicy].map(({ lastUpdate }) => lastUpdate ?? 0);
  const now = Math.max(Date.now(), ...published);
  const accepted = { termsAndConditionsId: now, acceptedTermsAndConditionsDate: now };
  const profile = await changeRecord(playerProfile, (present) => ({ ...present, ...accepted }));
  await session.savePortalTerms(now);
  session.updateTermsAndConditionsDate(profile);
};

/** The page at the present address may have been held back until then. */
export const openHeldPage = () => {
  const target = !navutils.isHomePage() && navmanager.loginSuccessfulUrl;
  navmanager.reset();
  navutils.redirect(target || navutils.getCurrentRoute());
};
