/*
 * Builds the page that explains how an account gets closed and offers two ways to get in touch: a
 * mail link and a telephone link. It has no form, so nothing is sent from here.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const CloseYourAccountTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${common.closeAccount}</h1>
    <section class="card">
      <h2 class="card__title">${common.closingAccountHeading}</h2>
      <p>${common.closingAccount}</p>
    </section>
    <section class="card">
      <h2 class="card__title">${common.account}:</h2>
      <a class="btn btn--light" href="mailto:${common.contactUsMail}">${icon('mail')} ${common.contactUsMail}</a>
      <a class="btn btn--light" href="tel:${common.contactUsPhone}">${icon('phone')} ${common.contactUsPhone}</a>
    </section>
  </div>`;
