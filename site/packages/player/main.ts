/*
 * Maps the addresses of the account's pages to their views and starts the two club pages beside
 * them. A route calls a show method, which gets its view through lazyView and tells it to change
 * the page, passing on what the route captured. Contact is the exception: its view is built with
 * the router, so that it works without a network. Balance and wallet share a helper that also
 * refreshes the money.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { inBackground } from 'site/js/utils/common/inBackground';
import { quietly } from 'site/js/utils/loader/Loader';
import type { BaseView } from 'site/js/views/BaseView';
import { refreshBalance } from 'site/packages/player/mobilePayment/utils/refreshBalance';
import { clubPages } from 'site/packages/playersClub/clubPages';
import { ContactUsView } from './views/ContactUsView';

/** What was won since the account was read belongs to it, too. */
const showMoney = (view: BaseView) => {
  // The page comes first with what is already known; the refresh runs beside it and does not hold
  // it up. The function itself is passed to quietly, not a promise already under way.
  void view.changePage();
  inBackground('PlayerAccountRouter', quietly(refreshBalance));
};

/** The account's pages that are no feature of their own. */
class PlayerAccountRouter extends PermissionRouter {
  /**
   * The import stands inside a function, so building the router does not fetch the view's code.
   * The second function makes the view from the loaded module with the router's options. The other
   * lazy views follow the same pattern.
   */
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

