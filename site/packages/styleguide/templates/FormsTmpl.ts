/*
 * Shows form fields with their labels, hints and error states. The first sample is a whole form
 * with named fields, while the others are single groups outside any form, frozen in one state
 * each. A label finds its field by id, so the ids must stay unique across the whole page that
 * shows the guide, and the prefix "guide" helps to keep them apart. The valid and the failed group
 * are written by hand, which lets both be seen without running a validation.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { Part, Sample } from './SampleTmpl';

/**
 * The three date inputs share data-group "dob" and one fieldset, so that they can be treated as
 * one value and show one error. They are text inputs with a numeric keyboard, so a month typed as
 * "02" keeps its zero. The legend names only the whole date, hence an aria-label on each. The
 * state is a button beside a hidden input: the button shows the choice, the input carries the
 * value under the name "state". The button's name is read from its label and its own text, "State
 * Choose", so a new choice is read aloud too.
 */
export const FormsTmpl = () =>
  Part(
    'Forms',
    Sample(
      'form.form > input-group | form__row > input-group | fieldset.input-group [group-error-container] > [data-group]',
      html`
        <form class="form" id="guideForm">
          <div class="input-group">
            <label class="input-group__label" for="guideName">First name</label>
            <input class="input-group__field" id="guideName" name="firstName" autocomplete="given-name" enterkeyhint="next">
          </div>
          <fieldset class="input-group" data-qb-selector="group-error-container">
            <legend class="input-group__label">Date of birth</legend>
            <div class="form__row">
              <input class="input-group__field" name="dobMM" data-group="dob" inputmode="numeric" placeholder="MM" aria-label="Month">
              <input class="input-group__field" name="dobDD" data-group="dob" inputmode="numeric" placeholder="DD" aria-label="Day">
              <input class="input-group__field" name="dobYYYY" data-group="dob" inputmode="numeric" placeholder="YYYY" aria-label="Year">
            </div>
          </fieldset>
          <div class="form__row">
            <div class="input-group">
              <span class="input-group__label" id="guideStateLabel">State</span>
              <button type="button" class="input-group__field" id="guideState" aria-labelledby="guideStateLabel guideState" aria-haspopup="dialog">Choose</button>
              <input type="hidden" name="state">
            </div>
            <div class="input-group">
              <label class="input-group__label" for="guidePhone">Phone</label>
              <input class="input-group__field" id="guidePhone" name="phone" type="tel" placeholder="XXX-XXX-XXXX" autocomplete="tel" enterkeyhint="done">
            </div>
          </div>
          <fieldset class="input-group" data-qb-selector="group-error-container">
            <legend class="input-group__label">Gender</legend>
            <div class="segmented">
              ${['Male', 'Female', "Don't tell"].map(
                (gender) =>
                  html`<label class="segmented__item"><input type="radio" name="gender" value="${gender}">${gender}</label>`,
              )}
            </div>
          </fieldset>
          <button type="submit" class="btn btn--primary btn--block">Continue</button>
        </form>`,
    ),
    Sample(
      'input-group > input-group__label + input-group__field + input-group__hint',
      html`
        <div class="input-group">
          <label class="input-group__label" for="guideEmail">E-mail</label>
          <input class="input-group__field" id="guideEmail" type="email" placeholder="name@example.com">
          <span class="input-group__hint">We send your receipts there.</span>
        </div>`,
    ),
    Sample(
      'input-group__box > input-group__field + input-group__reveal',
      html`
        <div class="input-group">
          <label class="input-group__label" for="guidePassword">Password</label>
          <div class="input-group__box">
            <input class="input-group__field" id="guidePassword" type="password" value="secret words" autocomplete="off">
            <button type="button" class="input-group__reveal" aria-label="Show the password">${icon('eye')}</button>
          </div>
        </div>`,
    ),
    Sample(
      'input-group--valid, input-group--error, input-group__feedback-icon, input-error',
      html`
        <div class="input-group input-group--valid">
          <label class="input-group__label" for="guideValid">First name</label>
          <input class="input-group__field" id="guideValid" value="Ada">
          <span class="input-group__feedback-icon">${icon('circle-check')}</span>
        </div>
        <div class="input-group input-group--error">
          <label class="input-group__label" for="guideError">Zip code</label>
          <input class="input-group__field" id="guideError" value="12" aria-invalid="true">
          <span class="input-group__feedback-icon">${icon('circle-alert')}</span>
          <span class="input-error">Please enter 5 digits.</span>
        </div>`,
    ),
    Sample(
      'select.input-group__field',
      html`
        <div class="input-group">
          <label class="input-group__label" for="guideSelect">State</label>
          <select class="input-group__field" id="guideSelect"><option>Ohio</option><option>Iowa</option></select>
        </div>`,
    ),
    Sample(
      'label.checkbox | label.radio | label.switch > input + span',
      html`
        <label class="checkbox"><input type="checkbox" checked><span>Remember me</span></label>
        <label class="radio"><input type="radio" name="guideRadio" checked><span>By e-mail</span></label>
        <label class="radio"><input type="radio" name="guideRadio"><span>By text message</span></label>
        <label class="switch"><input type="checkbox" checked><span>Tell me about jackpots</span></label>
        <label class="switch"><input type="checkbox"><span>Tell me about draws</span></label>`,
    ),
  );
