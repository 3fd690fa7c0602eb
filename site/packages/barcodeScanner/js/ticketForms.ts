/*
 * Describes the forms on which a ticket is typed by hand, one set for each sort of ticket. The
 * numbers of a form, joined in the order of `fields`, pass through `codeOf` where there is one and
 * so become the code of a `TicketCode`. `kind` and `mode` go with it and steer `checkTicket`: any
 * mode but the empty one skips the test of the code's format, and `manual_old` asks for a PIN
 * first.
 */
import type { TicketCode } from './checkTicket';
import type { TicketField } from './ticketFields';

export interface TicketForm {
  name: string;
  /** In the order in which they make up the code. */
  fields: TicketField[];
  /** The code that a scan would give. Without it the numbers are the code. */
  codeOf?: (numbers: string) => string;
}

export interface TicketForms extends Omit<TicketCode, 'code'> {
  /** Shows where the numbers stand. */
  picture: string;
  check: TicketForm;
  club: TicketForm;
}

export const newScratcher: TicketForms = {
  kind: 'instant',
  mode: 'manual_new',
  picture: 'scratcher-numbers',
  check: {
    name: 'instantFormTwo_up',
    fields: ['newTicketNumber1', 'newTicketNumber2', 'newTicketNumber3', 'newValidationNumber'],
    // The typed 3 + 6 + 3 + 10 digits make 22, and these four bring the code to 26. That is past
    // the 25 from which `checkInstantTicket` no longer insists on the site's number.
    codeOf: (numbers) => `4402${numbers}`,
  },
  club: { name: 'instantFormTwo_down', fields: ['part1', 'part2', 'part3', 'validationNumberClubManual'] },
};

/**
 * Without `codeOf` the 3 + 7 + 1 + 3 + 12 digits are the code, again 26.
 */
export const oldScratcher: TicketForms = {
  kind: 'instant',
  mode: 'manual_old',
  picture: 'scratcher-numbers-old',
  check: {
    name: 'instantFormThree_up',
    fields: ['oldTicketNumber1', 'oldTicketNumber2', 'oldTicketNumber3', 'oldTicketNumber4', 'oldValidationNumber'],
  },
  club: {
    name: 'instantFormThree_down',
    fields: [
      'oldClubTicketNumber1',
      'oldClubTicketNumber2',
      'oldClubTicketNumber3',
      'oldClubTicketNumber4',
      'oldClubValidationNumber',
    ],
  },
};

/**
 * A typed serial of 19 digits becomes a code of 20. The added zero stands last, so the site's
 * number is still read from the last two typed digits.
 */
export const drawTicket: TicketForms = {
  kind: 'draw',
  mode: 'manual',
  picture: 'draw-ticket-number',
  check: { name: 'drawForm', fields: ['manualEntryDrawGame'], codeOf: (serial) => `${serial}0` },
  club: { name: 'drawForm_down', fields: ['playerClubDraw'] },
};
