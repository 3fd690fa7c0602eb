import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';

/** In the place of a page that could not be drawn. Whoever puts it there binds its one button. */
export const PageFailedTmpl = (text: string) => html`
  <section class="empty-state">
    <img class="empty-state__picture" src="${image('something-wrong')}" alt="" width="200" height="160">
    <h1 class="empty-state__title">${common.failureCallbackGenericTitle}</h1>
    <p class="empty-state__text">${t(text)}</p>
    <button type="button" class="btn btn--primary btn--block">Try again</button>
    <a href="#" class="btn btn--light btn--block">${common.menuNavHome}</a>
  </section>`;
