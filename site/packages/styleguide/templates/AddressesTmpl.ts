import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { Part, Sample } from './SampleTmpl';

/** No menu and no button leads there yet. */
const pages: Record<string, string> = {
  'game/keno/howToClaim': 'How to claim a keno prize',
  'game/keno/prizeSimulation': 'What keno plays could win',
  'game/powerball/winNumView': 'Past draws without a search',
  myfavorites: 'Favorites',
  'player/couponsPrizesView': 'Coupons and prizes',
  'player/consentsManagement/eraseData': 'Withdrawing all consents',
  'player/faq': 'FAQ',
  'player/groupPlay': 'Group play',
  'player/newRegistration/personal': 'Registration in steps',
  'player/register': 'Registration in steps, the older one',
  'player/upgrade': 'Upgrade in steps, the older one',
  'player/managepersonalinfo/messagePreferences': 'Message preferences in one form',
  pointsHistoryView: 'Points history',
  secondChance: 'Second Chance',
  'secondChance/autoEntry': 'Second Chance by camera',
  ticketHistoryView: 'Ticket history',
};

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
