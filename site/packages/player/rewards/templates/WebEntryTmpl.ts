/*
 * Holds the form for entering ticket codes. The place for the codes is drawn empty, and the count
 * has a template of its own, so it can be drawn again without touching what was typed.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

const texts = common.rewards;

/** `count` is how many tickets the player has entered lately. */
export const WebEntryTmpl = (count?: number) => html`
  <form class="page" novalidate autocomplete="off">
    <h1 class="page__title">${texts.webEntry}</h1>
    <p data-qb="count">${EntryCountTmpl(count)}</p>
    <button type="button" class="btn btn--light btn--block" data-qb-selector="scanTicketBtn">${icon('scan-barcode')}Add a Ticket</button>
    <section class="card">
      <button type="button" class="section-head__link" data-qb-selector="showTicketNumberTip">${common.whereToFindTicketNumber}&nbsp;${icon('info')}</button>
      <div class="form" data-qb="codes"></div>
      <button type="button" class="btn btn--light btn--block" data-qb-selector="addTicket">${texts.webEntryAddATicket}</button>
    </section>
    <div class="bottom-bar">
      <button type="submit" class="btn btn--primary btn--block btn--disabled">${common.submitCode}</button>
    </div>
  </form>`;

/**
 * Compares with undefined because 0 is a real count and has to be shown; only an unknown count
 * leaves the line empty.
 */
export const EntryCountTmpl = (count?: number) =>
  html`${count !== undefined && html`${texts.submissionsCountPart1}<b>${count}</b>${texts.submissionsCountPart2}`}`;
