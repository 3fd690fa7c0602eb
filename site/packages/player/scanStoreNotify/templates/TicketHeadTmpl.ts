/*
 * Renders the top of a ticket's page: the logo of the game, the button that deletes the ticket,
 * and whatever content the page passes in. The logo is a link only if the class name of the game
 * is known; otherwise the name is written beside it.
 */
import type { PlayerTicketModel, StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import { gameNameOf } from '../utils/gameNameOf';
import 'site/skin/jackpot.css';
import 'site/skin/my-tickets.css';

/**
 * `keno` leads to `#game/keno/home`, while `powerball` leads to the first step of its wizard,
 * `#game/powerball/wizard/0`.
 */
const pageOf = (classname: string) =>
  ['keno', 'einstants'].includes(classname) ? `#game/${classname}/home` : `#game/${classname}/wizard/0`;

/** The top of a ticket's page, in the colours of its game, whose logo leads to the game. */
export const TicketHeadTmpl = (ticket: PlayerTicketModel, content: Markup) => {
  const classname = ticket.get('gameClassName');
  const name = gameNameOf(ticket.attributes.wager as StoredWager);
  const logo = html`<img class="jackpot__logo" src="${gameImage(classname ?? '')}" alt="${name}">`;
  return html`
    <section class="jackpot ticket__head">
      ${classname ? html`<a href="${pageOf(classname)}" data-qb-selector="launchGame">${logo}</a>` : [logo, html`<b>${name}</b>`]}
      <button type="button" class="btn btn--text btn--icon ticket__delete" data-qb-selector="deleteBtn" aria-label="${common.removeWager}">${icon('trash-2')}</button>
      ${content}
    </section>`;
};
