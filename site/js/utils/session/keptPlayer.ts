import { mobileconfig } from 'site/config/MobileConfig';

/** Where the phone keeps who is signed in. */
export const keptPlayer = {
  data: `${mobileconfig.appName}-playerData`,
  /** Tells the next start whether it may sign in by itself. */
  token: 'QvappToken',
  /** True while whoever was here last has played with a venue voucher, and has not signed out. */
  guest: 'isPreviousAnonymousSessionActive',
  /** There when a user name and password were typed last: no voucher is signed in again then. */
  typed: 'lastLoggedInWithCredentials',
};
