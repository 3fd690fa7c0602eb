/*
 * Sets up the winners map as a players club page, with its token encrypted and the navigation
 * shown.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { clubPages } from 'site/packages/playersClub/clubPages';

export const initialize = clubPages({
  winnersMapView: () => ({
    url: mobileconfig.vovUrlWinnersMap,
    title: 'WINNERS MAPS',
    encryptToken: true,
    showNav: true,
  }),
});
