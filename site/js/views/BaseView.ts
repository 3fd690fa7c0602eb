import Backbone, { type Model } from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { DebugManager } from 'site/js/debugManager/DebugManager';
import { native, whenPluginsAreThere } from 'site/js/native/native';
import { isIos, isPhone } from 'site/js/native/platform';
import type { Direction, TransitionOptions } from 'site/js/native/shell';
import { PageFailedTmpl } from 'site/js/templates/PageFailedTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { transitionmanager } from 'site/js/utils/managers/TransitionManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { checkForFeatureTours } from 'site/packages/featureTourManager/FeatureTourManager';
import { checkRegistrationLevel } from './accessFilters';
import type { ConfirmOptions } from './BaseConfirmPopupView';
import type { PanelSettings } from './BasePanelView';
import { CommonBaseView } from './CommonBaseView';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    /** The device's back button does nothing while this is set. */
    disablebackbutton?: boolean;
    /** Asked before the player leaves the page; forgotten at every switch. */
    backConfirmMessage?: string;
    /** For the next page only: where it slides to, by which transition, and how much of the screen's top stays still. */
    direction?: Direction;
    transition?: string;
    offset?: number;
    /** The page on screen. */
    callbacks: { prev?: Pick<BaseView, 'route' | 'endWaits' | 'onViewRemove' | 'focusContent'> };
  }
}
mobileapp.callbacks = {};

const slideTime = 300;
const doubleTapTime = 250;

/** The result of the work, which never comes once that is over. */
const unless = <T>(isOver: () => boolean, work: Promise<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    work.then(
      (value) => isOver() || resolve(value),
      (reason) => isOver() || reject(reason),
    );
  });

/** Those of the page on screen. */
let classesOnBody = '';

/** A page. Its router makes it once and calls `handlePageChange` at each visit; it is drawn anew each time. */
export abstract class BaseView<
  // biome-ignore lint/suspicious/noExplicitAny: a view takes any model
  M extends Model<any> | undefined = undefined,
