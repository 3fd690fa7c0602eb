import { deployment } from 'deployment';
import { native } from 'site/js/native/native';
import { isAndroid, isIos } from 'site/js/native/platform';
import { decoded } from 'site/js/utils/common/urls';
import { openOutside } from 'site/js/utils/plugins/BrowserOverlayPlugin';

/** Shows a page that is not the app's, so that the app stays open. */
const showPage = (url: string) => {
  // Android's browsers only download such a file.
  if (isAndroid() && url.includes('.pdf')) {
    window.open(`${deployment.pages.documentViewer}?url=${encodeURIComponent(url)}`, '_blank', 'location=yes');
  } else openOutside(url);
};

const followLink = (event: Event) => {
  const link = (event.target as Element).closest<HTMLAnchorElement>('.document a[href]');
  if (!link || event.defaultPrevented) return;
  const isRoute = link.getAttribute('href')?.startsWith('#');
  const isPage = !isRoute && ['http:', 'https:', location.protocol].includes(link.protocol);
  const composer = link.protocol === 'mailto:' && isIos() ? native.emailComposer : undefined;
  if (isPage || composer) event.preventDefault();
  if (isPage) showPage(link.href);
  else if (composer) composer.open({ to: [decoded(link.pathname)] });
  // A route, or what the phone opens itself: a web view has no other window for it.
  else link.target = '';
};

/** Once: the placeholder may not load either. */
const showPlaceholder = ({ target }: Event) => {
  if (!(target instanceof HTMLImageElement) || !target.dataset.placeholder) return;
  target.src = target.dataset.placeholder;
  delete target.dataset.placeholder;
};

/**
 * For the whole app: opens the links of every `.document`, and puts in place of a picture that does not load the one
 * that it names in `data-placeholder`.
 */
export const watchDocuments = () => {
  document.addEventListener('click', followLink);
  // Pictures tell only on the way down that they have failed.
  document.addEventListener('error', showPlaceholder, true);
};
