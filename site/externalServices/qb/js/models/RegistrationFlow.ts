/** What the pages of registration and upgrade have asked for, by the names of their fields. */
export interface RegistrationFlow {
  firstName?: string;
  middleInitial?: string;
  lastName?: string;
  /** Is the user name of who registers. */
  email?: string;
  username?: string;
  nickname?: string;
  password?: string;
  gender?: string;
  dobMM?: number | string;
  dobDD?: number | string;
  dobYYYY?: number | string;
  ssn?: string;
  DLNumber?: string;
  /** "SN" with the social security number, "DL" with the driving licence. */
  RegisterType?: string;
  address1?: string;
  address2?: string;
  address3?: string;
  city?: string;
  /** Name or code. */
  state?: string;
  postalCode?: string;
  isoCountryCode?: string;
  billing_address1?: string;
  billing_address2?: string;
  billing_address3?: string;
  billing_city?: string;
  billing_state?: string;
  billing_postalCode?: string;
  /** As "+1". */
  countryCode?: string;
  /** Telephone at home, and the mobile one. */
  pnumber?: string;
  mnumber?: string;
  /** "Yes" to be found by the mobile phone. */
  cellOptions?: string;
  /** Type of the player's card, if there is one. */
  loyalty?: string;
  residentStatus?: 'resident' | 'nonresident';
  securityPrompt1?: string;
  securityWord1?: string;
  language?: string;
  consents?: { id: string; enabled: boolean }[];
  /** The reply is awaited until the player can sign in. */
  syncHeader?: boolean;
  /** An upgrade of who plays with a voucher: its key goes with it. */
  hasVoucher?: boolean;
}
