/*
 * Plays the way from the catalog to the details of a promotion against a fake server: load the
 * list, tap the card, wait for the popup and read its tabs. It covers texts that are found, texts
 * that are too short to show and a document that belongs to another game number.
 */
import $ from 'jquery';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { fakeServer } from 'tests/fakeServer';
import { expect, it, vi } from 'vitest';
import { PromotionsCatalogView } from './PromotionsCatalogView';

/**
 * The first description has its markup written with entities, and its text has to come out without
 * tags. "To follow." has 10 characters, one fewer than the popup shows, so that tab has to stay
 * empty.
 */
const tabs = [
  { name: 'rules', description: '&lt;p&gt;One entry a day.&lt;/p&gt;' },
  { name: 'details', description: 'Two tickets for every concert.' },
  { name: 'winners', description: 'To follow.' },
];

/**
 * Opens the tabs one after the other, as the panel is read anew after each click.
 */
const texts = () => {
  const popup = mobileapp.currentPopup;
  return Array.from(popup?.$('[role="tab"]') ?? [], (tab) => {
    tab.click();
    return popup?.$('[role="tabpanel"]').text();
  });
};

// The expected texts follow the tabs of the popup, with the details before the rules, and not the
// order in the document. In the second row the document says "1241" where the promotion says
// "01241": the numbers differ as strings, so no text is shown.
it.each([
  ['01241', ['Two tickets for every concert.', 'One entry a day.', '']],
  ['1241', ['', '', '']],
])('shows of a promotion what its document has for %s', async (gameId, expected) => {
  const promotion = {
    active: true,
    gameId: '01241',
    promotionTitle: 'Concerts',
    startDate: '2026-11-02T20:00:00-0600',
  };
  fakeServer({
    'GET /promotionsCatalogContent.json': { body: [promotion] },
    'GET /promotions/01241/details.json': { body: [{ active: true, gameId, tabs }] },
  });
  // Has to come before the tap, which opens the popup through a message on the bus.
  popupviewmanager.registerEvents();
  await new PromotionsCatalogView().handlePageChange();
  $('[aria-label="Concerts"]').trigger('click');
  await vi.waitFor(() => expect(mobileapp.currentPopup?.$('h2').text()).toBe('Concerts'));
  expect(mobileapp.currentPopup?.$('dl').text()).toContain('Mon, Nov 02, 2026');
  // Without this wait, the row that expects empty texts could pass before the document has
  // arrived.
  await vi.waitFor(() => expect(mobileapp.currentPopup?.$('.dots')).toHaveLength(0));
  await vi.waitFor(() => expect(texts()).toEqual(expected));
});
