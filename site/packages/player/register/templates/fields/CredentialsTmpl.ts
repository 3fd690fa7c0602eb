/*
 * Builds the email and password pairs, where each confirmation shares its field's settings and
 * differs in name and label.
 */
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';

/** Typed twice each, as a mistake would shut the player out. */
export const EmailTmpl = (label: string) => {
  // The const assertion keeps the literal types, which would otherwise widen to string.
  const email = { type: 'email', inputmode: 'email', autocomplete: 'email' } as const;
  return html`
    ${FieldTmpl({ ...email, name: 'email', label, placeholder: 'Enter your email address' })}
    ${FieldTmpl({ ...email, name: 'confirm_email', label: 'Confirm email address' })}`;
};

/**
 * Only the confirmation is given isLast, since it comes second.
 */
export const PasswordTmpl = (label: string, isLast = false) => {
  const password = { type: 'password', autocomplete: 'new-password' } as const;
  return html`
    ${FieldTmpl({ ...password, name: 'password', label })}
    ${FieldTmpl({ ...password, name: 'confirm_password', label: 'Confirm password', isLast })}`;
};
