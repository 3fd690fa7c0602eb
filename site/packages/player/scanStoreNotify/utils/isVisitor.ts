import { mobileconfig } from 'site/config/MobileConfig';
import { session } from 'site/js/utils/session/Session';

/** Nobody whose tickets the platform could know. Where players don't sign in, it knows the phone. */
export const isVisitor = () => mobileconfig.allowLogin && !session.isAuthenticated() && !session.convenienceLogin;
