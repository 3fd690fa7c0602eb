/*
 * Registers one club page, whose address is read from mobileconfig when the callback runs.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { clubPages } from 'site/packages/playersClub/clubPages';

export const initialize = clubPages({
  'player/digitalStoreView': () => ({ url: mobileconfig.vovUrlDigitalStore, title: 'Digital Store', showNav: true }),
});
