import type { GavrelVoucher } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/gift.css';

/** "$15.00" */
export const giftAmount = ({ voucherValue }: GavrelVoucher) =>
  `${common.currencySymbol}${commonutils.currencyCentsToDollarsFormatted(voucherValue.value ?? 0)}`;

export const GiftFactsTmpl = (facts: readonly [label: string, value: string | Markup | undefined][]) => html`
  <dl class="facts gift-facts">
    ${facts.map(([label, value]) => html`<div><dt>${label}:</dt><dd>${[value]}</dd></div>`)}
  </dl>`;
