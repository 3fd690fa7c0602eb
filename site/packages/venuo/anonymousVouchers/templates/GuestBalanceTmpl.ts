/*
 * Renders a label with its amount, which comes in cents and is formatted by dollars().
 */
import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import 'site/skin/guest-balance.css';

export const GuestBalanceTmpl = (label: string, cents: number) => html`
  <p class="guest-balance">${label}<b class="guest-balance__amount">${dollars(cents)}</b></p>`;
