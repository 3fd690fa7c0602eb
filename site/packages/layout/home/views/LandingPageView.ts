import { type DynamicFlags, readDynamicFlags } from 'site/game/common/utils/dynamicFlags';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { on } from 'site/js/views/CommonBaseView';
import { LandingPageTmpl } from '../templates/LandingPageTmpl';
import { checkRetiredGames } from '../utils/retiredGames';
import { WidgetManager } from '../utils/WidgetManager';

/** Nothing while nobody is signed in. */
const playerNow = () => (session.isAuthenticated() ? (session.playerMark() ?? '') : undefined);

/** Home: a column of widgets, each filled in its own time. */
export class LandingPageView extends BaseView {
  #flags: DynamicFlags = {};
  /** For whom it is drawn. */
  #player?: string;

  override messageBusEventHandlers() {
    return [
      on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.loginComplete),
      on(EVENTS.SESSION_LOGOUT_COMPLETE, this.forgetPlayer),
    ];
  }

  async handlePageChange() {
    navmanager.reset();
    await this.changePage();
    this.showMessages();
    this.#flags = await this.during(readDynamicFlags());
    this.checkForDepreciatedFavItem();
  }

  override render() {
    this.#player = playerNow();
    this.renderPanels({ showNav: true });
    this.renderTemplate(LandingPageTmpl());
    if (this.#player !== undefined) messagebus.publish(EVENTS.REFRESH_USER_ACCOUNT);
    this.during(this.#fill())
      .then(() => this.#followLink())
      .catch((reason) => console.log('[LandingPageView] no widgets', reason));
    return this;
  }

  /** Who is signed in again at the start has had the page drawn for them already. */
  loginComplete() {
    if (this.#player !== undefined && this.#player === playerNow()) messagebus.publish(EVENTS.REFRESH_USER_ACCOUNT);
    else this.render();
    this.checkForDepreciatedFavItem();
  }

  /** The widgets have dropped what was on its way: the same player's next sign-in draws them anew, too. */
  forgetPlayer() {
    this.#player = undefined;
  }

  /** Removes playslips of games that are no longer sold. */
  checkForDepreciatedFavItem() {
    checkRetiredGames(this.#flags, (descriptionText, closeCallback) =>
      messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'migration', descriptionText, closeCallback }),
    );
  }

  /** Also for a player who has tapped on: where the next page cannot be loaded, this one stays. */
  async #fill() {
    const container = this.el.firstElementChild;
    const widgets = await WidgetManager.getWidgets();
    // A sign-in may have drawn the page anew meanwhile.
    if (!container?.isConnected) return;
    widgets.forEach((widget, index) => {
      Promise.resolve(widget.renderContent(index, container)).catch((reason) =>
        console.log('[LandingPageView]', reason),
      );
    });
  }

  #followLink() {
    const { redirectAfterLoad } = mobileapp;
    mobileapp.redirectAfterLoad = undefined;
    if (redirectAfterLoad) this.redirect(redirectAfterLoad);
  }
}
