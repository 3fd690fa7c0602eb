import $ from 'jquery';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import { PopupContainer } from 'site/js/templates/PopupContainer';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { cover, elementFrom, setHtml } from 'site/js/utils/common/dom';
import { clean, html, type Markup } from 'site/js/utils/common/html';
import { removeAfterMotion } from 'site/js/utils/common/motion';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { checkForFeatureTours } from 'site/packages/featureTourManager/FeatureTourManager';
import { CommonBaseView } from './CommonBaseView';

/** Popups by the name they are asked for with, and what each takes beside the common options. Declared by each popup. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the popups
export interface PopupClasses {}

export interface PopupOptions<Params = unknown> {
  /** What the popup's markup is made from; `showPopupContainerCloseButton: false` leaves the close control out. */
  createElTemplateParams?: Params & { showPopupContainerCloseButton?: boolean };
  /** Close the popup that is open first, or else wait until no other is open or on its way. */
  forceClose?: boolean;
  /** It waits its turn while another one opens, and then no other takes its place. */
  required?: boolean;
  /** Runs when the popup is on the page. */
  onOpen?: () => void;
  /** Runs at every closing of the popup, also when another one takes its place, and when it never opens. */
  cancelCallback?: () => void;
}

/** Of a popup that cannot be drawn without its parameters. */
export interface PopupOptionsWith<Params> extends PopupOptions<Params> {
  createElTemplateParams: NonNullable<PopupOptions<Params>['createElTemplateParams']>;
}

export type PopupRequest = {
  [Name in keyof PopupClasses]: { popupClass: Name } & PopupOptions & PopupClasses[Name];
}[keyof PopupClasses];

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    currentPopup?: BasePopupView;
  }
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    'popup:openPopup': PopupRequest;
    'popup:closeHasPopup': { popupName?: string };
  }
}

/** W warning, E error, I information. */
type NoticeType = 'W' | 'E' | 'I';
const noticeStyles: Record<NoticeType, string> = { W: 'popup-warning', E: 'popup-error', I: 'popup-info' };

/**
 * The popup goes as it came. It is out of reach at once, but lies over the page until it has gone: the second tap of two
 * quick ones hits nothing there.
 */
const leave = (container: HTMLElement) => {
  $(container).removeClass('in').attr('aria-hidden', 'true').children().prop('inert', true);
  void removeAfterMotion(container);
};

/** A dialog over the page. Asked for over the bus, made for one opening by the popup manager. */
export abstract class BasePopupView<Options extends PopupOptions = PopupOptions> extends CommonBaseView {
  /** Styles the container: `popup popup--<type>`. */
  popupType = 'standard';
  /** Sent with the notice that the popup has closed. */
  popupName?: string;
  /** Resolves when the popup is gone. */
  readonly popupRemoved: Promise<void>;
  #removed: () => void = () => undefined;
  #container: HTMLElement | undefined;
  #uncover: () => void = () => undefined;
  #opener: Element | null = null;
  readonly #notices = new Map<string, NoticeType>();

  constructor(readonly options: Options = {} as Options) {
    super();
    this.popupRemoved = new Promise((resolve) => {
      this.#removed = resolve;
    });
  }

  /** Waited for before the popup is drawn, for what its markup needs. */
  beforeOpen?(): Promise<unknown>;

  /** The popup's markup. */
  abstract getTemplate(): Markup;

  get isOpen() {
    return this.#container !== undefined;
  }

  /** Draws the popup; it is not on the page yet. */
  createEl() {
    this.renderTemplate(this.getTemplate());
  }

  /** Puts the popup on the page. What extends it finds all of the popup there after `super.open()`. */
  open() {
    // Hiding the keyboard takes the focus away.
    this.#opener = document.activeElement;
    native.statusBar?.hide();
    commonutils.hideKeyboard();
    this.subscribeMessageBusEvents();
    mobileapp.currentPopup = this;
    mobileapp.disablebackbutton = true;

    const container = elementFrom(PopupContainer({ type: this.popupType, hasCloseButton: this.hasCloseButton }));
    this.#container = container;
    $(container).find('[data-qb-selector="popupContent"]').append(this.el);
    $('#container').append(container);
    this.delegateEvents();
    $(container).on('click', '[data-qb-selector="popupClose"]', () => this.closePopup());
    $(document).on(`keydown.${this.cid}`, (event) => {
      if (event.key === 'Escape') this.dismiss();
    });

    $(document.body).addClass('popup-open');
    this.#uncover = cover(container);
    // The first frame draws the popup where its way in starts.
    requestAnimationFrame(() => container.classList.add('in'));
    this.#focus(container);
    checkForFeatureTours($(container));
    this.options.onOpen?.();
  }

  /** What the popup's own close controls do. */
  closePopup() {
    this.close();
  }

  /** What Escape and the device's back button do. */
  dismiss() {
    if (this.canBeDismissed) this.closePopup();
  }

  close(cancelled = true) {
    if (!this.#container) return;
    this.unsubscribeMessageBusEvents();
    $(document).off(`.${this.cid}`);
    commonutils.hideKeyboard();
    native.statusBar?.show();
    this.undelegateEvents();
    this.stopListening();
    leave(this.#container);
    this.#container = undefined;

    mobileapp.currentPopup = undefined;
    mobileapp.disablebackbutton = false;
    $(document.body).removeClass('popup-open');
    this.#uncover();
    this.#giveFocusBack();

    this.#removed();
    messagebus.publish(EVENTS.POPUP_HAS_CLOSED, { popupName: this.popupName });
    if (cancelled) this.options.cancelCallback?.();
  }

  get hasCloseButton() {
    return this.options.createElTemplateParams?.showPopupContainerCloseButton !== false;
  }

  get required() {
    return this.options.required === true;
  }

  /** A popup in which something runs may ask Escape and the device's back button to leave it alone. */
  get canBeDismissed() {
    return !this.required;
  }

  /** Where the popup shows its notices. */
  get notificationsArea() {
    return this.$('#message');
  }

  /** Each text stands there once. */
  addNotification(text: string, type: NoticeType) {
    this.#notices.set(text, type);
    this.#showNotices();
  }

  removeNotification(text: string) {
    this.#notices.delete(text);
    this.#showNotices();
  }

  clearNotifications() {
    this.#notices.clear();
    this.#showNotices();
  }

  #showNotices() {
    setHtml(
      this.notificationsArea,
      html`${Array.from(
        this.#notices,
        ([text, type]) => html`<div class="popup-notification ${noticeStyles[type]}">${clean(text)}</div>`,
      )}`,
    );
  }

  /** To where the player was, or to the page that has come meanwhile. */
  #giveFocusBack() {
    if (this.#opener instanceof HTMLElement) this.#opener.focus({ preventScroll: true });
    if (document.activeElement?.matches('body, [inert] *')) mobileapp.callbacks.prev?.focusContent();
  }

  #focus(container: HTMLElement) {
    const target =
      container.querySelector<HTMLElement>('[autofocus], h1, h2, h3') ??
      container.querySelector<HTMLElement>('.popup__text') ??
      container.querySelector<HTMLElement>('[data-qb-selector="popupClose"]');
    if (!target) return;
    if (!target.matches('button, input, a[href]')) target.tabIndex = -1;
    target.focus({ preventScroll: true });
  }
}
