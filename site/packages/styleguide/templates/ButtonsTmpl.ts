/*
 * Shows the buttons in their looks and states, and the bar that holds one at the bottom of a
 * screen. All of it is fixed markup with no handlers, so a state such as loading or disabled is
 * written out by hand.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { Part, Sample } from './SampleTmpl';

/**
 * A button with only an icon has no text to be read aloud, so it carries an aria-label. The
 * loading one pairs its class with aria-busy, since a class alone tells a screen reader nothing.
 */
export const ButtonsTmpl = () =>
  Part(
    'Buttons',
    Sample(
      'btn btn--gold btn--block',
      html`<button type="button" class="btn btn--gold btn--block">Create playslip</button>`,
    ),
    Sample(
      'btn btn--primary | btn--light | btn--text | btn--danger',
      html`
        <div class="styleguide__row">
          <button type="button" class="btn btn--primary">Continue</button>
          <button type="button" class="btn btn--light">Cancel</button>
          <button type="button" class="btn btn--text">Later</button>
          <button type="button" class="btn btn--danger">Delete</button>
        </div>`,
    ),
    Sample(
      'btn--small | btn--icon | is-loading | disabled, ui-disabled',
      html`
        <div class="styleguide__row">
          <button type="button" class="btn btn--light btn--small">${icon('qr-code')} Show</button>
          <button type="button" class="btn btn--light btn--icon" aria-label="Edit">${icon('pencil')}</button>
          <button type="button" class="btn btn--primary is-loading" aria-busy="true">Signing in</button>
          <button type="button" class="btn btn--gold" disabled>Buy now</button>
        </div>`,
    ),
    Sample(
      'bottom-bar (--side-by-side) > bottom-bar__total + btn',
      html`
        <div class="bottom-bar">
          <div class="bottom-bar__total"><span>SUBTOTAL</span><b>$12.00</b></div>
          <button type="button" class="btn btn--gold">Continue</button>
        </div>`,
    ),
  );
