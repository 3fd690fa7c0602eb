import { html, t } from 'site/js/utils/common/html';

/** In the place of what could not be read. Whoever puts it there binds its one button. */
export const FailedTmpl = (text: string) => html`
  <div class="empty-state empty-state--part" role="alert">
    <p class="empty-state__text">${t(text)}</p>
    <button type="button" class="btn btn--light" data-qb-selector="tryAgain">Try again</button>
  </div>`;
