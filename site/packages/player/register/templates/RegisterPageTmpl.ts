/*
 * Frames a registration step: the progress header on top, then either the form or a placeholder
 * while the fields are still false.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { RegistrationHeaderTmpl, type RegistrationProgress } from './RegistrationHeaderTmpl';

/**
 * Takes in the header's properties too, so one object describes the whole page.
 */
interface RegisterPage extends RegistrationProgress {
  /** None while the page waits for what it needs. */
  fields: Markup | false;
  /**
   * Not shown while the page waits, as the button is part of the form.
   */
  buttonLabel: string;
}

/**
 * What is left after fields and buttonLabel goes to the header unchanged. With novalidate the
 * browser does not block submission itself.
 */
export const RegisterPageTmpl = ({ fields, buttonLabel, ...progress }: RegisterPage) => html`
  <div class="page">
    ${RegistrationHeaderTmpl(progress)}
    ${
      fields
        ? html`
          <form class="form" novalidate>
            ${fields}
            <button type="submit" id="next_step" class="btn btn--primary btn--block" data-qb-selector="next_step">${buttonLabel}</button>
          </form>`
        : html`<div class="card" aria-busy="true" data-qb-selector="waiting"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></div>`
    }
  </div>`;
