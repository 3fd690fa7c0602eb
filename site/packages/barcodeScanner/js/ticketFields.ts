/*
 * Sets for each typed number of a ticket its exact length and the key of the text for any other
 * length. The validator turns every entry into a rule and a message, and the forms pick their
 * fields by the same names. Only the type of `common` is imported, so the texts themselves are
 * looked up when the validator is built.
 */
import type { common } from 'site/nls/i18n';

/**
 * With `satisfies` below, a misspelt key fails to compile while the field names stay literal.
 */
type TextKey = keyof typeof common;

/** The numbers of a ticket that are typed: how many characters each has, and the text for any other number of them. */
export const ticketFields = {
  manualEntryDrawGame: [19, 'manualEntryDrawGameLength'],
  playerClubDraw: [25, 'playerClubLength'],

  newTicketNumber1: [3, 'manualEntryGameIdLength'],
  newTicketNumber2: [6, 'manualEntryPart2Length'],
  newTicketNumber3: [3, 'manualEntryGameIdLength'],
  newValidationNumber: [10, 'newValidationNumberLength'],
  part1: [3, 'manualEntryPart1Length'],
  part2: [6, 'manualEntryPart2Length'],
  part3: [3, 'manualEntryPart3Length'],
  validationNumberClubManual: [10, 'oldValidationNumberLength'],

  oldTicketNumber1: [3, 'manualEntryGameIdLength'],
  oldTicketNumber2: [7, 'oldTicketNumber2Length'],
  oldTicketNumber3: [1, 'oldTicketNumber3Length'],
  oldTicketNumber4: [3, 'manualEntryGameIdLength'],
  oldValidationNumber: [12, 'oldClubValidationNumberLength'],
  oldClubTicketNumber1: [3, 'manualEntryGameIdLength'],
  oldClubTicketNumber2: [7, 'oldTicketNumber2Length'],
  oldClubTicketNumber3: [1, 'oldTicketNumber3Length'],
  oldClubTicketNumber4: [3, 'manualEntryGameIdLength'],
  oldClubValidationNumber: [12, 'oldClubValidationNumberLength'],
} satisfies Record<string, [length: number, text: TextKey]>;

/**
 * Taken from the table, so a new entry there is at once a name that a form may list.
 */
export type TicketField = keyof typeof ticketFields;
