import type { Model } from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { DebugManager } from 'site/js/debugManager/DebugManager';
import { type Direction, native, type TransitionOptions } from 'site/js/native/native';
import { isIos, isPhone } from 'site/js/native/platform';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { transitionmanager } from 'site/js/utils/managers/TransitionManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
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
    callbacks: { prev?: Pick<BaseView, 'onViewRemove' | 'focusContent'> };
  }
}
mobileapp.callbacks = {};

const slideTime = 300;

/** A page. Its router makes it once and calls `handlePageChange` at each visit; it is drawn anew each time. */
export abstract class BaseView<
  // biome-ignore lint/suspicious/noExplicitAny: a view takes any model
  M extends Model<any> | undefined = undefined,
> extends CommonBaseView<M> {
  readonly panels: StartOptions['panels'];
  /** Names the page in the body's class `page-<viewName>`. */
  viewName = 'default';
  bodyClass = '';
  hideStatusBar = false;
  transitionName = 'slide';
  transitionOptions: TransitionOptions = { direction: 'left', duration: slideTime, iosdelay: 50, androiddelay: 100 };
  #visit = {};

  constructor(options?: Partial<StartOptions> & { model?: M }) {
    super(options as { model?: M });
    this.panels = options?.panels ?? [];
  }

  /** Waited for before the page is drawn. */
  doBeforeContentAnimationForNewView?(): Promise<unknown>;

  /**
   * Puts the page on screen; done at once where nothing has to be waited for.
   * Resolves when it is in place, and not at all when the player has gone elsewhere meanwhile.
   */
  changePage(): Promise<void> {
    native.screenReader?.isRunning((running) => $(document.body).toggleClass('screen-reader-on', running));
    transitionmanager.startPageTransition();
    // What is tapped has the focus; taken from the page with it, it would cost the browser a layout of its own.
    (document.activeElement as HTMLElement | null)?.blur();
    mobileapp.callbacks.prev?.onViewRemove();
    mobileapp.callbacks.prev = this;
    const visit = {};
    this.#visit = visit;
    this.subscribeMessageBusEvents();
    mobileapp.disablebackbutton = true;

    const waits = this.doBeforeContentAnimationForNewView?.();
    const inPlace = waits
      ? this.during(waits).then(
          () => this.#show(),
          () => this.#show(),
        )
      : this.#show();
    // What a page finds while it is drawn may lead the player on to another.
    if (inPlace || this.#visit !== visit) {
      return this.during(inPlace ?? Promise.resolve(), visit).then(() => this.#afterSwitch());
    }
    this.#afterSwitch();
    return Promise.resolve();
  }

  /** The reply to wait for, unless the player has left the page by then: the wait ends with the visit. */
  during<T>(work: Promise<T>, visit = this.#visit): Promise<T> {
    return new Promise((resolve, reject) => {
      const still = <V>(answer: (value: V) => void) => {
        return (value: V) => {
          if (this.#visit === visit) answer(value);
        };
      };
      work.then(still(resolve), still(reject));
    });
  }

  /** The page leaves the screen. */
  onViewRemove() {
    this.#visit = {};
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
    globalmessagenotifier.clear();
    globalmessagenotifier.showQueueMessages();
    globalmessagenotifier.clearQueueMessages();
  }

  #show(): Promise<void> | undefined {
    commonutils.hideKeyboard();
    mobileapp.backConfirmMessage = undefined;
    this.undelegateEvents();
    this.trackPageView();

    const slides = mobileconfig.useNativePageTransitions
      ? isPhone() && native.pageTransitions !== undefined
      : $('#pageContent').children().length > 0;
    if (!slides) {
      this.#putInPlace();
      this.#draw();
      return undefined;
    }
    return mobileconfig.useNativePageTransitions ? this.#slideNatively() : this.#slideByStyle();
  }

  #draw() {
    this.render();
    checkRegistrationLevel(this.$el);
    this.$el.removeAttr('style');
    this.delegateEvents();
  }

  /**
   * An element that is there already is not moved: that would load its frames anew. The old page is emptied at its
   * next visit.
   */
  #putInPlace() {
    this.$el.attr('cid', this.cid);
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
    this.#draw();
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
    this.$el
      .attr('cid', this.cid)
      .removeClass('page-view-content-stage-left')
      .addClass('page-view-content page-view-content-stage-right');
    content.append(this.el);
    this.#draw();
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
    window.scrollTo(0, 0);
    mobileapp.disablebackbutton = false;
    native.statusBar?.[this.hideStatusBar ? 'hide' : 'show']();
    this.updateBodyClass();
    this.setStatusBarColor();
    this.focusContent();
    this.updateTitle();
    DebugManager.render();
    checkForFeatureTours(this.$el);
    transitionmanager.endPageTransition();
  }

  /** Keyboards and screen readers go on at the top of the page. */
  focusContent() {
    const first = this.el.firstElementChild as HTMLElement | null;
    if (!first || this.el.contains(document.activeElement)) return;
    if (!first.hasAttribute('tabindex')) first.tabIndex = -1;
    first.focus({ preventScroll: true });
  }

  updateBodyClass() {
    const others = [...document.body.classList].filter((name) => !/^(page|header)-/.test(name));
    document.body.className = others.join(' ');
    $(document.body).addClass(`page-${this.viewName} ${this.bodyClass}`);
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
