import $ from 'jquery';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { ScanStoreNotifyManager } from 'site/packages/player/scanStoreNotify/utils/ScanStoreNotifyManager';
import { startCountdowns } from 'site/packages/player/scanStoreNotify/utils/startCountdowns';
import { RememberedContent } from '../RememberedContent';
import { carouselTagline } from '../strip';
import { myTicketsWidgetTmpl, type UpcomingTicket } from './myTicketsWidgetTmpl';

type Tickets = readonly UpcomingTicket[];

/** The next draws of the player's stored tickets. */
class MyTicketsWidget extends RememberedContent<Tickets> {
  #phone?: Promise<void>;
  #player?: string;

  constructor() {
    super();
    messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, this, this.forget);
  }

  /** A sign-in is also told of when the app starts with the player that it had: those tickets may be on their way. */
  override render(section: HTMLElement) {
    const player = session.playerMark();
    if (player !== this.#player) this.forget();
    this.#player = player;
    return super.render(section);
  }

  async read(): Promise<Tickets> {
    if (!session.isAuthenticated() && !session.convenienceLogin) await this.#phoneIsKnown();
    return ScanStoreNotifyManager.getUpcomingWagers();
  }

  template(tickets: Tickets) {
    return myTicketsWidgetTmpl({ tickets });
  }

  listen() {}

  override start(section: HTMLElement) {
    carouselTagline(section);
    startCountdowns($(section));
  }

  /** Where nobody signs in the platform knows the phone, some time after the start. */
  #phoneIsKnown() {
    this.#phone ??= new Promise((resolve) => {
      messagebus.subscribe(EVENTS.SESSION_LOGINPLM_ALL_PROCESSES_COMPLETE, this, named({ goOn: () => resolve() }));
    });
    return this.#phone;
  }
}

export const myTicketsWidget = new MyTicketsWidget();
