/*
 * Draws the title and the empty place where LoyaltyHistoryView puts its list.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const LoyaltyHistoryTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${common.rewards.loyaltyHistory}</h1>
    <div data-qb="history"></div>
  </div>`;
