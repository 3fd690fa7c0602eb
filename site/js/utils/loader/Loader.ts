import { mobileapp } from 'site/js/bootstrap/namespace';
import { appendHtml, setHtml } from 'site/js/utils/common/dom';
import { html, type Markup } from 'site/js/utils/common/html';
import { TaskRetryManager } from 'site/js/utils/managers/TaskRetryManager';
import { LoaderTmpl } from './LoaderTmpl';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    loader: typeof loader;
  }
}

type LoaderAction = 'show' | 'success' | 'hide' | 'forcehide' | 'disable' | 'enable' | 'disableOneTime';
type Text = string | Markup;

const throttle = 200;

/** The overlay stays as long as there is one. */
export const requestsInFlight = new Set<object>();

/** Works that are shown from their start to their end, whether they wait for a request or not. */
let shownWorks = 0;

let disabled = false;
let skipNext = false;

const overlay = () => document.body.querySelector(':scope > [data-qb-selector="loader"]');
const log = (text: string) => console.log(`[Loader] ${text}`);

const show = (isSuccess: boolean, caption: Text = '') => {
  if (disabled) return log('loader is disabled');
  if (skipNext) {
    skipNext = false;
    return log('loader is disabled for one time');
  }
  const label = overlay()?.querySelector('[data-qb-selector="loaderLabel"]');
  if (!label) appendHtml(document.body, LoaderTmpl({ caption, isSuccess }));
  else if (caption !== '') setHtml(label, html`${[caption]}`);
};

const remove = () => {
  if (shownWorks) return;
  overlay()?.remove();
  mobileapp.disablePageDiv.hide();
};

/** A request that never ends cannot keep the overlay up. */
const removeWhenIdle = async () => {
  try {
    await TaskRetryManager.runWithRetry({
      label: 'Loader',
      retryLimit: 20,
      timeBetweenAttempts: 500,
      retryLogicFunction: async () => {
        if (requestsInFlight.size) throw new Error('There are requests in flight.');
        remove();
      },
    });
  } catch {
    requestsInFlight.clear();
    remove();
  }
};

let lastHide = 0;
let nextHide = 0;

/** Many requests that end together take the overlay away at most twice. */
const hide = () => {
  const wait = lastHide + throttle - Date.now();
  // When the phone's clock was set back the wait is longer than that, and means nothing.
  if (wait > 0 && wait <= throttle) {
    clearTimeout(nextHide);
    nextHide = window.setTimeout(hide, wait);
    return;
  }
  lastHide = Date.now();
  void removeWhenIdle();
};

/** Shows that the app is busy, or that something is done. A text is written as it is; a shown overlay takes the new one. */
export const loader = (action: LoaderAction, caption?: Text) => {
  switch (action) {
    case 'show':
    case 'success':
      return show(action === 'success', caption);
    case 'hide':
      return hide();
    case 'forcehide':
      return void setTimeout(() => overlay()?.remove(), throttle);
    case 'disable':
    case 'enable':
      disabled = action === 'disable';
      return log(action);
    case 'disableOneTime':
      skipNext = true;
      return log(action);
  }
};

/** Keeps the overlay up until the work has ended, however long that takes; nothing on the page can be tapped meanwhile. */
export const showWork = async <T>(work: () => Promise<T>): Promise<T> => {
  shownWorks += 1;
  show(false);
  try {
    return await work();
  } finally {
    shownWorks -= 1;
    hide();
  }
};

/** The requests that `start` sends before it returns neither show the overlay nor keep it up: the page fills in use. */
export const quietly = <T>(start: () => T): T => {
  const wasDisabled = disabled;
  const others = new Set(requestsInFlight);
  disabled = true;
  try {
    return start();
  } finally {
    disabled = wasDisabled;
    for (const request of requestsInFlight) if (!others.has(request)) requestsInFlight.delete(request);
  }
};

mobileapp.loader = loader;
