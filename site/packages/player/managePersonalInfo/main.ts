/*
 * Maps the addresses under `player/managepersonalinfo` to the pages where players see or change
 * their own data. A route leads to a `show…` method, which asks its `lazyView` field for the view
 * and passes a callback that opens the page. The view modules sit behind `import()` functions, so
 * loading this router does not load them. `routesOf` is the single list of routes: both the
 * routing table and the permissions are built from it. `initialize` creates the router with the
 * start options, which are then handed on to the views.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/**
 * Shared prefix of the routes, without a leading slash or `#`.
 */
const base = 'player/managepersonalinfo';

/** One page for each thing that the player can change. */
class ManagePersonalInfoRouter extends PermissionRouter {
  /**
   * Serves both the mailing and the billing address; `#showAddress` tells the view which one
   * before the page opens.
   */
  readonly #address = lazyView(
    () => import('./views/ManageAddressView'),
    ({ ManageAddressView }) => new ManageAddressView(this.options),
  );
  readonly #citizenship = lazyView(
    () => import('./views/ManageCitizenshipView'),
    ({ ManageCitizenshipView }) => new ManageCitizenshipView(this.options),
  );
  readonly #closeAccount = lazyView(
    () => import('./views/CloseYourAccountView'),
    ({ CloseYourAccountView }) => new CloseYourAccountView(this.options),
  );
  readonly #contacts = lazyView(
    () => import('./views/ManageContactsView'),
    ({ ManageContactsView }) => new ManageContactsView(this.options),
  );
  /**
   * One view for two routes: `showName` and `showDateOfBirth` differ only in the key they pass to
   * `handlePageChange`.
   */
  readonly #fact = lazyView(
    () => import('./views/PersonalFactView'),
    ({ PersonalFactView }) => new PersonalFactView(this.options),
  );
  readonly #gender = lazyView(
    () => import('./views/ManageGenderView'),
    ({ ManageGenderView }) => new ManageGenderView(this.options),
  );
  readonly #language = lazyView(
    () => import('./views/ManageLanguageView'),
    ({ ManageLanguageView }) => new ManageLanguageView(this.options),
  );
  readonly #mail = lazyView(
    () => import('./views/ManageMailView'),
    ({ ManageMailView }) => new ManageMailView(this.options),
  );
  readonly #messages = lazyView(
    () => import('./views/MessagePreferencesView'),
    ({ MessagePreferencesView }) => new MessagePreferencesView(this.options),
  );
  readonly #mobilePreferences = lazyView(
    () => import('./views/MobilePreferencesView'),
    ({ MobilePreferencesView }) => new MobilePreferencesView(this.options),
  );
  readonly #nickname = lazyView(
    () => import('./views/ManageNameView'),
    ({ ManageNameView }) => new ManageNameView(this.options),
  );
  readonly #notifications = lazyView(
    () => import('./views/NotificationPreferencesView'),
    ({ NotificationPreferencesView }) => new NotificationPreferencesView(this.options),
  );
  readonly #security = lazyView(
    () => import('./views/SecurityInfoView'),
    ({ SecurityInfoView }) => new SecurityInfoView(this.options),
  );

  /**
   * Touches no private field, only methods on the prototype, so it also works before the
   * `lazyView` fields have been set up.
   */
  override routes() {
    return routesOf(this);
  }

  /**
   * Gives each route the permission `Edit`, for example `{ 'player/managepersonalinfo/address':
   * 'Edit' }`. Taking the keys from `routesOf` means that a new route cannot be left without a
   * permission.
   */
  override permissions() {
    return Object.fromEntries(Object.keys(routesOf(this)).map((route) => [route, 'Edit']));
  }

  showSecurity() {
    this.#security((view) => view.handlePageChange());
  }

  showNotifications() {
    this.#notifications((view) => view.handlePageChange());
  }

  /**
   * Opened through `changePage`, as this view reads no record and only renders its text.
   */
  showCloseAccount() {
    this.#closeAccount((view) => view.changePage());
  }

  showMessagePreferences() {
    this.#messages((view) => view.handlePageChange());
  }

  showMobilePreferences() {
    this.#mobilePreferences((view) => view.changePage());
  }

  showAddress() {
    this.#showAddress(true);
  }

  showBillingAddress() {
    this.#showAddress(false);
  }

  showContacts() {
    this.#contacts((view) => view.handlePageChange());
  }

  showLanguage() {
    this.#language((view) => view.handlePageChange());
  }

  showMail() {
    this.#mail((view) => view.handlePageChange());
  }

  showName() {
    this.#fact((view) => view.handlePageChange('name'));
  }

  showDateOfBirth() {
    this.#fact((view) => view.handlePageChange('dateOfBirth'));
  }

  showNickname() {
    this.#nickname((view) => view.handlePageChange());
  }

  showCitizenship() {
    this.#citizenship((view) => view.handlePageChange());
  }

  showGender() {
    this.#gender((view) => view.handlePageChange());
  }

  /**
   * The kind has to be set before `handlePageChange`, because the view picks its heading, fields
   * and stored address by it. Both address routes set it, so neither depends on what the other one
   * left behind.
   */
  #showAddress(isMailing: boolean) {
    this.#address((view) => {
      view.isMailingAddressEditNeeded(isMailing);
      return view.handlePageChange();
    });
  }
}

/**
 * The methods are handed over unbound and they read private fields, so whoever calls them must do
 * so with the router as `this`; otherwise they throw a TypeError. Two routes lead to the mobile
 * preferences, and the optional tail of the first is not used by the method. As a `const` below
 * the class, this must be evaluated before a router is created.
 */
const routesOf = (router: ManagePersonalInfoRouter) => ({
  [`${base}/securityInfo`]: router.showSecurity,
  [`${base}/notificationPreferences`]: router.showNotifications,
  [`${base}/closeYourAccount`]: router.showCloseAccount,
  [`${base}/messagePreferences`]: router.showMessagePreferences,
  [`${base}/mobile(/*route)`]: router.showMobilePreferences,
  [`${base}/mobilePreferencesOptin`]: router.showMobilePreferences,
  [`${base}/address`]: router.showAddress,
  [`${base}/billingaddress`]: router.showBillingAddress,
  [`${base}/contacts`]: router.showContacts,
  [`${base}/language`]: router.showLanguage,
  [`${base}/mailaddress`]: router.showMail,
  [`${base}/name`]: router.showName,
  [`${base}/nickname`]: router.showNickname,
  [`${base}/citizenship`]: router.showCitizenship,
  [`${base}/dateOfBirth`]: router.showDateOfBirth,
  [`${base}/gender`]: router.showGender,
});

export const initialize = (options: StartOptions) => new ManagePersonalInfoRouter(options);
