/*
 * Points out controls on the current page, one tip at a time, and darkens the rest until the
 * player closes the tip. A check first removes any overlay; then a tour loads the tips, waits out
 * the delay of each one that applies, tests it again and shows it. The counter `check` links the
 * runs: once it has moved on, an older tour skips its remaining tips. The names of shown tips are
 * kept in the store, so later checks pass over them.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { appendHtml, setHtml } from 'site/js/utils/common/dom';
import { markupOf } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { picturesLoaded } from 'site/js/utils/common/pictures';
import { readRecords } from 'site/js/utils/common/records';
import { store } from 'site/js/utils/common/store';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { FeatureTourManagerTmpl } from './FeatureTourManagerTmpl';

interface Tip {
  /** The route it is for, or else the popup. */
  url?: string;
  popupName?: string;
  /** The control under the spotlight, looked up in `target` or else on the page. */
  selector: string;
  target?: string;
  title: string;
  body: string;
  buttonCaption: string;
  delay?: number;
}

const radius = 50;
const gap = 20;
const nearestToEdge = 48;
const usualDelay = 700;

const shownKey = () => `${mobileconfig.appName}-DisplayedTips`;
/**
 * Place and selector identify a tip. One with a new text but the same pair counts as shown
 * already.
 */
const nameOf = (tip: Tip) => `${tip.url ?? tip.popupName}-${tip.selector}`;

let check = 0;

/**
 * A tip for a route does not apply while a popup is open. One that names a popup needs it in the
 * document and ignores the route.
 */
const applies = (tip: Tip) =>
  (tip.url === navutils.getCurrentRoute() && !mobileapp.currentPopup) ||
  (tip.popupName !== undefined && $(tip.popupName).length > 0);

/** Darkens the page but for the control, and sets the tip where there is room. */
const place = (tip: Tip, control: JQuery) => {
  const box = control[0]?.getBoundingClientRect() ?? new DOMRect();
  const x = box.left + box.width / 2;
  const y = box.top + box.height / 2;
  // Counted from the right edge, as CSS `right` is: in a window 400px wide a centre at 390 gives
  // 10, which the arrow raises to 48.
  const right = window.innerWidth - x;
  appendHtml(document.body, FeatureTourManagerTmpl());

  // A control in the middle, or up to 10px past it, gets its tip to the right and below.
  const isLeft = x > window.innerWidth / 2 + 10;
  const isAbove = y > window.innerHeight / 2 + 10;
  $('#featureTourTip')
    .addClass(`${isLeft ? 'show-left' : 'show-right'} ${isAbove ? 'show-top' : 'show-bottom'}`)
    .css(isLeft ? { right } : { left: x })
    .css(isAbove ? { bottom: window.innerHeight - y + radius + gap } : { top: y + radius + gap });
  $('#featureTourTipArrow').css(
    isLeft ? { right: Math.max(right, nearestToEdge) } : { left: Math.max(x, nearestToEdge) },
  );
  setHtml($('#featureTourTitle'), markupOf(tip.title));
  setHtml($('#featureTourBody'), markupOf(tip.body));
  $('#featureTourCloseButton').text(tip.buttonCaption);
  // Where a mask is transparent the overlay is not painted, so the control shows through. The edge
  // fades in over the last tenth, from 45px to 50px.
  const hole = `radial-gradient(circle ${radius}px at ${x}px ${y}px, transparent 90%, black 100%)`;
  $('#featureTour').css({ maskImage: hole });
};

const removeOverlay = () => {
  $('#featureTour').remove();
  $('#container').prop('inert', false);
  $(document.body).removeClass('feature-tour-open');
};

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

const show = async (tip: Tip, control: JQuery) => {
  const focused = document.activeElement as HTMLElement | null;
  place(tip, control);
  $('#container').prop('inert', true);
  await wait(100);
  const overlay = $('#featureTour').addClass('is-shown');
  // Another page has taken it away already.
  if (!overlay.length) return;
  $(document.body).addClass('feature-tour-open');
  // Noted as soon as the tip is visible, not when it is closed, so a tip that a page change takes
  // away counts too.
  store.set(shownKey(), [...(store.get<string[]>(shownKey()) ?? []), nameOf(tip)]);
  const close = $('#featureTourCloseButton').trigger('focus');
  overlay.on('keydown', (event) => {
    // A popup under the tip stays open.
    event.stopPropagation();
    if (event.key === 'Escape') close.trigger('click');
  });
  // When a newer check removes the overlay, no click comes and this stays pending. The lines below
  // then cannot tear down the newer tour's overlay.
  await new Promise((resolve) => close.one('click', resolve));
  removeOverlay();
  focused?.focus({ preventScroll: true });
};

const tour = async (root: JQuery) => {
  const current = ++check;
  const tips = await externalcontentmanager.getContent(mobileconfig.cms.endPoints.featureTourContent, (items) =>
    readRecords<Tip>(items, 'selector', 'title', 'body', 'buttonCaption'),
  );
  for (const tip of tips) {
    const control = () => (tip.target ? $(tip.target) : root).find(tip.selector);
    if (current !== check || !applies(tip) || store.get<string[]>(shownKey())?.includes(nameOf(tip))) continue;
    if (!control().length) continue;
    // Both waits run side by side, so the longer one decides: pictures that take 300ms add nothing
    // to a delay of 700ms.
    await Promise.all([wait(tip.delay ?? usualDelay), picturesLoaded(markupOf(tip.body))]);
    // The player may have gone on while the tip waited.
    if (current === check && applies(tip) && control().length) await show(tip, control());
  }
};

/** Shows the tips for what is on screen now, one after another, each once in the app's life. */
export const checkForFeatureTours = (root: JQuery) => {
  removeOverlay();
  if (mobileconfig.enableFeatureTour) inBackground('FeatureTourManager', tour(root));
};
