import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { storageOf } from 'site/js/utils/common/store';

const key = 'wasRedirectedOnce';

/** Where the app is to begin with the instant games, home leads there once for each run. */
export const jumpToInstantGames = () => {
  const run = storageOf('sessionStorage');
  if (!mobileconfig.redirectToEIHome || !run || run.getItem(key)) return;
  run.setItem(key, 'true');
  mobileapp.transition = 'fade';
  navutils.redirect('#game/einstants/home');
};
