import { mobileconfig } from 'site/config/MobileConfig';

/** Where the phone keeps who is signed in. */
export const keptPlayer = {
  data: `${mobileconfig.appName}-playerData`,
  /** Tells the next start whether it may sign in by itself. */
  token: 'QvappToken',
};
