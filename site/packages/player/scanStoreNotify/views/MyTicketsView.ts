/*
 * Shows a player's tickets by draw day, under one tab for upcoming draws and one for past ones,
 * and asks a visitor to sign in instead. Opening or reloading the page renders the frame first,
 * then reads the tickets into ticketsCollection and sets up the tabs. Opening a tab sets #list and
 * builds a new filter; #show then groups the chosen tickets into days, cuts them into parts and
 * hands these to the scroll widget. Reads can be overtaken by a redraw or a change of tab, so the
 * code checks after waiting that its place is still in use.
 */
import $ from 'jquery';
import type { PlayerTicketModel } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { PagedRecords } from 'site/js/utils/common/pages';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { BaseView } from 'site/js/views/BaseView';
import { on } from 'site/js/views/CommonBaseView';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';
import { common } from 'site/nls/i18n';
import { MyTicketsFilterWidget, type TicketFilter } from '../filters/utils/MyTicketsFilterWidget';
import { MyTicketsTmpl, NoTicketFitsTmpl, SignInTmpl, SkeletonTmpl, TicketListTmpl } from '../templates/MyTicketsTmpl';
import { PastDrawsListTmpl } from '../templates/PastDrawsListTmpl';
import { UpcomingDrawsListTmpl } from '../templates/UpcomingDrawsListTmpl';
import { isVisitor } from '../utils/isVisitor';
import { type DrawDay, ScanStoreNotifyManager } from '../utils/ScanStoreNotifyManager';
import { startCountdowns } from '../utils/startCountdowns';

/**
 * What sets one tab apart from the other, so that #show can serve both. The template must also
 * take an empty list, which is how a tab without draws is shown.
 */
interface DrawsList {
  daysOf(tickets: readonly PlayerTicketModel[]): readonly DrawDay[];
  template(days: readonly DrawDay[]): Markup;
}

/**
 * Called from here on without its class in front, so it must not depend on `this`.
 */
const { getParsedUpcomingAndPastWagers } = ScanStoreNotifyManager;

const upcomingDraws: DrawsList = {
  daysOf: (tickets) => getParsedUpcomingAndPastWagers(tickets).upcomingWagers,
  template: UpcomingDrawsListTmpl,
};
const pastDraws: DrawsList = {
  daysOf: (tickets) => getParsedUpcomingAndPastWagers(tickets).pastWagers,
  template: PastDrawsListTmpl,
};

const openScanner = () =>
  messagebus.publish(EVENTS.OPEN_POPUP, {
    popupClass: 'scanTicket',
    createElTemplateParams: { addMoreTickets: false },
  });

/** So many tickets are drawn at once. */
const partLength = 30;

/** The days, cut where a part is full: what is left of a day goes on in the next part, without its name. */
const inParts = (days: readonly DrawDay[]) => {
  // With days of 20 and 25 tickets, the first part gets 20 and 10, and the second gets the other
  // 15 with an empty day name.
  const parts: DrawDay[][] = [];
  // Starting without room makes the first ticket open the first part; no tickets give no parts at
  // all.
  let room = 0;
  for (const day of days) {
    // The step is taken in the body, by the length of the slice. Room is at least 1 when slicing,
    // so the loop always moves on; a day with an empty list is passed over.
    for (let from = 0; from < day.list.length; ) {
      if (!room) {
        parts.push([]);
        room = partLength;
      }
      const list = day.list.slice(from, from + room);
      parts.at(-1)?.push({ ...day, prettyDayName: from ? '' : day.prettyDayName, list });
      from += list.length;
      room -= list.length;
    }
  }
  return parts;
};

/** The draws of the tickets that the player keeps. */
export class MyTicketsView extends BaseView {
  /** 0 is Upcoming Draws, 1 Past Draws. */
  selectedTab = 0;
  /**
   * Kept whole while a filter is on: onFilterItems hands a subset to #show and leaves this as it
   * is.
   */
  ticketsCollection: readonly PlayerTicketModel[] = [];
  #tabs?: TabWidget;
  #filter?: MyTicketsFilterWidget;
  /** Of the tab that is open. */
  #list = upcomingDraws;
  /**
   * Held so that it can be destroyed before another list takes its place.
   */
  #shown?: InfinityScrollWidget<DrawDay[]>;

  override events() {
    return {
      'click #scanTicket': this.scanTicket,
      'click [data-qb-selector="scanMyTicketBtn"]': this.scanTicket,
      'click [data-qb-selector="tryAgain"]': this.reload,
      'click [data-qb="signIn"]': () => messagebus.publish(EVENTS.OPEN_LOGIN_POPUP),
      'click [data-qb="clear"]': () => this.#filter?.clear(),
    };
  }

