import { native, whenPluginsAreThere } from 'site/js/native/native';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { store } from 'site/js/utils/common/store';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { common } from 'site/nls/i18n';
import { stylesInUse } from './styles';

/** Stands in the browser's entry for the page: that outlives a reload even where the storage is switched off. */
const secondTry = 'secondTry';
const isSecondTry = history.state === secondTry;

/** Takes what the phone has kept out of the way of the next start, but for what cannot be had again, such as playslips. */
const forgetWhatMayBeDamaged = () => {
  for (const key of Object.values(keptPlayer)) store.remove(key);
  store.dropCopies();
};

/** After a start that failed: tries once more without the kept player and copies, then says so. */
const recover = (reason: unknown) => {
  console.log('[main] the app could not start', reason);
  if (!isSecondTry) {
    forgetWhatMayBeDamaged();
    history.replaceState(secondTry, '');
    location.reload();
    return;
  }
  void stylesInUse();
  setHtml(
    document.body,
    html`<main><h1 class="sr-only">${common.failureCallbackGenericTitle}</h1>${FailedTmpl(common.generalError)}</main>`,
  );
  whenPluginsAreThere(() => native.splashScreen?.hide());
  document.querySelector('button')?.addEventListener('click', () => location.reload());
};

/** After a start that went well: the next one that fails is a first try again. */
const endRecovery = () => {
  if (isSecondTry) history.replaceState(null, '');
};

/** Code that throws while it loads keeps the start from running: that start has failed, too. */
const onLoadError = (event: ErrorEvent) => {
  event.preventDefault();
  recover(event.error);
};
window.addEventListener('error', onLoadError);

/** Runs the start when all code is there. */
export const tryStart = (start: () => Promise<void>) => {
  window.removeEventListener('error', onLoadError);
  start().then(endRecovery, recover);
};
