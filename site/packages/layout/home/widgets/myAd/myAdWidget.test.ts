/*
 * Checks when the advertisement appears and where its button leads. The content is put into the
 * store as a freshly cached document, and fake timers take the place of the widget's delay and of
 * the hours after closing.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { expect, it, vi } from 'vitest';
import { myAdWidget } from './myAdWidget';

const hour = 3_600_000;
const advertise = (fields: object = {}) =>
  store.set(mobileconfig.cms.endPoints.myAdWidgetContent.url, {
    data: [
      {
        active: false,
        imageUrl: '',
        text: 'Play &amp; win',
        buttonText: 'More',
        buttonLink: '',
        myAdWidgetNextAppearDuration: '24',
        ...fields,
      },
    ],
    cachedDate: Date.now(),
  });

/**
 * The section has to be in the page, since the widget passes over one that isn't connected. The
 * clock is moved before `render` is awaited; the other way round the test would wait for a timer
 * that never fires.
 */
const show = async () => {
  const section = $('<section>').appendTo('#pageContent')[0] as HTMLElement;
  const ended = myAdWidget.render(section);
  await vi.advanceTimersByTimeAsync(1000);
  await ended;
  return section;
};

it('comes a second after the page, and stays away for its hours once it was closed', async () => {
  vi.useFakeTimers();
  advertise();
  const section = await show();
  expect(section.textContent).toContain('Play & win');
  void myAdWidget.closeMyAdWidget(section);
  // 23 hours are within the 24 of the document; the two added below make 25, and the advertisement
  // is back.
  vi.setSystemTime(Date.now() + 23 * hour);
  expect((await show()).textContent).toBe('');
  vi.setSystemTime(Date.now() + 2 * hour);
  expect((await show()).textContent).toContain('Play & win');
});

// The entity has to be undone before the address is opened, and a script address must not reach
// `window.open` at all.
it.each([
  ['https://lottery.example/a?b=1&amp;c=2', 'https://lottery.example/a?b=1&c=2'],
  ['javascript:alert(1)', undefined],
])('opens %s as a web page or not at all', async (buttonLink, opened) => {
  vi.useFakeTimers();
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  advertise({ buttonLink });
  $(await show())
    .find('#myAdWidgetClick')
    .trigger('click');
  expect(open.mock.calls[0]?.[0]).toBe(opened);
});