> extends CommonBaseView<M> {
  readonly panels: StartOptions['panels'];
  /** For styles around the page: the body bears it while the page is on screen. */
  bodyClass = '';
  hideStatusBar = false;
  transitionName = 'slide';
  transitionOptions: TransitionOptions = { direction: 'left', duration: slideTime, iosdelay: 50, androiddelay: 100 };
  /**
   * The address that opened the page, for as long as it shows what belongs there. The one in the browser is another
   * once the player goes elsewhere.
   */
  route?: string;
  /** Another one each time that the page comes or goes. */
  #switch = {};
  /** Another one with every tap that leaves the page, too. */
  #visit = {};

  constructor(options?: Partial<StartOptions> & { model?: M }) {
    super(options as { model?: M });
    this.panels = options?.panels ?? [];
    const { render } = this;
    this.render = () => this.#draw(render);
  }

  /** Waited for before the page is drawn. */
  doBeforeContentAnimationForNewView?(): Promise<unknown>;

  /**
   * Puts the page on screen; done at once where nothing has to be waited for.
   * Resolves when it is in place, and not at all when it cannot be drawn or the player has gone elsewhere meanwhile.
   */
  changePage(): Promise<void> {
    // What is tapped has the focus; taken from the page with it, it would cost the browser a layout of its own. A popup
    // that lies over both pages keeps it.
    if (!mobileapp.currentPopup) (document.activeElement as HTMLElement | null)?.blur();
    const last = mobileapp.callbacks.prev;
    mobileapp.callbacks.prev = this;
    last?.onViewRemove();
    transitionmanager.startPageTransition();
    mobileapp.disablebackbutton = true;
    this.route = navutils.getCurrentRoute();
    this.subscribeMessageBusEvents();

    const current = {};
    this.#switch = current;
    const hasLeft = () => this.#switch !== current;
    const visit = this.#visit;
    const waits = this.doBeforeContentAnimationForNewView?.();
    const show = () => this.#show();
    const inPlace = waits ? unless(hasLeft, waits).then(show, show) : show();
    let ended = Promise.resolve();
    // What a page finds while it is drawn may lead the player on to another.
    if (inPlace || hasLeft()) ended = unless(hasLeft, inPlace ?? ended).finally(() => this.#afterSwitch());
    else this.#afterSwitch();
    return unless(() => this.#visit !== visit, ended);
  }

  /** The reply to wait for, unless the player has left the page by then: the wait ends with the tap that leaves it. */
  during<T>(work: Promise<T>): Promise<T> {
    const visit = this.#visit;
    return unless(() => this.#visit !== visit, work);
  }

  /** The player goes elsewhere. The page stays on screen until the next one comes. */
  endWaits() {
    this.#visit = {};
  }

  /** The page leaves the screen. */
  onViewRemove() {
    this.#switch = {};
    this.endWaits();
    this.unsubscribeMessageBusEvents();
    this.$clear();
  }

  updateTitle() {
    const titles: Record<string, string> = common.pageTitles;
    document.title = titles[navutils.getCurrentRoute()] || common.genericPageTitle;
  }

  trackPageView() {
    messagebus.publish(EVENTS.ANALYTICS_TRACK_PAGE_VIEW);
  }

  renderPanels(settings: PanelSettings = {}): this {
    for (const panel of this.panels) panel.update(settings);
    return this;
  }

  showInfo(message: string, title?: string, redirectUrl?: string, callback?: () => void) {
    globalmessagenotifier.showInfo(message, title, redirectUrl, callback);
  }

  openConfirmPopup(options: ConfirmOptions) {
    globalmessagenotifier.showConfirmPopup(options);
  }

  /** Shows what was queued for this page. */
  showMessages() {
    globalmessagenotifier.clearMessages();
    globalmessagenotifier.showQueueMessages();
    globalmessagenotifier.clearQueueMessages();
  }

  #show(): Promise<void> | undefined {
    if (!mobileapp.currentPopup) commonutils.hideKeyboard();
    mobileapp.backConfirmMessage = undefined;
    this.$el.removeAttr('style');
    this.trackPageView();

    const slides = mobileconfig.useNativePageTransitions
      ? isPhone() && native.pageTransitions !== undefined
      : $('#pageContent').children().length > 0;
    if (!slides) {
      this.#putInPlace();
      this.render();
      this.#ignoreSecondTap();
      return undefined;
    }
    return mobileconfig.useNativePageTransitions ? this.#slideNatively() : this.#slideByStyle();
  }

  /** That of a double tap would choose what the new page has in the same place. */
  #ignoreSecondTap() {
    this.el.animate({ pointerEvents: ['none', 'none'] }, doubleTapTime);
  }

  /** Every drawing of the page, the first one and all that follow. */
  #draw(render: () => unknown): this {
    const hasFocus = this.el.contains(document.activeElement);
    try {
      render.call(this);
    } catch (error) {
      this.#showFailure(error);
    }
    checkRegistrationLevel(this.$el);
    this.delegateEvents();
    if (hasFocus) this.focusContent();
    return this;
  }

  /** The ways on are the page's own: the header may be what failed. */
  #showFailure(error: unknown) {
    this.endWaits();
    this.route = undefined;
    try {
      // In place of what it says of the page before.
      this.renderPanels({ showNav: true });
    } catch {
      console.log('[BaseView] the header cannot be drawn either');
    }
    this.renderTemplate(PageFailedTmpl(UserError.textOf(error)));
    this.$('button').on('click', () => Backbone.history.loadUrl());
  }

  /**
   * An element that is there already is not moved: that would load its frames anew. The old page is emptied at its
   * next visit.
   */
  #putInPlace() {
    const content = $('#pageContent');
    content.children().not(this.el).detach();
    if (!this.el.isConnected) content.append(this.el);
  }

  /**
   * The plugin slides a picture of the old page away. The new one is drawn meanwhile, unseen, and takes its place just
   * before that starts.
   */
  async #slideNatively() {
    const transitions = native.pageTransitions ?? {};
    const direction = mobileapp.direction ?? this.transitionOptions.direction;
    const options = { ...this.transitionOptions, direction, fixedPixelsTop: this.#fixedPixelsTop(direction) };
    this.transitionName = mobileapp.transition ?? this.transitionName;
    mobileapp.direction = undefined;
    mobileapp.transition = undefined;
    mobileapp.offset = undefined;

    const delay = isIos() ? options.iosdelay - 10 : options.androiddelay - 10;
    const slideStarts = new Promise((resolve) => setTimeout(resolve, delay));
    const slide = transitions[this.transitionName] ?? transitions.slide;
    slide?.(
      options,
      () => undefined,
      (reason) => console.log(`Slide content error: ${reason}`),
    );
    const isNew = !this.el.isConnected;
    if (isNew) $('#pageContent').append(this.el);
    this.render();
    if (isNew) this.$el.css('visibility', 'hidden');
    await slideStarts;
    if (mobileapp.callbacks.prev !== this) return;
    this.$el.css('visibility', '');
    this.#putInPlace();
  }

  #fixedPixelsTop(direction: Direction) {
    let pixels = mobileapp.offset ?? 0;
    const fixed = $('[data-qb-selector="fixed-transition-part"]');
    if (mobileapp.offset === undefined && fixed.length && (direction === 'left' || direction === 'right')) {
      pixels = (fixed.offset()?.top ?? 0) + (fixed.outerHeight() ?? 0);
    }
    return pixels >= window.innerHeight / 1.75 ? 0 : pixels;
  }

  async #slideByStyle() {
    const content = $('#pageContent');
    const leaving = content.children().not(this.el);
    content.css('min-height', window.outerHeight - ($('#header').outerHeight() ?? 0));
    this.$el.removeClass('page-view-content-stage-left').addClass('page-view-content page-view-content-stage-right');
    content.append(this.el);
    this.render();
    const ended = new Promise<void>((resolve) => {
      this.$el.on('transitionend.slide', ({ target }) => target === this.el && resolve());
      // A transition that the web view never reports as ended ends after twice its length.
      setTimeout(resolve, 2 * slideTime);
    });
    await new Promise((resolve) => setTimeout(resolve));
    leaving.addClass('page-view-content-stage-left');
    this.$el.removeClass('page-view-content-stage-right');
    await ended;
    this.$el.off('.slide');
    if (mobileapp.callbacks.prev !== this) return;
    this.#putInPlace();
    mobileapp.disablePageDiv.hide();
  }

  #afterSwitch() {
    transitionmanager.endPageTransition();
    window.scrollTo(0, 0);
    mobileapp.disablebackbutton = false;
    this.updateBodyClass();
    whenPluginsAreThere(() => {
      native.statusBar?.[this.hideStatusBar ? 'hide' : 'show']();
      this.setStatusBarColor();
    });
    this.focusContent();
    this.updateTitle();
    DebugManager.render();
    checkForFeatureTours(this.$el);
  }

  /** Keyboards and screen readers go on at the page's heading, which may stand in the header. */
  focusContent() {
    if (this.el.contains(document.activeElement)) return;
    const heading = this.el.querySelector('h1') ?? document.querySelector<HTMLElement>('#header h1');
    if (!heading) return;
    heading.tabIndex = -1;
    heading.focus({ preventScroll: true });
  }

  updateBodyClass() {
    $(document.body).removeClass(classesOnBody).addClass(this.bodyClass);
    classesOnBody = this.bodyClass;
  }

  /** Dark signs on a light header, light ones on a dark. */
  setStatusBarColor() {
    if (!native.statusBar) return;
    const [red = 0, green = 0, blue = 0] =
      ($('#defaultHeader').css('background-color') ?? '').match(/\d+/g)?.map(Number) ?? [];
    if (Math.round((299 * red + 587 * green + 114 * blue) / 1000) > 125) native.statusBar.styleDefault();
    else native.statusBar.styleLightContent();
  }
}
