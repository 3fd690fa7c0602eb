import { mobileconfig } from 'site/config/MobileConfig';
import { loader } from 'site/js/utils/loader/Loader';
import { common } from 'site/nls/i18n';

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Says for a moment that the player's changes are saved; resolves when it has been read. */
export const savedShown = async (text: string = common.myInfoSuccessMessage) => {
  await wait(mobileconfig.delayForDisplayingSuccessMessage);
  loader('success', text);
  await wait(mobileconfig.delayForHidingLoader);
  loader('hide');
};
