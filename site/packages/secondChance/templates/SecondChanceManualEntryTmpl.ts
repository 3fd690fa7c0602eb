/*
 * Draws the form for typing in ticket codes. It starts without any fields and with its submit
 * button disabled; the page's code has to fill the block `codes` and enable the button.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/**
 * The inner buttons are of type "button", as they would otherwise submit the form. `novalidate`
 * turns off the browser's own checks.
 */
export const SecondChanceManualEntryTmpl = () => html`
  <form class="page" novalidate autocomplete="off">
    <h1 class="page__title">${common.manualTicketpageTitle}</h1>
    <section class="card">
      <h2 class="card__title">${common.secondChance}</h2>
      <button type="button" class="section-head__link" data-qb-selector="showTicketNumberTip">
        ${common.whereToFindTicketNumber}&nbsp;${icon('info', 'More information on Finding Ticket Number')}
      </button>
      <div class="form" data-qb="codes"></div>
      <button type="button" class="btn btn--light btn--block" data-qb-selector="addTicket">${common.addAnotherTicket}</button>
    </section>
    <div class="bottom-bar">
      <button type="submit" class="btn btn--primary btn--block" disabled>${common.submitCode}</button>
    </div>
  </form>`;
