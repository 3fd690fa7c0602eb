import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { jumpToInstantGames } from '../../utils/jumpToInstantGames';
import type { WidgetContent } from '../LazyWidget';
import { shownKey } from './shownKey';

/** In a venue the first visit begins with a welcome. It has no place on the page. */
export const firstLaunchWidget: WidgetContent = {
  render() {
    if (!mobileconfig.venuo) return;
    const isWelcome = mobileconfig.showVenuoFirstLaunchInstructions && !store.has(shownKey);
    if (isWelcome) messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'firstLaunch' });
    else jumpToInstantGames();
  },
};
