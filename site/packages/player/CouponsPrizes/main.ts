/*
 * Hands `clubPages` one route, with its address from the configuration and the account page behind
 * its back button.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { clubPages } from 'site/packages/playersClub/clubPages';

export const initialize = clubPages({
  'player/couponsPrizesView': () => ({
    url: mobileconfig.vovUrlCouponsPrizes,
    title: 'Coupons / Prizes',
    encryptToken: true,
    backUrl: '#myAccount',
  }),
});
