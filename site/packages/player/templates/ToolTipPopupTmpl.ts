/*
 * Renders a tooltip as a dialog with a title, its explanation and a button to close it.
 */
import { html, markupOf } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export interface ToolTip {
  /**
   * Passes through `markupOf` just as `tipInfo` does, so it is taken as markup rather than plain
   * text.
   */
  tipTitle: string;
  /** May hold markup and pictures. */
  tipInfo: string;
}

export const ToolTipPopupTmpl = ({ tipTitle, tipInfo }: ToolTip) => html`
  <div id="tooltipPopupView" class="popup__dialog">
    <h3 id="tooltipTitle" class="popup__title">${markupOf(tipTitle)}</h3>
    <div id="tooltipInfo" class="popup__text">${markupOf(tipInfo)}</div>
    <div class="popup__actions">
      <button type="button" id="toolTipCloseButton" class="btn btn--primary btn--block">${common.closeButton}</button>
    </div>
  </div>`;
