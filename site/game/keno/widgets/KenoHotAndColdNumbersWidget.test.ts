/*
 * Renders the widget against stubbed statistics and reads back the headings and numbers that are
 * not hidden. One test covers the choice of the period and the switching between the lists, the
 * other the replies that hold nothing to show.
 */
import $ from 'jquery';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { expect, it } from 'vitest';
import { KenoHotAndColdNumbersWidget } from './KenoHotAndColdNumbersWidget';

const row = (periodStartTime: number, least: string) => ({
  periodStartTime,
  leastDrawnResults: [least],
  mostDrawnResults: ['10', '80'],
});

it('shows the newest numbers as they were sent, one list at a time', async () => {
  startGames();
  // The latest start time is 3, and two rows share it; the first of them, '09', is expected. Its
  // leading zero must survive, so the numbers stay text.
  const drawnResults = [row(1, '07'), row(3, '09'), row(3, '08')];
  fakeServer({ 'GET /draw-games/statistics': { body: { drawStatistics: [{ drawnResults }] } } });
  const container = $('#pageContent');
  await new KenoHotAndColdNumbersWidget(container, 'keno').render();
  const shown = () =>
    container
      .find('section:not([hidden])')
      .find('h2, li')
      .toArray()
      .map((part) => part.textContent.trim());
  expect(shown()).toEqual(['Hot Numbers', '09']);
  container.find('[aria-label="Cold Numbers"]').trigger('click');
  expect(shown()).toEqual(['Cold Numbers', '10', '80']);
  container.find('#KenoColdNumbersSection [aria-label="Hot Numbers"]').trigger('click');
  expect(shown()).toEqual(['Hot Numbers', '09']);
});

// A failed request and an empty list must both end without touching the container, and render()
// must not reject.
it.each([{ status: 500 }, { body: { drawStatistics: [] } }])(
  'leaves all as it was without statistics',
  async (reply) => {
    startGames();
    fakeServer({ 'GET /draw-games/statistics': reply });
    const container = $('#pageContent').text('as before');
    await new KenoHotAndColdNumbersWidget(container, 'keno').render();
    expect(container.text()).toBe('as before');
  },
);
