/*
 * Supplies made-up contact details for the offline deployment, and through it for the variants
 * that spread that deployment. The mail and web addresses lie under ".example", a domain reserved
 * for examples, so they reach nobody.
 */
import type { Contacts } from './Contacts';

/**
 * No field of `Contacts` is optional, so a field added there must be filled in here before this
 * compiles. Phone numbers keep their dashes because the texts show them as written.
 */
export const offlineContacts: Contacts = {
  supportPhone: '1-800-555-0142',
  instantGamesSupportPhone: '1-800-555-0144',
  locationSupportPhone: '1-800-555-0145',
  supportEmail: 'support@lottery.example',
  feedbackEmail: 'feedback@lottery.example',
  website: 'www.lottery.example',
  mailingAddress: '100 Lottery Plaza, Springfield 45671',
  officeHours: 'Monday to Friday, 8:00 AM to 5:00 PM',
  counselingPhone: '1-800-555-0143',
  counselingPhoneWord: '1-800-555-HELP',
  textMessageCode: '55501',
  appDownloadPage: 'https://www.lottery.example/app',
  clubPhone: '1-800-555-0146',
  clubHelpForm: 'https://www.lottery.example/players-club/help',
  helpForm: 'https://www.lottery.example/help',
  offices: [
    { street: '100 Lottery Plaza', city: 'Springfield', phone: '1-800-555-0151' },
    { street: '20 River Street', city: 'Oak Harbor', phone: '1-800-555-0152' },
    { street: '7 Mill Road', city: 'Cedar Point', phone: '1-800-555-0153' },
    { street: '31 Prairie Avenue', city: 'Fairview', phone: '1-800-555-0154' },
  ],
  appStoreReviews: 'itms-apps://apps.lottery.example/app/id0000000000?action=write-review',
  playStoreDetails: 'market://details?id=example.lottery.app',
};
