import type { PlayerTicketModel } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { BaseView } from 'site/js/views/BaseView';
import { on } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { MyTicketsFilterWidget, type TicketFilter } from '../filters/utils/MyTicketsFilterWidget';
import { MyTicketsTmpl, TicketListTmpl } from '../templates/MyTicketsTmpl';
import { PastDrawsListTmpl } from '../templates/PastDrawsListTmpl';
import { UpcomingDrawsListTmpl } from '../templates/UpcomingDrawsListTmpl';
import { ScanStoreNotifyManager } from '../utils/ScanStoreNotifyManager';
import { startCountdowns } from '../utils/startCountdowns';

type DrawsList = (tickets: readonly PlayerTicketModel[]) => Markup;

const { getParsedUpcomingAndPastWagers } = ScanStoreNotifyManager;

const lists: { name: string; list: DrawsList }[] = [
  {
    name: common.upcomingDraws,
    list: (tickets) => UpcomingDrawsListTmpl(getParsedUpcomingAndPastWagers(tickets).upcomingWagers),
  },
  { name: common.pastDraws, list: (tickets) => PastDrawsListTmpl(getParsedUpcomingAndPastWagers(tickets).pastWagers) },
];

/** The draws of the tickets that the player keeps. */
export class MyTicketsView extends BaseView {
  /** 0 is Upcoming Draws, 1 Past Draws. */
  selectedTab = 0;
  ticketsCollection: readonly PlayerTicketModel[] = [];
  #tabs?: TabWidget;
  #filter?: MyTicketsFilterWidget;
  /** Of the tab that is open. */
  #list: DrawsList = () => UpcomingDrawsListTmpl([]);

  override events() {
    return {
      'click #scanTicket': this.scanTicket,
      'click [data-qb-selector="scanMyTicketBtn"]': this.scanTicket,
      'click [data-qb-selector="tryAgain"]': this.reload,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.reload)];
  }

  async handlePageChange(tab?: string | null) {
    this.selectedTab = Number(tab ?? 0);
    await this.changePage();
    await this.#load();
  }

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

  scanTicket() {
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'scanTicket',
      createElTemplateParams: { addMoreTickets: false },
    });
  }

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
    // Drawn anew meanwhile, the page is filled by a later read.
    const isReplaced = () => !place[0]?.isConnected;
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
    const tabs = lists.map(({ name, list }) => ({ name, callback: () => this.#openTab(list) }));
    this.#tabs = new TabWidget(tabs, place[0]).render(this.selectedTab);
  }

  /** Nothing is filtered out at first. */
  #openTab(list: DrawsList) {
    this.#list = list;
    this.#filter?.remove();
    setHtml(this.$('[data-qb-tab="container"]'), TicketListTmpl());
    const bar = this.$('[data-qb-selector="myTicketsFilter"]')[0];
    this.#filter = bar && new MyTicketsFilterWidget(bar, this).render();
    this.#show(this.ticketsCollection);
  }

  #show(tickets: readonly PlayerTicketModel[]) {
    const place = this.$('[data-qb-selector="myTicketsList"]');
    setHtml(place, this.#list(tickets));
    startCountdowns(place);
  }

  #removeParts() {
    this.#filter?.remove();
    this.#tabs?.remove();
  }
}
