/*
 * Draws the form for deposit or purchase limits and the question asked before a change is saved.
 * Both walk through periods and take their labels from the same table, so the question names a
 * limit just as the form does. The form gets finished texts for value and maximum, while the
 * question gets amounts in cents and formats them with dollars. It lists only the periods passed
 * as changed.
 */
import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export type LimitGroup = 'deposit' | 'purchase';

/**
 * The order here is the order of the cards. The type below is derived from this list, so a new
 * period makes the compiler ask for its texts, maximum and amounts.
 */
export const periods = ['daily', 'weekly', 'monthly'] as const;
export type Period = (typeof periods)[number];

/**
 * Each pair is the label and then the hint; the question uses only the first.
 */
const texts = {
  deposit: {
    daily: [common.dailyLimitDeposit, common.dailyLimitDepositHint],
    weekly: [common.weeklyLimitDeposit, common.weeklyLimitDepositHint],
    monthly: [common.monthlyLimitDeposit, common.monthlyLimitDepositHint],
  },
  purchase: {
    daily: [common.dailyLimitPurchase, common.dailyLimitPurchaseHint],
    weekly: [common.weeklyLimitPurchase, common.weeklyLimitPurchaseHint],
    monthly: [common.monthlyLimitPurchase, common.monthlyLimitPurchaseHint],
  },
};

/**
 * These texts may end in a colon. The form strips it and adds its own, so the line shows exactly
 * one either way.
 */
const maximumTexts = { daily: common.maxDailyLimit, weekly: common.maxWeeklyLimit, monthly: common.maxMonthlyLimit };

/** In cents; nothing where there is no limit. */
export type Amounts = Record<Period, number | undefined>;

/** What a period's limit is, in words for the player. */
export interface ShownLimit {
  /**
   * Goes into the input as it stands, so it has to be a text that the player can edit.
   */
  value: string;
  /** Empty where the platform has none. */
  maximum: string;
  /** A change is waiting to take effect. */
  isPending: boolean;
}

/**
 * The ids are the bare names of the periods, and label and hint point to them. Two of these forms
 * in the page at once would clash, so deposit and purchase must not be shown together. An empty
 * maximum leaves its line out; otherwise its first space becomes a non-breaking one, which keeps
 * the amount on one line. The button for a pending change carries its period in data-period, so
 * one handler can serve all three.
 */
export const WagerLimitsTmpl = (group: LimitGroup, limits: Record<Period, ShownLimit>) => html`
  <form class="form" novalidate>
    ${periods.map((period) => {
      const [label, hint] = texts[group][period];
      const { value, maximum, isPending } = limits[period];
      return html`
        <div class="card">
          <div class="input-group">
            <label class="input-group__label" for="${period}">${label}</label>
            <p class="input-group__hint" id="${period}-hint">${hint}</p>
            <input class="input-group__field" id="${period}" name="${period}" type="text" inputmode="decimal" value="${value}" autocomplete="off" enterkeyhint="go" aria-describedby="${period}-hint">
          </div>
          ${maximum !== '' && html`<p class="list__detail">${maximumTexts[period].replace(/:$/, '')}: <b>${maximum.replace(' ', '\u00a0')}</b></p>`}
          ${
            isPending &&
            html`<button type="button" class="btn btn--text btn--small" data-qb-selector="info-tooltip" data-period="${period}">${icon('hourglass')} ${common.limitChangePending}</button>`
          }
        </div>`;
    })}
    <button type="submit" class="btn btn--primary btn--block" data-qb-selector="submitBtn">${common.saveChanges}</button>
    <button type="button" class="btn btn--text" data-qb-selector="resetLimits">${common.resetLimits}</button>
  </form>`;

/** Names what is about to hold: a slip of the finger is seen here. */
export const LimitsQuestionTmpl = (group: LimitGroup, changed: readonly Period[], amounts: Amounts) => html`
  <div class="form">
    <p>${common.wagerLimitsUpdateConfirm}</p>
    <dl class="facts">
      ${changed.map((period) => html`<div><dt>${texts[group][period][0]}</dt><dd>${dollars(amounts[period])}</dd></div>`)}
    </dl>
  </div>`;
