/*
 * Markup of a voucher's code and its facts, shared by the list and both popups. The caller hands
 * in the last fact as a pair of label and value, and may add markup of its own below.
 */
import type { DrawGamesVoucher } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { dollars } from 'site/game/common/utils/costLabels';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/facts.css';
import 'site/skin/voucher.css';

const texts = common.rewards;

const dayOf = (time?: number) => commonutils.formatDate(time, 'M/D/YYYY');

/**
 * Makes the pair that VoucherTmpl takes as its second argument; a missing value counts as 0.
 */
export const valueInMoney = ({ voucherValue }: DrawGamesVoucher): [string, string] => [
  texts.voucherAmount.trim(),
  dollars(voucherValue ?? 0),
];

/** The code and what stands on the voucher; `value` is told in money or in points. */
export const VoucherTmpl = (voucher: DrawGamesVoucher, [label, value]: readonly [string, string], more?: Markup) => {
  const { voucherCode, voucherState = '', issueDate, expirationDate } = voucher;
  // The labels are trimmed because the template sets a colon right behind each; a blank at the end
  // would part them.
  const facts = [
    [texts.voucherIssueDate.trim(), dayOf(issueDate)],
    [texts.voucherExpiration.trim(), dayOf(expirationDate)],
    [texts.voucherStatus.trim(), voucherState],
    [label, value],
  ];
  // A voucher without a state counts as '', so its code is marked as over just like one in another
  // state.
  return html`
    <p class="voucher__code ${voucherState !== 'ACTIVE' && 'voucher__code--over'}">${icon('ticket')}<b>${voucherCode}</b></p>
    <dl class="facts">${facts.map(([name = '', text = '']) => html`<div><dt>${name}:</dt><dd>${text}</dd></div>`)}</dl>
    ${more}`;
};