  readonly #changePassword = lazyView(
    () => import('./views/ChangePasswordView'),
    ({ ChangePasswordView }) => new ChangePasswordView(this.options),
  );
  readonly #forgottenPassword = lazyView(
    () => import('./forgotPassword/views/ResetPasswordEmailView'),
    ({ ResetPasswordEmailView }) => new ResetPasswordEmailView(this.options),
  );
  readonly #securityQuestion = lazyView(
    () => import('./forgotPassword/views/ResetPasswordQuestionView'),
    ({ ResetPasswordQuestionView }) => new ResetPasswordQuestionView(this.options),
  );
  readonly #newPassword = lazyView(
    () => import('./forgotPassword/views/ResetPasswordNewPasswordView'),
    ({ ResetPasswordNewPasswordView }) => new ResetPasswordNewPasswordView(this.options),
  );

  readonly #balance = lazyView(
    () => import('./views/BalanceView'),
    ({ BalanceView }) => new BalanceView(this.options),
  );
  /** Made at the start: without a network its code could not be fetched. */
  readonly #contact = new ContactUsView(this.options);
  /**
   * One view for three routes; the name given to handlePageChange tells it which text to show.
   */
  readonly #information = lazyView(
    () => import('./views/InformationView'),
    ({ InformationView }) => new InformationView(this.options),
  );
  readonly #limits = lazyView(
    () => import('./manageLimits/views/manageLimitsView'),
    ({ ManageLimitsView }) => new ManageLimitsView(this.options),
  );
  readonly #notifications = lazyView(
    () => import('./notificationPreferences/views/notificationPreferencesView'),
    ({ NotificationPreferencesView }) => new NotificationPreferencesView(this.options),
  );
  readonly #networks = lazyView(
    () => import('./views/SupportedNetworksView'),
    ({ SupportedNetworksView }) => new SupportedNetworksView(this.options),
  );
  readonly #settings = lazyView(
    () => import('./views/AppSettingsView'),
    ({ AppSettingsView }) => new AppSettingsView(this.options),
  );
  readonly #wallet = lazyView(
    () => import('./views/WalletBalanceView'),
    ({ WalletBalanceView }) => new WalletBalanceView(this.options),
  );
  readonly #winners = lazyView(
    () => import('./views/GlobalRecentWinnersView'),
    ({ GlobalRecentWinnersView }) => new GlobalRecentWinnersView(this.options),
  );

  /**
   * The handlers are methods of the prototype, which exist even while a base constructor runs. The
   * private fields are set only after that constructor returns, so handlers may use them when
   * called, but this table must not read them.
   */
  override routes() {
    return {
      'player/managelimits(/:tabIndex)': this.showLimits,
      'player/notificationPreferences': this.showNotificationPreferences,
      'player/balance': this.showBalance,
      'player/walletbalance': this.showWallet,
      'player/appSettings': this.showSettings,
      'player/responsibleGaming': this.showResponsibleGaming,
      'player/privacy': this.showPrivacy,
      'player/privacyReg': this.showPrivacy,
      'player/mobilePreferencesPrivacy': this.showPrivacy,
      'player/howtoplay': this.showHowToPlay,
      'player/supportedNetworks': this.showNetworks,
      'player/contact': this.showContact,
      'player/winnersGallery': this.showWinners,
      'player/changePassword': this.showChangePassword,
      'player/resetPassword/email': this.showForgottenPassword,
      'player/resetPassword/question/:questionId/:question/:email': this.showSecurityQuestion,
      'player/resetPassword/newPassword/:token': this.showNewPassword,
      'player/trmandcond': this.showTerms,
      'player/tandc': this.showTerms,
      'player/mtandcReg': this.showTerms,
      'player/mtandcRegConf': this.showTerms,
      'player/faq': this.showFaq,
      'player/rules': this.showRules,
      'player/faqReg': this.showFaq,
    };
  }

  /**
   * The keys repeat the patterns of routes() letter for letter, the optional part included. A
   * pattern changed there has to be changed here too, or its entry no longer belongs to a route.
   */
  override permissions() {
    return {
      'player/managelimits(/:tabIndex)': 'Edit',
      'player/notificationPreferences': 'Edit',
      'player/changePassword': 'Edit',
      'player/balance': 'Edit',
    };
  }

  /**
   * Goes together with the contact view being built at the start: marking a page as offline helps
   * only if its code is already loaded.
   */
  override network(): ReturnType<PermissionRouter['network']> {
    return { 'player/contact': 'offline' };
  }

  showLimits(tabIndex?: string | null) {
    // Backbone passes null for an optional part that is missing, and the view gets undefined
    // instead. So player/managelimits gives undefined, and player/managelimits/1 gives the text
    // '1', not a number.
    this.#limits((view) => view.handlePageChange(tabIndex ?? undefined));
  }

  showNotificationPreferences() {
    this.#notifications((view) => view.changePage());
  }

  showBalance() {
    // The helper takes the view as its argument, so it serves as the callback here and for the
    // wallet.
    this.#balance(showMoney);
  }

  showWallet() {
    this.#wallet(showMoney);
  }

  showSettings() {
    this.#settings((view) => view.changePage());
  }

  showResponsibleGaming() {
    this.#information((view) => view.handlePageChange('responsibleGaming'));
  }

  showPrivacy() {
    this.#information((view) => view.handlePageChange('privacy'));
  }

  showHowToPlay() {
    this.#information((view) => view.handlePageChange('howToPlay'));
  }

  showNetworks() {
    this.#networks((view) => view.changePage());
  }

  showContact() {
    // The view is at hand, so the page changes within this call instead of after an import.
    return this.#contact.changePage();
  }

  showWinners() {
    this.#winners((view) => view.handlePageChange());
  }

  showChangePassword() {
    this.#changePassword((view) => view.changePage());
  }

  showForgottenPassword() {
    this.#forgottenPassword((view) => view.changePage());
  }

  /**
   * The parameters come in the order of the route: question id, question, email. Backbone decodes
   * each one, and a named part ends at a slash, so a question with a slash in it must be encoded
   * in the link.
   */
  showSecurityQuestion(id: string, question: string, email: string) {
    this.#securityQuestion((view) => view.handlePageChange(id, question, email));
  }

  showNewPassword(token: string) {
    this.#newPassword((view) => view.handlePageChange(token));
  }

  /**
   * Four routes lead here, and the call does not tell the view which of them was opened.
   */
  showTerms() {
    this.#terms((view) => view.handlePageChange());
  }

  showFaq() {
    // Serves both player/faq and player/faqReg.
    this.#faq((view) => view.handlePageChange());
  }

  showRules() {
    this.#rules((view) => view.handlePageChange());
  }
}

/** A code of 26 characters bears the state's number before the code that the club knows. */
const webCodeOf = (code: string) => (code.length === 26 && code.startsWith('4402') ? code.slice(4) : code);

/**
 * Each entry is a function, so the configuration and the club data are read when it is called and
 * not while this module loads. Only the club link has a permission in the second table.
 */
const club = clubPages(
  {
    'player/playerClubLink': () => {
      const { code, type } = mobileapp.playerClub;
      // A code of 26 characters that starts with 4402 goes out with its last 22; one of another
      // length or start goes out whole. URLSearchParams encodes both values.
      const query = new URLSearchParams({ webcode: webCodeOf(code), type });
      // The question mark is added here, so the configured address must come without a query of
      // its own.
      return { url: `${mobileconfig.vovUrlScanticket}?${query}`, title: 'Players Club', showNav: true };
    },
    'player/orderHistoryView': () => ({
      url: mobileconfig.vovUrlOrderHistory,
      title: 'Order History',
      backUrl: '#myAccount',
    }),
  },
  { 'player/playerClubLink': 'Logged' },
);

export const initialize = (options: StartOptions) => {
  // Nobody needs to keep the router: its handlers are registered with Backbone's history, which
  // keeps it alive.
  new PlayerAccountRouter(options);
  club(options);
};
