/*
 * Renders the form with which a player replaces the password: the current one, the new one and its
 * repetition. Cancelling is a plain link to the address the caller passes in, so it leaves without
 * submitting.
 */
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/**
 * Tells password managers to suggest a password here rather than fill in the stored one; `as
 * const` keeps both values literal types when they are spread.
 */
const fresh = { type: 'password', autocomplete: 'new-password' } as const;

export const ChangePasswordTmpl = (backUrl: string) => html`
  <div class="page">
    <h1 class="page__title">${common.changePassword}</h1>
    <form class="form" novalidate>
      <div class="card form">
        ${FieldTmpl({ name: 'oldPassword', label: common.enterCurrentPassword, type: 'password', autocomplete: 'current-password' })}
        ${FieldTmpl({ ...fresh, name: 'newPassword', label: common.enterNewPassword, maxlength: 20, hint: html`${common.changePasswordSubtitle}` })}
        ${FieldTmpl({ ...fresh, name: 'confirmnewpassword', label: common.confirmPasswordStar, isLast: true })}
      </div>
      <button type="submit" class="btn btn--primary btn--block">${common.saveChanges}</button>
      <a class="btn btn--text" href="${backUrl}">${common.cancel}</a>
    </form>
  </div>`;
