/*
 * Starts the games in the order of the content list, then the wager and cart flows, and announces
 * when that is done. initialize hands out one shared promise and returns at once, while start
 * waits for the list in the background. The end is signalled both by isReady, for code that only
 * looks, and by the promise, for code that waits.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { initialize as cashforlife } from 'site/game/cashforlife/main';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { initialize as corvixcash } from 'site/game/corvixcash/main';
import { initialize as shoppingCart } from 'site/game/flows/shoppingCart/main';
import { initialize as wagerFlows } from 'site/game/flows/wizard/main';
import { initialize as keno } from 'site/game/keno/main';
import { initialize as lotto } from 'site/game/lotto/main';
import { initialize as luckyforlife } from 'site/game/luckyforlife/main';
import { initialize as megamillions } from 'site/game/megamillions/main';
import { initialize as pick3 } from 'site/game/pck3/main';
import { initialize as pick4 } from 'site/game/pck4/main';
import { initialize as powerball } from 'site/game/powerball/main';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { readOrder } from 'site/packages/cms/js/readOrder';

/** The games by the names that the list of games has for them. */
const games = new Map<string, (options: StartOptions) => unknown>(
  Object.entries({
    PowerballRouter: powerball,
    MegaRouter: megamillions,
    CashForLifeRouter: cashforlife,
    LottoRouter: lotto,
    CorvixCashRouter: corvixcash,
    Pick3Router: pick3,
    Pick4Router: pick4,
    KenoRouter: keno,
    LuckyForLifeRouter: luckyforlife,
  }),
);

/**
 * A promise runs its callback immediately, so settle is assigned before start can call it. It
 * settles once; further calls change nothing.
 */
let settle: () => void;
const loaded = new Promise<void>((resolve) => {
  settle = resolve;
});

const start = async (options: StartOptions) => {
  // The list is the only thing awaited. From here to settle the code runs without a pause, so no
  // other code sees a half-filled registry between games.
  for (const startGame of await readOrder(mobileconfig.cms.endPoints.gameCarouselOrder, games)) startGame(options);
  wagerFlows(options);
  shoppingCart(options);
  gameflowconfigmanager.isReady = true;
  // Later readers find nothing to wait for, while those already holding the promise are released
  // by the next line.
  gameconfigmanager.whenRegistered = undefined;
  settle();
};

/** Starts the games that the content service lists; carousels and menus show them in the order of that list. */
export const gameflowconfigmanager = {
  /** The games are registered and their routes are there. */
  isReady: false,

  isLoaded: () => loaded,

  initialize(options: StartOptions) {
    console.log('[GameFlowConfigurationManager] loading modules...');
    gameconfigmanager.whenRegistered = loaded;
    void start(options);
  },
};
