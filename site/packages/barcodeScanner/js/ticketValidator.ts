import { common } from 'site/nls/i18n';
import { ticketFields } from './ticketFields';

/** The club's code of a draw ticket holds letters too. */
const isNumber = (name: string) => name !== 'playerClubDraw';

/** What is asked of the numbers of a ticket. */
export const ticketValidator = (): ValidationSettings => {
  const fields = Object.entries(ticketFields);
  return {
    rules: Object.fromEntries(
      fields.map(([name, [length]]) => [
        name,
        { required: true, trimSpaces: true, exactlength: length, ...(isNumber(name) && { digits: true }) },
      ]),
    ),
    messages: Object.fromEntries(
      fields.map(([name, [, text]]) => [
        name,
        { required: common.manualEntryError, exactlength: common[text], digits: common.manualEntryOnlyDigits },
      ]),
    ),
  };
};
