/*
 * Renders the notice for a tab without tickets: the caller's title and message above a link to the
 * home step of the keno wizard.
 */
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { config } from '../../config';

export const NoTicketsTmpl = (title: string, message: string) => html`
  <section class="empty-state empty-state--part">
    <h2 class="empty-state__title">${title}</h2>
    <p class="empty-state__text">${message}</p>
    <a class="btn btn--light" href="${wizardRoute(config, 'home')}">${common.addPlayButton}</a>
  </section>`;
