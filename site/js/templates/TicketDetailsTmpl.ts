/*
 * Draws the details of one ticket: picture, title, a list of facts and an empty element for tabs.
 * The facts keep the order in which they are given. Importing the module also loads its
 * stylesheet, and it shares the placeholder picture with the catalogue's cards.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { ticketPlaceholder } from './TicketCatalogTmpl';
import 'site/skin/ticket-details.css';

export interface TicketDetails {
  title: string;
  picture: string;
  /** Names, with their marks and blanks, and what they say. */
  facts: readonly (readonly [name: string, value: string | Markup])[];
}

export const TicketDetailsTmpl = ({ title, picture, facts }: TicketDetails) => html`
  <div class="ticket-details">
    <img class="ticket-details__picture" src="${picture}" data-placeholder="${ticketPlaceholder}" alt="">
    <h2 class="ticket-details__title">${title}</h2>
    <dl class="facts">${facts.map(([name, value]) => html`<div><dt>${name}</dt><dd>${[value]}</dd></div>`)}</dl>
    <div data-qb-selector="tabs"></div>
  </div>`;
