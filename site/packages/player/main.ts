import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/** The account's pages that are no feature of their own. */
class PlayerAccountRouter extends PermissionRouter {
  readonly #terms = lazyView(
    () => import('./views/MobTermsAndConditionsView'),
    ({ MobTermsAndConditionsView }) => new MobTermsAndConditionsView(this.options),
  );
  readonly #faq = lazyView(
    () => import('./views/FaqView'),
    ({ FaqView }) => new FaqView(this.options),
  );
  readonly #rules = lazyView(
    () => import('./views/OfficialRulesView'),
    ({ OfficialRulesView }) => new OfficialRulesView(this.options),
  );

  override routes() {
    return {
      'player/trmandcond': this.showTerms,
      'player/tandc': this.showTerms,
      'player/mtandcReg': this.showTerms,
      'player/mtandcRegConf': this.showTerms,
      'player/faq': this.showFaq,
      'player/rules': this.showRules,
      'player/faqReg': this.showFaq,
    };
  }

  showTerms() {
    this.#terms((view) => view.handlePageChange());
  }

  showFaq() {
    this.#faq((view) => view.handlePageChange());
  }

  showRules() {
    this.#rules((view) => view.handlePageChange());
  }
}

export const initialize = (options: StartOptions) => new PlayerAccountRouter(options);
