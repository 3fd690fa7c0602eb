/*
 * Shows tickets as cards that can be filtered and sorted, and opens the details of a tapped one. A
 * subclass supplies the title, the cards and the details. Control runs in a loop: the filter
 * widget reports a change, `#choose` merges it into `#choice` and has the items drawn again, and
 * `getFilteredCollection` applies that choice to the tickets.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { CatalogTicket } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';
import { type TicketCard, TicketCardTmpl, TicketCatalogTmpl } from 'site/js/templates/TicketCatalogTmpl';
import type { Markup } from 'site/js/utils/common/html';
import { ticketAmount } from 'site/js/utils/common/money';
import { CatalogFilterWidget } from 'site/js/widgets/CatalogFilterWidget';
import { common } from 'site/nls/i18n';
import { BaseCatalogView } from './BaseCatalogView';
import type { ViewEvent } from './CommonBaseView';
import { filteredTickets, type TicketChoice, type TicketRecord } from './filteredTickets';

/**
 * Shared by all catalogues. `#choose` builds a new object instead of writing to this one, so it
 * stays empty.
 */
const everything: TicketChoice = { prices: [], prizeRanges: [], order: '' };

/** Names a ticket to those who don't see its picture: "Lucky Clover $5. Ongoing" */
export const labelOf = ({ gameName, ticketPrice, validationStatus }: CatalogTicket) => {
  // A status may have no text here; the type says so, and the label then ends without one.
  const statuses: Record<string, string | undefined> = common.instantTicketsStatus;
  // Missing parts are dropped before joining, so no stray space or full stop is left: without a
  // price the label is "Lucky Clover. Ongoing".
  const name = [gameName, ticketPrice && ticketAmount(ticketPrice)].filter(Boolean).join(' ');
  return [name, statuses[validationStatus ?? '']].filter(Boolean).join('. ');
};

/** A catalogue of paper tickets, or of what is told like them. Each visit starts without filters and orders. */
export abstract class TicketCatalogView<Ticket extends TicketRecord> extends BaseCatalogView<Ticket> {
  /** What a second tap on the chosen order sorts by. */
  readonly orderWhenOff?: string;
  #choice = everything;

  abstract readonly title: string;
  abstract cardOf(ticket: Ticket): TicketCard;
  abstract openDetails(ticket: Ticket): void;

  override events() {
    return { 'click [data-game-id]': this.openGameDetailsPage };
  }

  /** Stands between the filters and the list. */
  getHead?(): Markup;

  override render(): this {
    // Comes before the base class renders, so that nothing is drawn by the choice of the last
    // visit.
    this.#choice = everything;
    super.render();
    this.imageFadeIn('img');
    return this;
  }

  override getTemplate() {
    return TicketCatalogTmpl({ title: this.title, noResults: this.i18n.filterNoResults, head: this.getHead?.() });
  }

  override itemTemplate(ticket: Ticket) {
    return TicketCardTmpl(this.cardOf(ticket));
  }

  /**
   * The names of the groups are keys of `TicketChoice`, because what the widget reports is merged
   * into the choice as it is. Renaming one here alone would leave its filter without effect.
   */
  override renderFilterWidget(el: HTMLElement) {
    const { prizeRanges, prices, sort } = mobileconfig.instantTicketCatalogFilters;
    return new CatalogFilterWidget({
      el,
      groups: [
        { name: 'prizeRanges', title: common.topPrizes, choices: prizeRanges.map((text) => ({ text, value: text })) },
        {
          name: 'prices',
          title: common.pricePoint,
          choices: prices.map(({ text, amount }) => ({ text, value: amount })),
        },
      ],
      orders: sort,
      orderWhenOff: this.orderWhenOff,
      onFilter: (chosen) => this.#choose(chosen),
      onSort: (order) => this.#choose({ order }),
    }).render();
  }

  override getFilteredCollection(tickets: readonly Ticket[], perPage: number) {
    return filteredTickets(tickets, perPage, this.#choice);
  }

  /**
   * Each limit belongs to the wider range: 478 pixels give 9 tickets, 479 give 12, 668 give 30 and
   * 767 give 32. The width is read at each call.
   */
  override getNumberOfElementsPerPage() {
    const { innerWidth } = window;
    if (innerWidth < 479) return 9;
    if (innerWidth < 668) return 12;
    return innerWidth < 767 ? 30 : 32;
  }

  /**
   * The id in the markup is a string, so the ticket's own is turned into one before comparing. An
   * unknown id, or a tap before there are items, opens nothing.
   */
  openGameDetailsPage({ currentTarget }: ViewEvent) {
    // Not only among those that the filters leave: the head may show others.
    const ticket = this.items?.find(({ attributes }) => String(attributes.gameId) === currentTarget.dataset.gameId);
    if (ticket) this.openDetails(ticket);
  }

  /**
   * Takes only what has changed: a new order keeps the prices and prize ranges, and new filters
   * keep the order.
   */
  #choose(choice: Partial<TicketChoice>) {
    this.#choice = { ...this.#choice, ...choice };
    void this.renderItems();
  }
}
