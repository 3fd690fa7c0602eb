import { mobileconfig } from 'site/config/MobileConfig';
import { initialize as instantTicket } from 'site/game/instantTicket/main';
import { initialize as barcodeScannerTestApp } from 'site/packages/barcodeScannerTestApp/main';
import { initialize as digitalPlayslip } from 'site/packages/digitalPlayslip/main';
import { initialize as embeddedContent } from 'site/packages/embeddedContent/main';
import { initialize as externalRouter } from 'site/packages/externalRouter/main';
import { initialize as menu } from 'site/packages/layout/menu/main';
import { initialize as maintenance } from 'site/packages/maintenance/main';
import { initialize as networkConnection } from 'site/packages/networkConnection/main';
import { initialize as pointsDrawing } from 'site/packages/PointsDrawing/main';
import { initialize as promotions } from 'site/packages/Promotions/main';
import { initialize as couponsPrizes } from 'site/packages/player/CouponsPrizes/main';
import { initialize as digitalStore } from 'site/packages/player/digitalStore/main';
import { initialize as player } from 'site/packages/player/main';
import { initialize as playersClub } from 'site/packages/playersClub/main';
import { initialize as styleguide } from 'site/packages/styleguide/main';
import { initialize as ticketHistory } from 'site/packages/TicketHistory/main';
import { initialize as winnersMap } from 'site/packages/WinnersMap/main';
import type { StartOptions } from './StartOptions';

/** In the order of their start: of two packages that take the same route the later one gets it. */
const packages = [
  player,
  externalRouter,
  maintenance,
  networkConnection,
  embeddedContent,
  menu,
  digitalStore,
  couponsPrizes,
  winnersMap,
  ticketHistory,
  pointsDrawing,
  playersClub,
  instantTicket,
  promotions,
  digitalPlayslip,
];

export const PackageInit = {
  initialize(options: StartOptions) {
    console.log('[PackageInit] Initialize packages');
    for (const initialize of packages) initialize(options);
    if (mobileconfig.appMode === 'barcodeScanner') barcodeScannerTestApp(options);
    if (import.meta.env.DEV) styleguide(options);
  },
};
