/*
 * Draws the steps of a wizard as an ordered list, in the order given; the active one also gets
 * aria-current, so that a screen reader can tell it.
 */
import { html } from 'site/js/utils/common/html';
import 'site/skin/wizard-header.css';
import 'site/skin/wizard-steps.css';

interface Step {
  text: string;
  /** "is-complete", "is-active" or nothing. */
  state: string;
}

export const CreateGroupHeaderTmpl = (steps: readonly Step[]) => html`
  <div class="wizard-header">
    <ol class="wizard-steps">
      ${steps.map(
        ({ text, state }) => html`
          <li class="wizard-steps__step ${state}"${state === 'is-active' && html` aria-current="step"`}>${text}</li>`,
      )}
    </ol>
  </div>`;
