/** How players reach the lottery, written as the texts show it. */
export interface Contacts {
  supportPhone: string;
  instantGamesSupportPhone: string;
  locationSupportPhone: string;
  supportEmail: string;
  /** Where players write what they think of the app. */
  feedbackEmail: string;
  website: string;
  mailingAddress: string;
  officeHours: string;
  /** Help for people who gamble too much: the number, and the same number as a word. */
  counselingPhone: string;
  counselingPhoneWord: string;
  /** The short number that text messages to players come from. */
  textMessageCode: string;
  /** Where the app can be had, for players who share something. */
  appDownloadPage: string;
  /** The players club: its help line, and a page on which one can write to it. */
  clubPhone: string;
  clubHelpForm: string;
  /** A page on which one can write to the lottery. */
  helpForm: string;
  offices: readonly { street: string; city: string; phone: string }[];
  /** Links that open the app's own page in the phone's store. */
  appStoreReviews: string;
  playStoreDetails: string;
}
