/*
 * Starts the feature packages of the app one after another and hands the same options object to
 * each. A fixed list runs first; packages for group play, the scanner test app, the Bluetooth test
 * pages and the style guide follow if the configuration or the build asks for them. Every package
 * module exports a function named `initialize`, so the imports rename them, and importing one does
 * not yet call it. Since a later package wins a shared route, the optional ones take precedence
 * over the whole list.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { initialize as einstants } from 'site/game/einstants/main';
import { initialize as instantTicket } from 'site/game/instantTicket/main';
import { initialize as barcodeScanner } from 'site/packages/barcodeScanner/main';
import { initialize as barcodeScannerTestApp } from 'site/packages/barcodeScannerTestApp/main';
import { initialize as conveniencePush } from 'site/packages/conveniencePush/main';
import { initialize as bleCentralTest } from 'site/packages/debug/bleCentral/main';
import { initialize as blePeripheralTest } from 'site/packages/debug/blePeripheral/main';
import { initialize as debug } from 'site/packages/debug/main';
import { initialize as digitalPlayslip } from 'site/packages/digitalPlayslip/main';
import { initialize as embeddedContent } from 'site/packages/embeddedContent/main';
import { initialize as externalRouter } from 'site/packages/externalRouter/main';
import { initialize as menu } from 'site/packages/layout/menu/main';
import { initialize as maintenance } from 'site/packages/maintenance/main';
import { initialize as networkConnection } from 'site/packages/networkConnection/main';
import { initialize as pointsDrawing } from 'site/packages/PointsDrawing/main';
import { initialize as promotions } from 'site/packages/Promotions/main';
import { initialize as couponsPrizes } from 'site/packages/player/CouponsPrizes/main';
import { initialize as consentsManagement } from 'site/packages/player/consentsManagement/main';
import { initialize as devicesManager } from 'site/packages/player/devicesManager/main';
import { initialize as digitalStore } from 'site/packages/player/digitalStore/main';
import { initialize as gavrels } from 'site/packages/player/gavrels/main';
import { initialize as groupPlay } from 'site/packages/player/groupPlay/main';
import { initialize as kelvra } from 'site/packages/player/kelvra/main';
import { initialize as player } from 'site/packages/player/main';
import { initialize as managePersonalInfo } from 'site/packages/player/managePersonalInfo/main';
import { initialize as messages } from 'site/packages/player/messages/main';
import { initialize as myAccount } from 'site/packages/player/myAccount/main';
import { initialize as myFavorites } from 'site/packages/player/myFavorites/main';
import { initialize as myTransactions } from 'site/packages/player/myTransactions/main';
import { initialize as prepaidCard } from 'site/packages/player/prepaidCard/main';
import { initialize as purchaseTriggers } from 'site/packages/player/purchaseTriggers/main';
import { initialize as register } from 'site/packages/player/register/main';
import { initialize as rewards } from 'site/packages/player/rewards/main';
import { initialize as scanStoreNotify } from 'site/packages/player/scanStoreNotify/main';
import { initialize as sessionLimits } from 'site/packages/player/session/main';
import { initialize as virtualCard } from 'site/packages/player/virtualCard/main';
import { initialize as playersClub } from 'site/packages/playersClub/main';
import { initialize as retailLocator } from 'site/packages/retailLocator/main';
import { initialize as secondChance } from 'site/packages/secondChance/main';
import { initialize as styleguide } from 'site/packages/styleguide/main';
import { initialize as subscriptions } from 'site/packages/subscriptions/main';
import { initialize as ticketHistory } from 'site/packages/TicketHistory/main';
import { initialize as userVouchers } from 'site/packages/venuo/userVouchers/main';
import { initialize as voiceCommands } from 'site/packages/voiceCommandsManager/main';
import { initialize as winnersMap } from 'site/packages/WinnersMap/main';
import { initialize as winningNumbers } from 'site/packages/winningNumbers/main';
import type { StartOptions } from './StartOptions';

/** In the order of their start: of two packages that take the same route the later one gets it. */
const packages = [
  player,
  register,
  managePersonalInfo,
  devicesManager,
  myAccount,
  kelvra,
  prepaidCard,
  sessionLimits,
  messages,
  consentsManagement,
  conveniencePush,
  myFavorites,
  myTransactions,
  subscriptions,
  purchaseTriggers,
  rewards,
  virtualCard,
  userVouchers,
  gavrels,
  externalRouter,
  maintenance,
  networkConnection,
  embeddedContent,
  menu,
  digitalStore,
  couponsPrizes,
  winnersMap,
  retailLocator,
  ticketHistory,
  pointsDrawing,
  playersClub,
  instantTicket,
  einstants,
  promotions,
  barcodeScanner,
  secondChance,
  scanStoreNotify,
  digitalPlayslip,
  winningNumbers,
  voiceCommands,
  debug,
];

/**
 * Backbone puts a new route in front of those it has and takes the first that matches, which is
 * why the later package wins. Moving an entry of the list can therefore change which page an
 * address opens, with no error to show for it.
 */
export const PackageInit = {
  initialize(options: StartOptions) {
    console.log('[PackageInit] Initialize packages');
    // The calls run in turn and their results are not used, so a package that returns a promise is
    // not waited for. An error thrown by one leaves the loop, and the packages behind it do not
    // start.
    for (const initialize of packages) initialize(options);
    // The flags from here on are read once, at the start. Changing one later neither adds a
    // package nor takes one away until `initialize` runs again.
    if (mobileconfig.allowGroupPlay) groupPlay(options);
    // Comes on top of the list and replaces nothing: in this mode `barcodeScanner` and all the
    // others have started already. The mode is compared exactly, capitals included.
    if (mobileconfig.appMode === 'barcodeScanner') barcodeScannerTestApp(options);
    // One flag for both roles, so the pages for the peripheral and the central are there together
    // or not at all.
    if (mobileconfig.enableBleTestpage) {
      blePeripheralTest(options);
      bleCentralTest(options);
    }
    // Vite puts a constant in place of `import.meta.env.DEV`, false in a production build, so no
    // setting can bring the style guide back there. As the last to start, it wins any route it
    // shares with another package.
    if (import.meta.env.DEV) styleguide(options);
  },
};
