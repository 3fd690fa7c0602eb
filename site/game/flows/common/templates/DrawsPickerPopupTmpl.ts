/*
 * Builds the popup in which the player picks a number of draws or a subscription. Each option
 * becomes a button that carries its duration, type and value as data attributes, from which a tap
 * can be read.
 */
import type { DrawOption } from 'site/game/common/utils/drawOptions';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export interface DrawChoices {
  /** One wager for several draws. */
  extendedPlaySelections: readonly DrawOption[];
  /**
   * Left out or empty, the heading for subscriptions is not drawn either.
   */
  subscriptionsSelections?: readonly DrawOption[];
  /** The `value` chosen before. */
  selectedValue?: number | string;
  /** Subscriptions are not for voucher players. */
  isVoucher?: boolean;
}

export const DrawsPickerPopupTmpl = ({
  extendedPlaySelections,
  subscriptionsSelections = [],
  selectedValue,
  isVoucher,
}: DrawChoices) => {
  const Choice = ({ duration, value, type, subscriptionWeek }: DrawOption) => {
    // Compared as text, so that a stored '5' marks the option 5.
    const isSelected = String(value) === String(selectedValue);
    // A wager of 1 reads DRAW and one of 5 DRAWS; a subscription shows its `subscriptionWeek`, or
    // no label if it has none.
    const label = type === 'wager' ? (value === 1 ? 'DRAW' : 'DRAWS') : subscriptionWeek;
    return html`
      <button type="button" class="choice" aria-pressed="${String(isSelected)}" data-qb-selector="duration" data-duration="${duration}" data-type="${type}" data-value="${value}">
        <b>${value}</b> ${label ? html`<small>${label}</small>` : null}
      </button>`;
  };
  return html`
    <div class="popup__dialog" id="drawsPicker">
      <h3 class="popup__title">${common.selectNumberOfDrawsPlay}</h3>
      <div class="choices">${extendedPlaySelections.map(Choice)}</div>
      ${
        !isVoucher &&
        subscriptionsSelections.length > 0 &&
        html`
          <h4>${common.extendedPlaySubscriptions}</h4>
          <div class="choices">${subscriptionsSelections.map(Choice)}</div>`
      }
    </div>`;
};
