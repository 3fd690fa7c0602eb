/*
 * Lists routes as links, so that a page can be opened from the guide without typing its address.
 * One table maps a route to the words shown for it, and the template turns its entries into the
 * rows of a single sample. Nothing here checks that a route exists: the key goes into the link as
 * it is written. A renamed route must therefore be changed in the table too.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { Part, Sample } from './SampleTmpl';

/** No menu and no button leads there yet. */
const pages: Record<string, string> = {
  bleConfirmation: 'Confirmation of a purchase over Bluetooth',
  bleCentralTest: 'Test of handing carts to a terminal in cycles',
  blePeripheralTest: 'Test of offering carts to a terminal',
  conveniencePush: 'Push notifications',
  devicesManager: 'Phones with a sign-in by finger or face',
  'game/keno/howToClaim': 'How to claim a keno prize',
  'game/keno/prizeSimulation': 'What keno plays could win',
  'game/powerball/winNumView': 'Past draws without a search',
  gavrels: 'Gifts between players',
  myfavorites: 'Favorites',
  'player/appSettings': 'Text size',
  'player/balance': 'Balance',
  'player/consentsManagement/eraseData': 'Withdrawing all consents',
  'player/couponsPrizesView': 'Coupons and prizes',
  'player/faq': 'FAQ',
  'player/groupPlay': 'Group play',
  'player/managelimits': 'Limits of money and play time',
  'player/managepersonalinfo/billingaddress': 'Billing address',
  'player/managepersonalinfo/citizenship': 'Citizenship',
  'player/managepersonalinfo/closeYourAccount': 'Whom to ask for closing the account',
  'player/managepersonalinfo/dateOfBirth': 'Date of birth',
  'player/managepersonalinfo/language': 'Language',
  'player/managepersonalinfo/messagePreferences': 'Message preferences in one form',
  'player/managepersonalinfo/name': 'Name',
  'player/managepersonalinfo/nickname': 'Nickname',
  'player/managepersonalinfo/notificationPreferences': 'Pushes to this phone',
  'player/managepersonalinfo/securityInfo': 'Security question',
  'player/managepersonalinfo/virtualCard': 'Virtual card',
  'player/messages': 'Messages',
  'player/newRegistration/personal': 'Registration in steps',
  'player/notificationPreferences': 'Notification preferences',
  'player/purchasetriggers': 'Purchase triggers',
  'player/register': 'Registration in steps, the older one',
  'player/rewards': 'Rewards',
  'player/session/editSessionLimits': 'Limits of play time',
  'player/subscriptions': 'Subscriptions',
  'player/supportedNetworks': 'Supported networks',
  'player/upgrade': 'Upgrade in steps, the older one',
  pointsHistoryView: 'Points history',
  prepaidCard: 'Prepaid card',
  'retailLocator/summary': 'Retailers in a list',
  secondChance: 'Second Chance',
  'secondChance/autoEntry': 'Second Chance by camera',
  ticketHistoryView: 'Ticket history',
  voiceCommandsManagerView: 'Voice commands of an iPhone',
};

/**
 * Object.entries keeps the order in which these keys are written, so the table also sets the order
 * of the rows. A key is the route without its "#", which is added twice here: 'player/faq' gives
 * the link "#player/faq", the title "FAQ" and the detail "#player/faq". The rows are plain links
 * that change the hash of the address, so they need no click handler. A new page needs only a new
 * entry in the table.
 */
export const AddressesTmpl = () =>
  Part(
    'Pages that only an address opens',
    Sample(
      '#<route>',
      html`
        <ul class="list">
          ${Object.entries(pages).map(
            ([route, name]) => html`
              <li>
                <a class="list__row" href="#${route}">
                  <span class="list__main"><span class="list__title">${name}</span><span class="list__detail">#${route}</span></span>
                  ${icon('chevron-right')}
                </a>
              </li>`,
          )}
        </ul>`,
    ),
  );
