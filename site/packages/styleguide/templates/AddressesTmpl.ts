import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { Part, Sample } from './SampleTmpl';

/** No menu and no button leads there yet. */
const pages: Record<string, string> = {
  'player/couponsPrizesView': 'Coupons and prizes',
  'player/faq': 'FAQ',
  pointsHistoryView: 'Points history',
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
