import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { showWork } from 'site/js/utils/loader/Loader';
import { LandingPageView } from 'site/packages/layout/home/views/LandingPageView';
import type { StartOptions } from './StartOptions';

declare module './namespace' {
  interface MobileApp {
    /** Set by a link into a game that came before the home page was there; that page goes on to it. */
    redirectAfterLoad?: string;
  }
}

/** Takes what no package's route takes: home. */
export class AppRouter extends PermissionRouter {
  readonly #landingPage: LandingPageView;
  readonly #scannerTest = lazyView(
    () => import('site/packages/barcodeScannerTestApp/views/MainView'),
    ({ MainView }) => new MainView(this.options),
  );
  readonly #gameTest = lazyView(
    () => import('site/game/einstants/einstantsTestPage/views/TestPageView'),
    ({ TestPageView }) => new TestPageView(this.options),
  );

  constructor(options: StartOptions) {
    super(options);
    this.#landingPage = new LandingPageView(options);
  }

  override permissions(): Record<string, string> {
    return { '*actions': 'View' };
  }

  /** Added before any other route, so that it is tried last. */
  setDefaultRoute() {
    this.route('*actions', this.showLandingPage);
  }

  async showLandingPage() {
    const fragment = Backbone.history.getFragment();
    if (fragment && !gameflowconfigmanager.isReady) {
      // The routes of games and playslips come with the list of games: a reload or a link to one waits for them.
      await showWork(gameflowconfigmanager.isLoaded);
      if (Backbone.history.getFragment() === fragment) Backbone.history.loadUrl(fragment);
      return;
    }
    if (mobileconfig.appMode === 'barcodeScanner') this.#scannerTest((view) => view.changePage());
    else if (mobileconfig.appMode === 'einstants') this.#gameTest((view) => view.changePage());
    else await this.#landingPage.handlePageChange();
  }
}
