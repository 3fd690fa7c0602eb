/*
 * Puts tips and the controls they point at on a page, then checks which tips appear, in what
 * order, and that none comes back. The tips are read from the store, under the address of the tour
 * content. State carries on through the single test: its later checks rely on the tips shown
 * earlier.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { store } from 'site/js/utils/common/store';
import { beforeEach, expect, it, vi } from 'vitest';
import { checkForFeatureTours } from './FeatureTourManager';

const tip = (title: string, selector: string, url: string, delay = 0) => ({
  ...{ active: true, title, selector, url, delay, body: '', buttonCaption: 'Got it' },
});
const shown = (title: string) =>
  vi.waitFor(() => {
    expect($('#featureTour.is-shown')).toHaveLength(1);
    expect($('#featureTourTitle').text()).toBe(title);
  });

beforeEach(() => {
  mobileconfig.enableFeatureTour = true;
  // 'Menu' belongs to another route and 'Missing' has no control here, so neither shows, and the
  // 60 seconds of the latter must not hold up the tips behind it.
  const data = [
    tip('Menu', '.menu', '#menu'),
    tip('Missing', '.missing', '#', 60_000),
    tip('Cart', '.cart', '#'),
    tip('Help', '.help', '#'),
  ];
  store.set(mobileconfig.cms.endPoints.featureTourContent.url, { data, cachedDate: Date.now() });
  setHtml($('#pageContent'), html`<i class="menu">m</i><i class="cart">c</i><i class="help">h</i>`);
  // The centre lies 10px from the right edge, less than the arrow's minimum of 48px, and high
  // enough for the tip to go below.
  $('.cart').css({ position: 'fixed', width: 20, height: 20, right: 0, top: 100 });
});

it('shows the tips of the page one after another, each once', async () => {
  checkForFeatureTours($('#pageContent'));
  await shown('Cart');
  const arrow = document.querySelector<HTMLElement>('#featureTourTipArrow')?.style;
  expect([$('#featureTourTip').attr('class'), arrow?.right]).toEqual([
    'feature-tour__tip show-left show-bottom',
    '48px',
  ]);
  $('#featureTourCloseButton').trigger('click');
  await shown('Help');
  // A new page takes the tip away with it, and the next visit does not repeat it.
  store.set(mobileconfig.cms.endPoints.featureTourContent.url, {
    data: [tip('Cart', '.cart', '#'), tip('Help', '.help', '#'), tip('New', '.menu', '#')],
    cachedDate: Date.now(),
  });
  // 'Help' is still open. It goes within the call itself, so the next line can check without
  // waiting.
  checkForFeatureTours($('#pageContent'));
  expect($('#featureTour')).toHaveLength(0);
  await shown('New');
  mobileconfig.enableFeatureTour = false;
  checkForFeatureTours($('#pageContent'));
  expect($('#featureTour')).toHaveLength(0);
});
