/*
 * Shows the controls for picking one or several values, and the pills that mark a state. The
 * markup is fixed: nothing here moves the selection when a button is pressed. The chosen state
 * sits in ARIA attributes, aria-pressed for choices and segments and aria-selected for tabs, as
 * the captions tell.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { Part, Sample } from './SampleTmpl';

/**
 * String() writes the word "false" for the draws that are not chosen, because aria-pressed needs a
 * written value. Of 1, 2, 4 and 8 only 2 gets "true", and only 1 reads "DRAW" instead of "DRAWS".
 * The stepper stands at 1 with its minus button disabled, which shows how it looks at its lower
 * end.
 */
export const ChoicesTmpl = () =>
  Part(
    'Choices',
    Sample(
      'choices > choice [aria-pressed] | label.choice > input',
      html`
        <div class="choices">
          ${[1, 2, 4, 8].map(
            (draws) => html`
              <button type="button" class="choice" aria-pressed="${String(draws === 2)}"><b>${draws}</b><small>${draws === 1 ? 'DRAW' : 'DRAWS'}</small></button>`,
          )}
        </div>`,
    ),
    Sample(
      'segmented > segmented__item [aria-pressed] | label.segmented__item > input',
      html`
        <div class="segmented">
          <button type="button" class="segmented__item" aria-pressed="true">Midday</button>
          <button type="button" class="segmented__item" aria-pressed="false">Evening</button>
          <button type="button" class="segmented__item" aria-pressed="false">Both</button>
        </div>`,
    ),
    Sample(
      'tabs > tab [aria-selected]',
      html`
        <div class="tabs" role="tablist">
          <button type="button" class="tab" role="tab" aria-selected="true">Upcoming</button>
          <button type="button" class="tab" role="tab" aria-selected="false">Past draws</button>
        </div>`,
    ),
    Sample(
      'stepper > stepper__button + stepper__value + stepper__button',
      html`
        <div class="styleguide__row">
          <div class="stepper">
            <button type="button" class="stepper__button" aria-label="Fewer" disabled>${icon('minus')}</button>
            <output class="stepper__value">1</output>
            <button type="button" class="stepper__button" aria-label="More">${icon('plus')}</button>
          </div>
        </div>`,
    ),
    Sample(
      'pill pill--brand | --gold | --good | --bad | --game',
      html`
        <div class="styleguide__row">
          <span class="pill">Draft</span><span class="pill pill--brand">Tonight</span><span class="pill pill--gold">${icon('star')} New</span>
          <span class="pill pill--good">Won</span><span class="pill pill--bad">Expired</span><span class="pill pill--game game--powerball">Powerball</span>
        </div>`,
    ),
  );
