import $ from 'jquery';
import { html } from 'site/js/utils/common/html';
import { PagedRecords } from 'site/js/utils/common/pages';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { beforeEach, expect, it, vi } from 'vitest';
import { BaseCatalogView, elementsPerPage } from './BaseCatalogView';
import type { PopupRequest } from './BasePopupView';

const perPage = 8;
const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';
let cheapest = 0;

class GamesView extends BaseCatalogView<number> {
  i18n = { filterNoResults: 'No results found.', filterAlertTitle: 'Filter' };
  itemProvider = async () => Array.from({ length: 20 }, (_, index) => index + 1);
  getTemplate() {
    return html`<ul data-qb="catalog-list"></ul>`;
  }
  itemTemplate(price: number, index: number) {
    return html`<li style="height: 172px">${index}: $${price}</li>`;
  }
  getFilteredCollection(prices: readonly number[], size: number) {
    return new PagedRecords(prices, { perPage: size, where: (price) => price >= cheapest });
  }
  override getNumberOfElementsPerPage() {
    return perPage;
  }
}

const shown = () =>
  $('li')
    .toArray()
    .map((item) => item.textContent);
let popups: PopupRequest[] = [];

beforeEach(() => {
  cheapest = 0;
  popups = [];
  messagebus.subscribe(EVENTS.OPEN_POPUP, popups, (request) => popups.push(request));
});

it('goes on to the next page at the end of the list, and starts again when a filter is chosen', async () => {
  const page = new GamesView();
  await page.handlePageChange();
  expect(shown()).toHaveLength(perPage);
  for (const length of [16, 20]) {
    document.querySelector('li:last-child')?.scrollIntoView({ block: 'end' });
    await vi.waitFor(() => expect(shown()).toHaveLength(length));
  }
  expect(shown().at(-1)).toBe('19: $20');

  cheapest = 11;
  void page.renderItems();
  await vi.waitFor(() => expect(shown()[0]).toBe('0: $11'));
  expect(shown()).toHaveLength(perPage);
  expect(window.scrollY).toBe(0);

  cheapest = 21;
  void page.renderItems();
  await vi.waitFor(() => expect(popups).toMatchObject([{ data: { header: 'Filter', body: 'No results found.' } }]));
  expect(shown()).toEqual([]);
});

it('fills the screen with short pages, whose pictures fade in', async () => {
  const page = new GamesView();
  page.itemTemplate = (price) => html`<li><img src="${picture}" alt="">${price}</li>`;
  const drawn = page.handlePageChange();
  page.imageFadeIn('li > img');
  await drawn;
  await vi.waitFor(() => expect($('li > img.fade-in')).toHaveLength(20));
});

it('says why the items cannot be read', async () => {
  const page = new GamesView();
  page.itemProvider = async () => {
    throw new UserError('The shop is closed.');
  };
  await page.handlePageChange();
  expect(popups).toMatchObject([{ data: { header: 'Error', body: 'The shop is closed.' } }]);
});

it.each([
  [390, 844, 10],
  [479, 844, 15],
  [668, 844, 10],
  [700, 700, 16],
  [800, 1000, 25],
  [1000, 800, 18],
  [800, 800, 16],
  [800, 250, 6],
])('holds on a screen of %i x %i %i items a page', (width, height, items) => {
  expect(elementsPerPage(width, height, 56)).toBe(items);
});
