/*
 * Draws the links to suit the player's present state and opens the ticket scanner from its button;
 * the other tiles are plain links and need no listener.
 */
import $ from 'jquery';
import { setHtml } from 'site/js/utils/common/dom';
import { openTicketScanner } from 'site/js/utils/session/openTicketScanner';
import { session } from 'site/js/utils/session/Session';
import type { WidgetContent } from '../LazyWidget';
import { userLinksWidgetTmpl } from './userLinksWidgetTmpl';

/** Short ways to what players look for most. */
export const userLinksWidget: WidgetContent = {
  render(section) {
    // The sign-in is looked at once, while drawing, so a later change shows only after another
    // `render`.
    setHtml(section, userLinksWidgetTmpl({ isAuthenticated: session.isAuthenticated() }));
    $(section).on('click', '[data-qb-target="scanMyTickets"]', () => openTicketScanner());
  },
};
