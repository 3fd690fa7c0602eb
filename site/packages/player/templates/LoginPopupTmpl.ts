/*
 * Renders the sign-in form with its message area, the link for a forgotten password and the button
 * to register. One flag decides between two variants: on a venue's phone the checkbox for being
 * remembered gives way to a block for guests with vouchers. Nothing is sent or checked here; the
 * ids and field names are what other code can hold on to.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import 'site/skin/login.css';

interface Login {
  /**
   * Fills the name field in advance; an empty string leaves it blank. The password field is never
   * filled from here.
   */
  userName: string;
  /**
   * Ticks the checkbox, and so has no effect when `isVenue` is true, because the checkbox is then
   * left out.
   */
  isRemembered: boolean;
  /** On a venue's phone nobody is remembered, and guests may play with a voucher. */
  isVenue: boolean;
}

/**
 * The message element is there from the start, empty, so that a screen reader announces text put
 * into it later through its alert role. Capitals, correction and spelling are switched off for the
 * name, since a phone's keyboard would otherwise alter what is typed.
 */
export const LoginPopupTmpl = ({ userName, isRemembered, isVenue }: Login) => html`
  <div class="login">
    <img class="login__logo" src="${image('logo')}" alt="">
    <div class="login__head">
      <div id="message" class="login__message" role="alert"></div>
      <h2 class="login__title">${common.pleaseLogIn}</h2>
    </div>
    <form class="login__form" novalidate>
      <div class="input-group">
        <label class="input-group__label" for="username">${common.usernameEmail}</label>
        <input class="input-group__field" id="username" name="username" type="text" inputmode="email" value="${userName}" autocomplete="username" autocapitalize="off" autocorrect="off" spellcheck="false" enterkeyhint="next">
      </div>
      <div class="input-group">
        <label class="input-group__label" for="password">${common.password}</label>
        <input class="input-group__field" id="password" name="password" type="password" autocomplete="current-password" enterkeyhint="go">
      </div>
      <div class="login__options">
        ${
          !isVenue &&
          html`<label class="checkbox"><input type="checkbox" id="rememberMe" name="rememberMe" ${isRemembered && 'checked'}> ${common.rememberMe}</label>`
        }
        <a id="forgotPassword" href="#player/resetPassword/email">${common.forgotPassword}</a>
      </div>
      <button type="submit" id="signInButton" class="btn btn--primary btn--block">${common.signIn}</button>
    </form>
    <div class="login__other">
      <p>${common.typeYourSecurityAnswer}</p>
      <button type="button" id="registerButton" class="btn btn--light btn--block">${common.register}</button>
    </div>
    ${
      isVenue &&
      html`<div class="login__other">
        <p>${common.playAsGuest}?</p>
        <button type="button" id="scanNewVoucher" class="btn btn--light btn--block">${icon('scan-barcode')} ${common.scanNewVoucher}</button>
        <a id="useDifferentVoucher" class="btn btn--text btn--block" href="#userVouchersView">${common.useDiffVoucher}</a>
      </div>`
    }
  </div>`;
