/*
 * Draws the numbered header of the two-step gift form, and the info button whose explanation
 * travels in its data attributes.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/wizard-header.css';
import 'site/skin/wizard-steps.css';

/**
 * Position plus 1 is the step number, so the order matters: for step 2 the first entry (1 < 2) is
 * complete and the second is active.
 */
const steps = [common.sendTo, common.gavrelAmount];

/** How far the player has come; the first step is 1. */
export const GiftStepsTmpl = (step: number) => html`
  <div class="wizard-header">
    <ol class="wizard-steps">
      ${steps.map((text, index) =>
        index + 1 === step
          ? html`<li class="wizard-steps__step is-active" aria-current="step">${text}</li>`
          : html`<li class="wizard-steps__step ${index + 1 < step && 'is-complete'}">${text}</li>`,
      )}
    </ol>
  </div>`;

interface Tip {
  title: string;
  text: string;
  /** For who cannot see the sign. */
  label: string;
}

export const TipTmpl = ({ title, text, label }: Tip) => html`
  <button type="button" class="btn btn--text btn--icon" data-qb-selector="tip" data-title="${title}" data-text="${text}" aria-label="${label}">${icon('info')}</button>`;
