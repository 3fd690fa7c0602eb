/*
 * Formats a gift's voucher value as dollars and lays out label and value pairs as a description
 * list, adding the colon itself, so callers pass labels without one.
 */
import type { GavrelVoucher } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { dollars } from 'site/game/common/utils/costLabels';
import { html, type Markup } from 'site/js/utils/common/html';
import 'site/skin/gift.css';

/** "$15.00" */
export const giftAmount = ({ voucherValue }: GavrelVoucher) => dollars(voucherValue.value);

export const GiftFactsTmpl = (facts: readonly [label: string, value: string | Markup | undefined][]) => html`
  <dl class="facts gift-facts">
    ${facts.map(([label, value]) => html`<div><dt>${label}:</dt><dd>${[value]}</dd></div>`)}
  </dl>`;
