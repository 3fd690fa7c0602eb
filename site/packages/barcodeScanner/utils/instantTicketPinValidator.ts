/*
 * Makes the pin a required field, with its own message.
 */
import { common } from 'site/nls/i18n';

export const instantTicketPinValidator = (): ValidationSettings => ({
  rules: { pin: { required: true, trimSpaces: true } },
  messages: { pin: { required: common.pinReq } },
});
