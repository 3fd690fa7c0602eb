/*
 * Turns a content document into the body of a welcome popup, shared by the views that greet a
 * player. The buttons carry their target in data-href, which WelcomeBasePopupView reads when one
 * is clicked; it finds them by data-qb-selector, so those names must match its events.
 */
import { html, markupOf } from 'site/js/utils/common/html';
import { type IconName, icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import type { WelcomePopupContent } from '../../js/WelcomePopupContent';

interface Welcome {
  /** In place of the lottery's logo. */
  sign?: IconName;
  greeting: string;
  contentModel: WelcomePopupContent;
}

/** Whatever the document has of it. */
export const WelcomePopupTmpl = ({ sign, greeting, contentModel }: Welcome) => {
  // The views pass {} when there is no document: then the picture or sign and the greeting are
  // shown, above an empty row of actions.
  const { subHeader, contentBody, contentTip, contentButton, subButton } = contentModel;
  // Boolean makes an empty text count as a missing one, so no empty paragraph is left behind.
  return html`
    <div class="popup__dialog">
      ${sign ? html`<span class="popup__icon">${icon(sign)}</span>` : html`<img class="popup__picture" src="${image('logo')}" alt="">`}
      <h3 class="popup__title">${greeting}</h3>
      ${Boolean(subHeader) && html`<p><b>${subHeader}</b></p>`}
      ${Boolean(contentBody) && html`<div class="popup__text document">${markupOf(contentBody)}</div>`}
      <div class="popup__actions">
        ${
          contentButton &&
          html`<button type="button" class="btn btn--primary btn--block" data-qb-selector="contentButton" data-href="${contentButton.href}">${contentButton.label}</button>`
        }
        ${Boolean(contentTip) && html`<div class="popup__text document">${markupOf(contentTip)}</div>`}
        ${
          subButton &&
          html`<button type="button" class="btn btn--text btn--block" data-qb-selector="subButton" data-href="${subButton.href}">${subButton.label}</button>`
        }
      </div>
    </div>`;
};
