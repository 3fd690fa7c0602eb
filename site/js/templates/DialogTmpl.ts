import { clean, html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export interface DialogData {
  header?: string | Markup;
  /** Texts of the bundles and of content documents may hold markup; what comes from elsewhere is escaped before. */
  body?: string | Markup;
}

export interface ConfirmData extends DialogData {
  hideCancelButton?: boolean;
  confirmButtonLabel?: string;
  cancelButtonLabel?: string;
  confirmButtonType?: 'primary' | 'gold' | 'danger' | 'light';
  /** Confirm and cancel side by side. */
  sideBySide?: boolean;
}

const Dialog = ({ header = '', body = '' }: DialogData, buttons: Markup) => html`
  <div id="updatePopup" class="popup__dialog">
    ${header !== '' && html`<h3 class="popup__title">${clean(header)}</h3>`}
    <div class="popup__text">${clean(body)}</div>
    ${buttons}
  </div>`;

export const ConfirmDialogTmpl = (data: ConfirmData) =>
  Dialog(
    data,
    html`<div class="popup__actions ${data.sideBySide && 'popup__actions--side-by-side'}">
      <button type="button" id="confirmButton" class="btn btn--${data.confirmButtonType ?? 'primary'} btn--block">${data.confirmButtonLabel ?? common.confirm}</button>
      ${
        !data.hideCancelButton &&
        html`<button type="button" id="cancelConfirmButton" class="btn btn--light btn--block">${data.cancelButtonLabel ?? common.cancel}</button>`
      }
    </div>`,
  );

/** An alert, an information or a notice of the sign-in: a text and its OK. */
export const AlertDialogTmpl = (data: DialogData) =>
  Dialog(
    data,
    html`<div class="popup__actions">
      <button type="button" id="closeButton" class="btn btn--primary btn--block">${common.ok}</button>
    </div>`,
  );
