/*
 * Holds the markup of the tickets page and of what can stand in it: placeholder rows, a request to
 * sign in, the filter with its list, or a note that no ticket fits. The data attributes and ids
 * mark the places to be filled and the buttons to be listened to.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/my-tickets.css';

/** In the place of the tickets until they are there. */
export const SkeletonTmpl = () => html`
  <div class="my-tickets__days" aria-hidden="true">
    <div class="list">
      ${[1, 2, 3].map(
        () => html`
          <div class="list__row my-tickets__row">
            <span class="skeleton skeleton--picture"></span>
            <span class="list__main"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></span>
          </div>`,
      )}
    </div>
  </div>`;

/**
 * The placeholder rows are part of the page from the start, so it is not blank before the tickets
 * come; they are hidden from screen readers. With a tabindex of -1 the title can be given the
 * focus from code without becoming a stop for the Tab key.
 */
export const MyTicketsTmpl = () => html`
  <div class="page my-tickets">
    <div class="card__head">
      <h1 class="page__title" tabindex="-1">${common.myTickets}</h1>
      <button type="button" id="scanTicket" class="btn btn--light btn--small my-tickets__add">${icon('scan-barcode')} <span>${t(common.ssnAddTicket)}</span></button>
    </div>
    <div data-qb-selector="myTicketsTabs">${SkeletonTmpl()}</div>
  </div>`;

/** In the place of the tickets. */
export const SignInTmpl = () => html`
  <section class="empty-state empty-state--part">
    <span class="empty-state__icon">${icon('tickets')}</span>
    <p class="empty-state__text">${common.loginToSeeTickets}</p>
    <button type="button" class="btn btn--primary" data-qb="signIn">${common.loginRegister}</button>
  </section>`;

/** Of each tab. */
export const TicketListTmpl = () => html`
  <div data-qb-selector="myTicketsFilter"></div>
  <div class="my-tickets__days" data-qb-selector="myTicketsList"></div>`;

/** In the place of the list when the filters leave nothing of it. */
export const NoTicketFitsTmpl = () => html`
  <section class="empty-state empty-state--part">
    <span class="empty-state__icon">${icon('sliders-horizontal')}</span>
    <p class="empty-state__text" role="status">${common.noTicketFits}</p>
    <button type="button" class="btn btn--light" data-qb="clear">${common.clearAll}</button>
  </section>`;
