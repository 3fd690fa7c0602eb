import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** One step on the way to a new password. */
export const ResetPasswordPageTmpl = (text: string, fields: Markup) => html`
  <div class="page">
    <h1 class="page__title">${common.resetPasswordHeader}</h1>
    <form class="form" novalidate>
      <p>${text}</p>
      <div class="card form">${fields}</div>
      <button type="submit" class="btn btn--primary btn--block">${common.submit}</button>
    </form>
  </div>`;
