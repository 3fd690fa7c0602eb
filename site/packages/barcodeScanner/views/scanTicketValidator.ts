import { common } from 'site/nls/i18n';

/** What is asked of a scratcher's game number; the games begin with 1. */
export const scanTicketValidator = (): ValidationSettings => ({
  rules: { ticketNumberDigits: { required: true, trimSpaces: true, exactlength: 3, digits: true, min: 1 } },
  messages: {
    ticketNumberDigits: {
      required: common.pinReq,
      exactlength: common.manualEntryGameIdLength,
      digits: common.manualEntryOnlyDigits,
      min: common.formValidateNumber,
    },
  },
});