  /**
   * A sign-in loads the page again, which replaces the request to sign in with the tickets.
   */
  override messageBusEventHandlers() {
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.reload)];
  }

  /**
   * The tab comes as text from the route, and a missing one means 0. The page is changed before
   * loading, because #load looks for its place in the drawn page.
   */
  async handlePageChange(tab?: string | null) {
    this.selectedTab = Number(tab ?? 0);
    await this.changePage();
    await this.#load();
  }

  /**
   * The old widgets go first, while the elements they are bound to are still there.
   */
  override render(): this {
    this.#removeParts();
    this.renderPanels({ showNav: true });
    return this.renderTemplate(MyTicketsTmpl());
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#removeParts();
  }

  async reload() {
    this.render();
    await this.#load();
  }

  /** Only a player can keep a ticket. */
  scanTicket() {
    if (isVisitor()) whenSignedIn(openScanner);
    else openScanner();
  }

  /**
   * Both conditions must hold, and 'all' lifts one of them. Filtering starts from the full
   * collection, so a wider choice brings tickets back.
   */
  onFilterItems({ game, type }: TicketFilter) {
    this.#show(
      this.ticketsCollection.filter(
        (ticket) =>
          (game === 'all' || ticket.get('gameClassName') === game) &&
          (type === 'all' || ticket.get('ticketType') === type),
      ),
    );
  }

  async #load() {
    const place = this.$('[data-qb-selector="myTicketsTabs"]');
    if (isVisitor()) return setHtml(place, SignInTmpl());
    // Drawn anew meanwhile, the page is filled by a later read.
    const isReplaced = () => !place[0]?.isConnected;
    // The check for a replaced page is made on success and on failure, so an overtaken read
    // neither overwrites newer tickets nor shows its error.
    try {
      const tickets = await this.during(ScanStoreNotifyManager.getTickets());
      if (isReplaced()) return;
      this.ticketsCollection = tickets;
    } catch (error) {
      if (isReplaced()) return;
      setHtml(place, FailedTmpl(UserError.textOf(error)));
      this.showError(error);
      return;
    }
    const tabs = [
      { name: common.upcomingDraws, callback: () => this.#openTab(upcomingDraws) },
      { name: common.pastDraws, callback: () => this.#openPastDraws() },
    ];
    this.#tabs = new TabWidget(tabs, place[0]).render(this.selectedTab);
  }

  /** What is known is there at once: the other draws are read one by one, and they may be many. */
  async #openPastDraws() {
    // The same array is used to the end, even if a reload puts another one into ticketsCollection
    // meanwhile.
    const tickets = this.ticketsCollection;
    // Counts the entries within the days and not the days, since a draw that was added may fall on
    // a day that is already listed. The grouping is done afresh at each call.
    const count = () => pastDraws.daysOf(tickets).reduce((sum, { list }) => sum + list.length, 0);
    let known = count();
    const place = this.$('[data-qb-tab="container"]');
    this.#list = pastDraws;
    if (known) this.#openTab(pastDraws);
    else setHtml(place, SkeletonTmpl());
    // The two steps run in turn, and the list is updated after the first without waiting for the
    // second. They are passed as bare functions, without their class.
    for (const addDraws of [ScanStoreNotifyManager.addWonDraws, ScanStoreNotifyManager.addFreeTicketDraws]) {
      await this.during(addDraws(tickets));
      // Meanwhile the other tab may have been opened, or the page drawn anew.
      if (this.#list !== pastDraws || !place[0]?.isConnected) return;
      // An unchanged count leaves the list as it is, so the player does not lose the place in it
      // for nothing.
      if (count() === known) continue;
      // With a list on screen, the filter is applied again, which keeps the player's choice. If
      // there was just the skeleton, the tab with its filter has to be built first.
      if (known) this.#filter?.filter();
      else this.#openTab(pastDraws);
      known = count();
    }
    // Nothing was found by either step, so the skeleton gives way to the empty list.
    if (!known) this.#openTab(pastDraws);
  }

  /** Nothing is filtered out at first. */
  #openTab(list: DrawsList) {
    this.#list = list;
    // The former filter is removed before its element is replaced by the new template.
    this.#filter?.remove();
    setHtml(this.$('[data-qb-tab="container"]'), TicketListTmpl());
    const bar = this.$('[data-qb-selector="myTicketsFilter"]')[0];
    this.#filter = bar && new MyTicketsFilterWidget(bar, this).render();
    this.#show(this.ticketsCollection);
  }

  #show(tickets: readonly PlayerTicketModel[]) {
    const place = this.$('[data-qb-selector="myTicketsList"]');
    const { daysOf, template } = this.#list;
    const days = daysOf(tickets);
    // Tells a filter that fits nothing from a tab that has nothing: the second is judged by the
    // full collection.
    const isFilteredOut = !days.length && daysOf(this.ticketsCollection).length > 0;
    this.#shown?.destroy();
    // Cleared at once because the return below may leave no list, and a later clean-up must not
    // destroy the same widget again.
    this.#shown = undefined;
    if (!days.length) return setHtml(place, isFilteredOut ? NoTicketFitsTmpl() : template([]));
    this.#shown = new InfinityScrollWidget<DrawDay[]>({
      el: place[0] as HTMLElement,
      itemTemplate: template,
      // Runs for each part as it is added, so rows that appear on scrolling get their countdowns
      // too.
      onDraw: (added) => startCountdowns($(added)),
    });
    // A record here is a whole part of up to thirty entries, so one per page loads one part at a
    // time.
    void this.#shown.show(new PagedRecords(inParts(days), { perPage: 1 }));
  }

  /**
   * Also called before the first widgets exist, hence the optional calls.
   */
  #removeParts() {
    this.#filter?.remove();
    this.#tabs?.remove();
    this.#shown?.destroy();
  }
}
