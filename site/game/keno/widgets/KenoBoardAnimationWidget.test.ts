/*
 * Checks how draws reach the page in the frame, in what order, and what happens when that page
 * does not load. A capturing listener on the document plays the network: at each load it puts
 * recording functions into the frame, or spoils the page. The widget's own load listener runs
 * after it, so the widget finds the frame as the test has prepared it.
 */
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { expect, it, onTestFinished, vi } from 'vitest';
import type { KenoStage, PlinzoAnimationData } from '../PlinzoAnimationData';
import type { KenoDrawRecord } from '../utils/KenoDrawCache';
import { KenoBoardAnimationWidget } from './KenoBoardAnimationWidget';

type Loading = (frame: HTMLIFrameElement, event: Event) => void;

/** What the page in the frame is told, from its loading on. */
const open = (loading?: Loading) => {
  const told: (PlinzoAnimationData | 'skip')[] = [];
  const play: Loading = (frame) => {
    const page = frame.contentWindow as (Window & KenoStage) | null;
    if (!page) return;
    page.drawDataReady = (data) => told.push(data);
    page.skipToResults = () => told.push('skip');
  };
  const network = { loading: loading ?? play };
  const listen = (event: Event) => network.loading(event.target as HTMLIFrameElement, event);
  // Load events do not bubble, so the document hears them only while capturing. The listener must
  // be there before the widget is built, since the constructor already inserts the frame.
  document.addEventListener('load', listen, true);
  onTestFinished(() => document.removeEventListener('load', listen, true));
  const stage = document.querySelector('#pageContent') as Element;
  const mend = () => {
    network.loading = play;
  };
  return { told, stage, mend, host: new KenoBoardAnimationWidget(stage) };
};

// Draw 1 and draw 2 both wait for the same load. When it is over, draw 1 is no longer the newest
// and is dropped; the skip was asked for later, so it comes after draw 2.
it('gives the newest draw to the page when it has loaded, and all that follow at once', async () => {
  const { told, host } = open();
  void host.updateDraw({ nextDrawNumber: '1' });
  void host.updateDraw({ nextDrawNumber: '2' });
  await host.skipToResults();
  await host.updateDraw({ nextDrawNumber: '3' });
  expect(told).toEqual([{ nextDrawNumber: '2' }, 'skip', { nextDrawNumber: '3' }]);
});

it('plays nothing that was stopped before, or whose frame has gone', async () => {
  const { told, host } = open();
  const draw = host.updateDraw({ nextDrawNumber: '1' });
  host.stopAnimation();
  await draw;
  host.remove();
  await host.updateDraw({ nextDrawNumber: '2' });
  await host.skipToResults();
  expect(told).toEqual([]);
});

it('plays an earlier draw with its numbers in another order each time', async () => {
  const { told, host } = open();
  const primary = Array.from({ length: 20 }, (_, index) => String(index + 1));
  const draw = { id: '999', results: [{ primary: [...primary], secondary: ['4', '7'], multiplier: 5 }] };
  await host.animate({ upComingDrawNumber: '1001' }, draw as unknown as KenoDrawRecord);
  expect(told[0]).toMatchObject({
    nextDrawNumber: '1001',
    curPlinkDrawNumber: '999',
    curPlinkDrawMultiplierAmount: 5,
    curPlinkQXNumbers: ['4', '7'],
    latestDraw: false,
    playDraw: false,
  });
  const shown = (told[0] as PlinzoAnimationData).curPlinkDrawNumbers as string[];
  expect(shown).not.toEqual(primary);
  // Sorted as numbers, since plain text order would put '10' before '2'. Together with the next
  // check it shows that no number is lost and that the record itself keeps its order.
  expect([...shown].sort((one, other) => Number(one) - Number(other))).toEqual(primary);
  expect(draw.results[0]?.primary).toEqual(primary);
});

it.each<[string, Loading]>([
  ['the server', ({ contentWindow }) => Object.assign(contentWindow as Window, { drawDataReady: undefined })],
  [
    'the browser',
    (frame, event) => {
      // A data: page has an origin of its own, so reading its properties throws. The first load
      // event is stopped before the widget hears it; the load of this second page passes through
      // and ends the wait.
      const itsOwn = 'data:text/html,';
      if (frame.src === itsOwn) return;
      event.stopImmediatePropagation();
      frame.src = itsOwn;
    },
  ],
])('says so when %s sends an error page, and plays the draw when it is asked again', async (_, loading) => {
  const { told, stage, mend, host } = open(loading);
  const shown: number[] = [];
  messagebus.subscribe(EVENTS.PLINZO_FLASH_ANIMATION_NUMBER_PICKED, shown, (number) => shown.push(number));
  const draw = { curPlinkDrawNumbers: ['7', '33'] };
  await host.updateDraw(draw);
  expect(stage.textContent).toContain(common.keno.noShow);
  // Whoever waits for the numbers gets them all the same.
  expect([told, shown]).toEqual([[], [7, 33]]);
  // The failed draw is still the newest one, so loading again plays it without another call of
  // updateDraw. Polling is needed because load() returns nothing to wait for.
  mend();
  host.load();
  await expect.poll(() => told).toEqual([draw]);
});

it('hears the page through its bridge', () => {
  open();
  const heard = vi.fn();
  const topics = {
    flashAnimationReady: EVENTS.PLINZO_FLASH_ANIMATION_READY,
    enableResults: EVENTS.ENABLE_SKIP_TO_RESULTS,
    disableResults: EVENTS.DISABLE_SKIP_TO_RESULTS,
    disableNextDraw: EVENTS.DISABLE_NEXT_BUTTON,
    tileHit: EVENTS.PLINZO_FLASH_ANIMATION_NUMBER_PICKED,
  };
  for (const [operation, topic] of Object.entries(topics)) {
    messagebus.subscribe(topic, topic, () => heard(operation));
    // The optional calls would pass over a missing operation in silence; the check of the name in
    // the next line is what fails then.
    window.lumora?.PlinzoAPI?.[operation]?.(7);
    expect(heard).toHaveBeenLastCalledWith(operation);
  }
});
