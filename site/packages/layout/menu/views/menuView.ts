/*
 * Draws the menu page and answers its taps. Each drawing reads the session anew, so the message of
 * a completed sign-in only has to call render. The keno countdown keeps its end time outside the
 * markup and is put back after each drawing. What later pages need to find their way back is left
 * in mobileapp and navmanager before the redirect.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { openTicketScanner } from 'site/js/utils/session/openTicketScanner';
import { session } from 'site/js/utils/session/Session';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { MenuBaseTmpl } from 'site/packages/layout/menu/templates/MenuBaseTmpl';
import { KenoCountdown } from './KenoCountdown';
import { MenuBaseView } from './MenuBaseView';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    /** Where the account page leads back to. */
    backToMenu?: string;
  }
}

export class MenuView extends MenuBaseView {
  override transitionOptions = { direction: 'down' as const, duration: 300, iosdelay: 50, androiddelay: 100 };
  /**
   * Looks the list up at each call, since a redraw replaces it; before the first drawing there is
   * none.
   */
  readonly #kenoCountdown = new KenoCountdown(() => this.el.querySelector('#quick-menu'));

  /**
   * Listens from the moment the view is made. A draw announced before the menu is drawn only sets
   * the end time, and the next render shows the tile if time is left.
   */
  constructor(...options: ConstructorParameters<typeof MenuBaseView>) {
    super(...options);
    messagebus.subscribe(EVENTS.KENO_MENU_UPCOMING_EVENT, this, this.showKenoItem);
  }

  /**
   * An action tile of the quick menu matches two of these, the link mark and its own selector, so
   * one tap runs both handlers.
   */
  override events(): Record<string, (event: ViewEvent) => void> {
    return {
      'click [data-qb="menuNavLink"]': this.menuClick,
      'click [data-qb-selector="subMenu"]': this.showSubMenu,
      'click [data-qb-selector="menuAccordionTrigger"]': this.showAccordionMenu,
      'click [data-qb-selector="logoutLink"]': this.logout,
      'click [data-qb-selector="upgradeToken"]': this.showUpgradeToken,
      'click [data-qb-selector="goToMyAccount"]': this.goToMyAccount,
      'click [data-qb-selector="goToScanTicket"]': this.goToScanTicket,
    };
  }

  override messageBusEventHandlers() {
    return [
      on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.render),
      on(EVENTS.POPUP_HAS_CLOSED, named({ hideStatusBar: () => native.statusBar?.hide() })),
    ];
  }

  override render(): this {
    // For the device's back button.
    this.renderPanels({ ...this.headerSettings, backUrl: mobileapp.menuCloseURL, hideBackButton: true });
    this.renderTemplate(
      MenuBaseTmpl({ isAuthenticated: session.isAuthenticated(), voucherLogin: session.anonymousVoucherLogin }),
    );
    // Must follow renderTemplate, which brings the list that the tile is put into.
    this.#kenoCountdown.show();
    return this;
  }

  /** Reports the choice and forgets where the last pages wanted to return to; a link then opens its page. */
  menuClick(event: ViewEvent) {
    // Keeps the browser from following the href by itself; the redirect at the end does it.
    event.preventDefault();
    const link = event.currentTarget;
    // Action tiles are buttons without an href and give an empty route.
    const route = link.getAttribute('href') ?? '';
    SiteAnalyticsManager.trackMenuClick(route, link.id);
    // The current route has to be read before the redirect: from the menu, Winning Numbers gets
    // #menu as its way back.
    if ('dontResetNavmanager' in link.dataset) navmanager.backButtonUrl = navutils.getCurrentRoute();
    else navmanager.reset();
    navutils.redirect(route);
  }

  /**
   * Turns data-qb-template into the route, PlayerClubTmpl into #menu/submenu/PlayerClubTmpl. The
   * direction is set first, so that it stands when the page changes.
   */
  showSubMenu({ currentTarget }: ViewEvent) {
    mobileapp.direction = 'left';
    navutils.redirect(`#menu/submenu/${currentTarget.dataset.qbTemplate}`);
  }

  showAccordionMenu({ currentTarget }: ViewEvent) {
    // The state after the tap: 'false' on the button gives true here, and the list is shown.
    const isOpen = currentTarget.getAttribute('aria-expanded') !== 'true';
    currentTarget.setAttribute('aria-expanded', String(isOpen));
    this.$('[data-qb-selector="menuAccordion"]').prop('hidden', !isOpen);
  }

  goToMyAccount() {
    mobileapp.backToMenu = '#menu';
    navutils.redirect('#myAccount');
  }

  /** Checked tickets belong to a player. */
  goToScanTicket() {
    openTicketScanner();
  }

  /**
   * The popup is asked for only once the token has arrived; a failure ends in showError and leaves
   * the page as it is.
   */
  async showUpgradeToken() {
    try {
      const playerToken = await externalservicemanager.getUpgradeToken();
      messagebus.publish(EVENTS.OPEN_POPUP, {
        popupClass: 'playerUpgradeToken',
        createElTemplateParams: { playerToken },
      });
    } catch (reason) {
      this.showError(reason);
    }
  }

  async logout() {
    // Comes before the question, so the places to return to are forgotten whatever the answer.
    navmanager.reset();
    const question = {
      data: { body: common.confirmLogout, confirmButtonLabel: 'OK', cancelButtonLabel: 'CANCEL', sideBySide: true },
    };
    if (await ask('confirm', question)) navutils.redirect('#logout');
  }

  /**
   * Takes milliseconds from now; a later message replaces the end time.
   */
  showKenoItem(left: number) {
    this.#kenoCountdown.start(left);
  }
}
