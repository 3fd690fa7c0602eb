import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { inBackground } from 'site/js/utils/common/inBackground';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { session } from 'site/js/utils/session/Session';
import { jumpToInstantGames } from '../../utils/jumpToInstantGames';
import type { WidgetContent } from '../LazyWidget';
import { shownKey } from './shownKey';

/** The last to play here was a guest, whose session has ended by itself, and nobody is about to sign in. */
const isGuestExpected = () =>
  store.get<boolean>(keptPlayer.guest) === true &&
  !session.isAuthenticated() &&
  !store.has(keptPlayer.typed) &&
  mobileapp.currentPopup?.popupName !== 'login';

const resumeGuest = async () => {
  const { AnonymousUtils } = await import('site/packages/venuo/anonymousVouchers/utils/AnonymousUtils');
  await AnonymousUtils.resume(isGuestExpected);
};

/** In a venue the first visit begins with a welcome, and guests go on where they were. It has no place on the page. */
export const firstLaunchWidget: WidgetContent = {
  render() {
    if (!mobileconfig.venuo) return;
    const isWelcome = mobileconfig.showVenuoFirstLaunchInstructions && !store.has(shownKey);
    if (isWelcome) {
      messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'firstLaunch' });
      return;
    }
    jumpToInstantGames();
    if (isGuestExpected()) inBackground('firstLaunchWidget', resumeGuest());
  },
};
