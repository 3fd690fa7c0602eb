import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/wizard.css';

interface WayOn {
  /** By which the page hears of the tap. */
  selector: string;
  text: string;
  /** It can be tapped, and then says what is missing. */
  isShut?: boolean;
}

/** The end of a step: to the next one, or out of the wizard. */
export const WayOnTmpl = ({ selector, text, isShut = false }: WayOn) => html`
  <div class="wizard__buttons">
    <button type="button" class="btn btn--light" data-qb-selector="cancelWizard">${common.cancel}</button>
    <button type="button" class="btn btn--gold ${isShut && 'btn--disabled'}" data-qb-selector="${selector}">${text}</button>
  </div>`;
