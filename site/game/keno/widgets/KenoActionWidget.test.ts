/*
 * Drives one widget through opening, a change of draw and closing, with a stubbed server and a
 * page rendered from the home template. The draw number sits in a variable that the widget's
 * callback reads anew, so changing it between steps stands for the next draw going on sale.
 */
import $ from 'jquery';
import { setHtml } from 'site/js/utils/common/dom';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { expect, it, vi } from 'vitest';
import { KenoHomeTmpl } from '../templates/KenoHomeTmpl';
import { KenoTicketsSection } from '../tickets/KenoTicketsSection';
import { KenoActionWidget } from './KenoActionWidget';

it('shows the tickets of a draw for a while after it, in place of the controls', async () => {
  startGames();
  fakeServer();
  const page = $('#pageContent');
  setHtml(page, KenoHomeTmpl({ canWinAgain: false }));
  const shown = () => page.find('section:not([hidden])')[0]?.id;
  const tickets = page.find('#KenoTicketsSectionTogglable');
  const moveOn = vi.spyOn(KenoTicketsSection.prototype, 'onNextDraw');
  let openDrawNumber = '1000';
  const widget = new KenoActionWidget(page, () => ({ openDrawNumber }));

  widget.displayActionContent();
  expect(shown()).toBe('KenoTicketsSectionTogglable');
  await vi.waitFor(() => expect(tickets.text()).toContain('LOGIN'));
  // The section is imported on demand and has to render first; the wait for the next draw is then
  // set on the fake clock.
  vi.useFakeTimers();
  openDrawNumber = '1001';
  widget.onNextDraw(25_000);
  vi.advanceTimersByTime(24_000);
  expect(moveOn).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1000);
  expect(moveOn.mock.calls).toEqual([['1001']]);

  // Closing must cancel a wait that is still pending, hence no timer is left.
  widget.onNextDraw(25_000);
  widget.displayActionContent();
  expect([shown(), tickets.text(), vi.getTimerCount()]).toEqual(['KenoLinksSectionTogglable', '', 0]);
});
