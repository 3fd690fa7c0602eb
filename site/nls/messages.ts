import { accountErrors } from './errors/accountErrors';
import { drawGamesErrors } from './errors/drawGamesErrors';
import { generalErrors } from './errors/generalErrors';
import { playerServicesErrors } from './errors/playerServicesErrors';
import { purchasesAndGroupsErrors } from './errors/purchasesAndGroupsErrors';
import { registrationErrors } from './errors/registrationErrors';
import { signInErrors } from './errors/signInErrors';

/**
 * What players read when a request fails, by the operation's name, its reply code and its fields. Every operation
 * needs a text of its own, for failures without a code. Content overrides write into it.
 */
export const messages = {
  ...generalErrors,
  ...drawGamesErrors,
  ...purchasesAndGroupsErrors,
  ...signInErrors,
  ...accountErrors,
  ...registrationErrors,
  ...playerServicesErrors,
};
export type ErrorKey = keyof typeof messages;
