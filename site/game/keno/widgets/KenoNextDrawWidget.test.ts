/*
 * Runs the countdown line on a fake clock and compares what is seen, what is announced to screen
 * readers and which messages are published. The helper renders the template, subscribes to the two
 * topics and returns readers for the visible parts. Time is moved through its wait(), which
 * collects the announcements on the way.
 */
import $ from 'jquery';
import { setHtml } from 'site/js/utils/common/dom';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { beforeEach, expect, it, vi } from 'vitest';
import { KenoNextDrawWidgetTmpl } from '../templates/KenoNextDrawWidgetTmpl';
import { KenoNextDrawWidget } from './KenoNextDrawWidget';

beforeEach(() => {
  vi.useFakeTimers();
});

const open = () => {
  const line = $('#pageContent');
  setHtml(line, KenoNextDrawWidgetTmpl());
  const spoken: string[] = [];
  const region = line.find('[data-qb-selector="AccessibilityKenoNextDraw"]');
  const heard: string[] = [];
  for (const topic of [EVENTS.DISABLE_ALL_KENO_BUTTONS, EVENTS.KENO_STOP_ANIMATION]) {
    messagebus.subscribe(topic, heard, () => heard.push(topic));
  }
  return {
    panel: new KenoNextDrawWidget(line),
    spoken,
    heard,
    /** A second at a time, with what is said in each. */
    wait: (seconds: number) => {
      // Moving the clock in one go would leave only the last announcement in the region, so it is
      // read after each second.
      for (let second = 0; second < seconds; second++) {
        const before = region.text();
        vi.advanceTimersByTime(1000);
        if (region.text() !== before) spoken.push(region.text());
      }
    },
    said: () => region.text(),
    shown: () => line.find('.live-draw__counter:not([hidden])').text(),
    label: () => line.find('#KenoNextDrawLabelTogglable:not([hidden], .is-alone)').text().replace(/\s+/g, ' ').trim(),
  };
};

it('counts down to the draw, and says each thing once', () => {
  const { panel, spoken, heard, wait, said, shown, label } = open();
  panel.updateData({ nextDrawNumber: '1000', nextDrawCountdown: 95_000 });
  expect([label(), shown(), said()]).toEqual([
    'Next draw: #1000 in:',
    '01:35',
    'Draw Number: 1000 in 1 minute 35 seconds',
  ]);
  // 95 less 87 leaves 8 seconds, the last at which the counter still shows and no button is
  // disabled. The ticks at 7, 6 and 5 then publish once each.
  wait(87);
  expect([shown(), heard]).toEqual(['00:08', []]);
  wait(3);
  expect([shown(), heard]).toEqual(['Coming Soon...', Array(3).fill(EVENTS.DISABLE_ALL_KENO_BUTTONS)]);
  wait(5);
  expect([shown(), heard.at(-1)]).toEqual(['Game starting...', EVENTS.KENO_STOP_ANIMATION]);
  // The opening announcement is missing here because it was made before the first wait. So is '7':
  // the same tick replaces it with 'Coming Soon...', which is not repeated on the later ones.
  expect(spoken).toEqual([
    'Draw in 1 minute 30 seconds',
    'Draw in 1 minute',
    'Draw in 45 seconds',
    'Draw in 30 seconds',
    'Draw in 15 seconds',
    '10 seconds',
    '9',
    '8',
    'Coming Soon...',
  ]);
});

// Exactly an hour is still shown in minutes; one second more brings in the hours. Seconds are left
// out of the spoken time when they are 0, minutes are not. With no time left the end comes at once
// and nothing is announced.
it.each([
  [3_600_000, '60:00', 'Draw Number: 7 in 1 hour 0 minutes'],
  [3_601_000, '01:00:01', 'Draw Number: 7 in 1 hour 0 minutes 1 second'],
  [45_000, '00:45', 'Draw Number: 7 in 0 minutes 45 seconds'],
  [0, 'Game starting...', ''],
])('begins with %i milliseconds left', (nextDrawCountdown, time, text) => {
  const { panel, said, shown } = open();
  panel.updateData({ nextDrawNumber: '7', nextDrawCountdown });
  expect([shown(), said()]).toEqual([time, text]);
});

it('shows the next draw after one without a time left, and nothing once it is removed', () => {
  const { panel, wait, shown, label } = open();
  panel.updateData({ nextDrawNumber: '7', nextDrawCountdown: -1000 });
  expect(label()).toBe('');
  panel.updateData({ nextDrawNumber: '8', nextDrawCountdown: 60_000 });
  expect([label(), shown()]).toEqual(['Next draw: #8 in:', '01:00']);
  panel.clear();
  expect([label(), shown()]).toEqual(['', '']);
  panel.updateData({ nextDrawNumber: '8', nextDrawCountdown: 60_000 });
  // Unlike clear(), this stops the timer but leaves the last text standing.
  panel.onRemove();
  wait(2);
  expect([shown(), vi.getTimerCount()]).toEqual(['01:00', 0]);
});

it('says the numbers of a draw, and nothing else until they are read out', () => {
  const { panel, spoken, wait } = open();
  panel.updateData({ nextDrawNumber: '7', nextDrawCountdown: 190_000 });
  panel.tellNumbers([31, 7, 80]);
  expect($('[data-qb-selector="AccessibilityKenoWinNum"]').text()).toBe('Winning numbers: 31, 7, 80');
  // The numbers keep the line quiet for 20 seconds, so the announcement due at 180 seconds left is
  // dropped. At 170 the draw is named again, although 2 minutes 50 seconds is not a time that is
  // otherwise spoken.
  wait(19);
  expect(spoken).toEqual([]);
  wait(1);
  expect(spoken).toEqual(['Draw Number: 7 in 2 minutes 50 seconds']);
});
