import type { RegistrationFlow } from 'site/externalServices/qb/js/models/RegistrationFlow';
import type { ConsentsComponentView } from 'site/packages/player/consentsManagement/views/ConsentsComponentView';

/** What the player has entered in a flow, by the names of the fields; some of it only matters to the pages. */
export interface RegistrationData extends RegistrationFlow {
  consents?: ReturnType<ConsentsComponentView['serializeConsents']>;
  confirm_email?: string;
  confirm_password?: string;
  /** "no" while the bills go to another address. */
  billingAddress?: 'yes' | 'no';
  /** Of the friend who has invited the player. */
  referToken?: string;
  marketing?: string;
  tandcs?: string;
}
