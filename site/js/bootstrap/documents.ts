import { deployment } from 'deployment';
import { native } from 'site/js/native/native';
import { isAndroid, isIos } from 'site/js/native/platform';
import { decoded } from 'site/js/utils/common/urls';
import { openOutside, openWindow } from 'site/js/utils/plugins/BrowserOverlayPlugin';

/** Shows a page that is not the app's, so that the app stays open. */
const showPage = (url: string) => {
  // Android's browsers only download such a file.
  if (isAndroid() && url.includes('.pdf')) {
    openWindow(`${deployment.pages.documentViewer}?url=${encodeURIComponent(url)}`);
  } else openOutside(url);
};

/** What others have written may also have links on a part of a picture, or in a drawing. */
const links = 'a[*|href], area[href]';

const followLink = (event: Event) => {
  const source = (event.target as Element).closest(links);
  if (!source || event.defaultPrevented) return;
  const address = source.getAttribute('href') ?? source.getAttribute('xlink:href') ?? '';
  const link = Object.assign(document.createElement('a'), { href: address });
  const isWeb = ['http:', 'https:'].includes(link.protocol);
  // In the app's place nothing would tell another site from it.
  if (isWeb && link.origin !== location.origin) {
    event.preventDefault();
    showPage(link.href);
    return;
  }
  if (!source.closest('.document')) return;
  const isPage = !address.startsWith('#') && (isWeb || link.protocol === location.protocol);
  const composer = link.protocol === 'mailto:' && isIos() ? native.emailComposer : undefined;
  if (isPage || composer) event.preventDefault();
  if (isPage) showPage(link.href);
  else if (composer) composer.open({ to: [decoded(link.pathname)] });
  // A route, or what the phone opens itself: a web view has no other window for it.
  else source.removeAttribute('target');
};

/** Once: the placeholder may not load either. */
const showPlaceholder = ({ target }: Event) => {
  if (!(target instanceof HTMLImageElement) || !target.dataset.placeholder) return;
  target.src = target.dataset.placeholder;
  delete target.dataset.placeholder;
};

/**
 * For the whole app: opens links to other sites, and all of every `.document`, so that the app stays open. Puts in place
 * of a picture that does not load the one that it names in `data-placeholder`.
 */
export const watchDocuments = () => {
  document.addEventListener('click', followLink);
  // Pictures tell only on the way down that they have failed.
  document.addEventListener('error', showPlaceholder, true);
};
