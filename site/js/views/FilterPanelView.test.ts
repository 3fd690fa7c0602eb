/*
 * Drives a filter panel through the DOM and checks what reaches its filter manager and the message
 * bus. The manager is a plain object over the module's `filters` and `sort`, which are set afresh
 * before each test, just ahead of a new panel that is rendered and opened. The tests tap groups
 * and fields, then leave by going back, by done or by reset. What the panel publishes on
 * "games:filter" piles up in `heard`, so the tests see both the content and the number of
 * messages.
 */
import $ from 'jquery';
import { html } from 'site/js/utils/common/html';
import { messagebus } from 'site/js/utils/messages/MessageBus';
import { beforeEach, expect, it, vi } from 'vitest';
import { AlertPopupView } from './AlertPopupView';
import { FilterPanelView, type Filters, type Sort } from './FilterPanelView';

let filters: Filters;
let sort: Sort;
let heard: unknown[];

const filterManager = {
  subfilterTmpls: {
    '#price': () => html`
      <div class="view-content"><form data-filter="price">
        ${['1', '5', '10'].map((price) => html`<input type="checkbox" name="price[]" value="${price}">`)}
      </form></div>`,
    '#sort': () =>
      html`<div class="view-content"><form data-filter="sort"><input type="radio" name="by" value="date"></form></div>`,
    '#date': () => html`
      <div class="view-content"><form data-filter="date">
        <div data-filtercontrol="FilterPanelCustomDateControl" data-yearfrom="2024" data-yearto="2026"></div>
      </form></div>`,
  },
  getFilters: () => filters,
  // Replaces the whole record. `state` has no column here, so it survives a change of price only
  // because the panel spreads the earlier filters into what it sets.
  setFilters: (next: Filters) => {
    filters = next;
  },
  resetFilters: () => {
    filters = { price: [] };
  },
  getSort: () => sort,
  setSort: (next: Sort) => {
    sort = next;
  },
  resetSort: () => {
    sort = {};
  },
  getFilterDisplayLabels: () => ({ price: String(filters.price) }),
  getSortDisplayLabel: () => sort.by ?? 'None',
};

const tap = (selector: string) => $('#games').find(selector).trigger('click');
const open = (group: string) => tap(`[data-href="#${group}"]`);
/**
 * Joins the options in the order of the document, so an expectation on the text checks their order
 * as well.
 */
const choices = (name: string) =>
  $(`#games [name="customDate-${name}"] option`)
    .toArray()
    .map((option) => option.textContent)
    .join(' ');

beforeEach(() => {
  filters = { price: ['1'], state: ['new'] };
  sort = {};
  heard = [];
  messagebus.subscribe('games:filter', heard, (choice) => heard.push(choice));
  new FilterPanelView({
    filterPanelId: 'games',
    filterManager,
    mainFilterPanelTmpl: (labels) => html`
      <ul class="panelNav">${['price', 'sort', 'date'].map((group) => html`<li><a data-href="#${group}">${group}</a></li>`)}</ul>
      <output>${labels.filterDisplayLabels.price} by ${labels.sort}</output><a class="reset">Reset</a>`,
  })
    .render()
    .open();
});

it('covers the page, but not an alert', () => {
  const page = $('<button>').appendTo('#pageContent').trigger('focus')[0];
  expect(document.activeElement).not.toBe(page);
  const alert = new AlertPopupView({});
  alert.createEl();
  alert.open();
  const ok = alert.$('#closeButton').trigger('focus');
  expect(document.activeElement).toBe(ok[0]);
  ok.trigger('click');
  page?.focus();
  expect(document.activeElement).not.toBe(page);
  // The panel listens for the key on its own element, so the event has to start inside it and
  // bubble up.
  document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  page?.focus();
  expect(document.activeElement).toBe(page);
});

it('takes over what is chosen in each group, and tells it when the player is done', () => {
  open('sort');
  tap('[value=date]');
  // Going back reads the form before the column leaves and draws the labels again, hence "1 by
  // date".
  tap('.panelBack');
  expect($('#games output').text()).toBe('1 by date');

  open('price');
  // A tap while a column is open is ignored; otherwise two price forms would stand in the panel.
  open('price');
  expect($('#games [data-filter=price]')).toHaveLength(1);
  // The boxes are drawn unticked whatever the filters hold, so the earlier "1" is gone and the
  // list becomes 5 and 10.
  tap('[value="5"], [value="10"]');
  // Done reads the column that is still open, without a step back first.
  tap('.panelDone');
  expect(heard).toEqual([{ filters: { price: ['5', '10'], state: ['new'] }, sort: { by: 'date' } }]);
  expect($('#games').is('[open]')).toBe(false);
});

it('tells that nothing is chosen any more after a reset', () => {
  tap('.reset');
  expect(heard).toEqual([{ filters: { price: [] }, sort: {} }]);
});

it('offers no month of the future', () => {
  // Only the date is faked, so timers go on running. Noon in the middle of a month is November in
  // every time zone.
  vi.useFakeTimers({ now: new Date('2026-11-15T12:00:00Z'), toFake: ['Date'] });
  open('date');
  expect(choices('year')).toBe('2026 2025 2024');
  expect(choices('month')).toBe('Nov Oct Sep Aug Jul Jun May Apr Mar Feb Jan');
  // Setting a value by script fires no change event, so one is sent by hand.
  $('#games [name="customDate-year"]').val('2025')[0]?.dispatchEvent(new Event('change'));
  expect(choices('month')).toMatch(/^Dec Nov .* Jan$/);
  tap('.panelDone');
  // These fields have no "[]" in their names, so each gives a single string instead of a list. The
  // month is the first option of the redrawn list, Dec.
  expect(filters).toMatchObject({ 'customDate-year': '2025', 'customDate-month': '12' });
});
