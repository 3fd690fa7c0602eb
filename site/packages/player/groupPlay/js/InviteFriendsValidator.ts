/*
 * Makes the rules and messages that check the invitation form: one entry for each address field,
 * next to those for the message and the consent.
 */
import { common } from 'site/nls/i18n';

const texts = common.groupPlay;

/** For as many addresses as the form has. */
export const InviteFriendsValidator = (addresses: number) => {
  // Counted from zero: 2 addresses give inviteEmail-0 and inviteEmail-1, and 0 give no address
  // fields.
  const fields = Array.from({ length: addresses }, (_, index) => `inviteEmail-${index}`);
  return {
    rules: {
      ...Object.fromEntries(fields.map((name) => [name, { required: true, email: true, trimSpaces: true }])),
      invitationMessage: { required: true, trimSpaces: true },
      confirmGroupTC: { required: true },
    },
    messages: {
      ...Object.fromEntries(fields.map((name) => [name, { required: 'Required' }])),
      invitationMessage: { required: texts.invitationMessageError },
      confirmGroupTC: { required: texts.confirmGroupTCError },
    },
  };
};
