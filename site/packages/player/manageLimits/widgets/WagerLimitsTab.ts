/*
 * Shows the daily, weekly and monthly limits of one group, deposits or purchases, and saves the
 * changed ones. The platform keeps one list for both groups and takes it back whole, so a save
 * reads it afresh, puts the changes in and writes everything. The collection last read is shared
 * state: the fields, the form rules and the check for changes all go by it, and save() replaces it
 * with the fresh one before merging. Amounts are kept in cents and shown in dollars.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { WagerLimitsCollection } from 'site/externalServices/qb/js/models/WagerLimitsCollection';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { dollars } from 'site/game/common/utils/costLabels';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { currencyDollarToCentDeformatted, typedNumber } from 'site/js/utils/common/money';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { common } from 'site/nls/i18n';
import { changeRecord, type RecordSource } from 'site/packages/player/utils/changeRecord';
import {
  type Amounts,
  type LimitGroup,
  LimitsQuestionTmpl,
  type Period,
  periods,
  WagerLimitsTmpl,
} from '../templates/WagerLimitsTmpl';
import { LimitsTab } from './LimitsTab';

const { currencySymbol } = common;

const inDollars = (cents?: number) =>
  cents === undefined ? '' : `${currencySymbol} ${commonutils.currencyCentsToDollarsFormatted(cents)}`;
/**
 * Spaces go too, so "$ $1 500" becomes "1500".
 */
const withoutSymbol = (text: string) => text.replaceAll(currencySymbol, '').replace(/\s/g, '');

const requiredTexts: Record<Period, string> = {
  daily: common.purchaseLimitsDailyRequired,
  weekly: common.purchaseLimitsWeeklyRequired,
  monthly: common.purchaseLimitsMonthlyRequired,
};

const platformLimits: RecordSource<WagerLimitsCollection> = {
  read: async () => (await externalservicemanager.getWagerLimits()).model,
  // Gives back the list from the platform's answer, not the one that was sent.
  write: async (limits) => (await externalservicemanager.updateWagerLimits(limits)).model,
};

const byPeriod = <T>(read: (period: Period) => T) =>
  Object.fromEntries(periods.map((period) => [period, read(period)])) as Record<Period, T>;

/**
 * A missing amount becomes NaN, and comparing with NaN gives false, so an absent limit never
 * clashes with another.
 */
const isAbove = (amount: number | undefined, other: number | undefined) => Number(amount) > Number(other);

/**
 * The daily against the weekly limit comes first, so with 500, 400 and 100 dollars only that
 * problem is told.
 */
const problemWith = ({ daily, weekly, monthly }: Amounts) => {
  if (isAbove(daily, weekly)) return common.wagerLimitsLimitWeeklyGreaterThan;
  return isAbove(weekly, monthly) ? common.wagerLimitsLimitMonthlyGreaterThan : undefined;
};

/** How much the player may pay in, or spend on games. */
export class WagerLimitsTab extends LimitsTab {
  #limits = new WagerLimitsCollection();
  /** The fields that the player has edited since the limits were read. */
  readonly #edited = new Set<string>();

  constructor(readonly group: LimitGroup) {
    super();
  }

  override events(): Record<string, (event: ViewEvent) => unknown> {
    return {
      ...super.events(),
      'input .input-group__field': this.edit,
      'click [data-qb-selector="resetLimits"]': this.resetLimits,
      'click [data-qb-selector="info-tooltip"]': this.showTooltip,
    };
  }

  override async read() {
    this.#limits = (await externalservicemanager.getWagerLimits()).model;
    // The fields are about to be drawn anew, so earlier edits no longer count.
    this.#edited.clear();
    return WagerLimitsTmpl(
      this.group,
      byPeriod((period) => ({
        value: inDollars(this.#limit(period).cents),
        maximum: inDollars(this.#limit(period).maximum),
        isPending: this.#limit(period).pending !== null,
      })),
    );
  }

  override start() {
    new FormWidget(this.$('form'), {
      armedBy: '.input-group__field',
      // The fields carry the currency symbol, which must go before the text is read as a number.
      normalizer: (text: string) => typedNumber(withoutSymbol(text)),
      rules: byPeriod((period) => {
        // The rules are in dollars: a maximum of 50,000 cents becomes 500. Without a maximum no
        // upper rule is set. A field may stay empty only where there is neither a limit nor a
        // maximum to show in it.
        const { cents, maximum } = this.#limit(period);
        return { required: cents !== undefined, currency: true, min: 1, ...(maximum && { max: maximum / 100 }) };
      }),
      messages: byPeriod((period) => ({ required: requiredTexts[period] })),
      send: () => this.save(),
      onFailure: (error) => globalmessagenotifier.showInfo(UserError.textOf(error), common.failureCallbackGenericTitle),
    });
  }

  async save() {
    // Taken before the question and the fresh read, so that what is saved is what the player was
    // asked about.
    const entered = this.#entered();
    const problem = problemWith(entered);
    if (problem) {
      globalmessagenotifier.showAlert(problem, common.failureCallbackGenericTitle);
      return;
    }
    // The present amount, entered again, takes back another one that is waiting.
    const isChanged = (period: Period) =>
      entered[period] !== this.#limit(period).cents ||
      (this.#edited.has(period) && this.#limit(period).pending !== null);
    const changed = periods.filter(isChanged);
    if (!changed.length) {
      globalmessagenotifier.showInfo(common.updateWagerLimitAlert, common.alertCallbackGenericTitle);
      return;
    }
    const header = this.group === 'deposit' ? common.depositLimitTitle : common.purchaseLimitsTitle;
    const body = LimitsQuestionTmpl(this.group, changed, entered);
    // Asked before anything is read or written, so a refusal leaves the platform's list and the
    // fields as they are.
    if (!(await ask('confirm', { data: { header, body } }))) return;

    const types = mobileconfig.wagerLimitsType[this.group];
    // Keyed by the type names that the list uses, with the amounts in cents.
    const changes = new Map(changed.map((period) => [types[period], entered[period]]));
    await changeRecord(platformLimits, (present) => {
      // Written with the changes alone, the list would take back all other limits.
      if (!present.length && this.#limits.length) throw new Error('The limits are missing.');
      // Must come before the lines below: #limit() and #with() read this collection, and with the
      // old one they would bring back limits changed elsewhere in the meantime.
      this.#limits = present;
      const wanted = byPeriod((period) => (changed.includes(period) ? entered[period] : this.#limit(period).cents));
      // Shows the fresh amounts, so that the player can see what a clash is about. No input event
      // is triggered, so these fields don't count as edited.
      for (const period of periods) if (!changed.includes(period)) this.#field(period).val(inDollars(wanted[period]));
      // The first check went by the fields, this one by the fresh list. With 350 typed for the day
      // and the week lowered to 50 elsewhere, only this one fails; throwing keeps the list from
      // being written.
      const clash = problemWith(wanted);
      if (clash) throw new UserError(clash);
      return this.#with(changes);
    });
    globalmessagenotifier.showInfo(common.wagerLimitsUpdateSuccessful, common.successCallbackGenericTitle);
    // Reads once more, as a change may now be waiting instead of being in force.
    await this.show();
  }

  /** The platform's maxima; they hold when the player saves them. */
  resetLimits() {
    for (const period of periods) {
      const { maximum } = this.#limit(period);
      // The event marks the field as edited through edit(). Without it, a maximum equal to the
      // present amount would not take back a waiting one.
      if (maximum) this.#field(period).val(inDollars(maximum)).trigger('input');
    }
  }

  edit({ currentTarget }: ViewEvent) {
    const field = currentTarget as HTMLInputElement;
    // The name must equal the period, since save() looks periods up in this set.
    this.#edited.add(field.name);
    // Puts the symbol back in front: "12" becomes "$ 12". Text that already begins with it is left
    // as typed.
    if (!field.value.startsWith(`${currencySymbol} `)) field.value = `${currencySymbol} ${withoutSymbol(field.value)}`;
  }

  showTooltip({ currentTarget }: ViewEvent) {
    const { pending } = this.#limit(currentTarget.dataset.period as Period);
    if (!pending) return;
    const facts = [
      [common.limitsCooloffInfoValue, dollars(pending.get('value'))],
      [common.limitsCooloffInfoDate, commonutils.formatDate(pending.get('beginTime'), 'ddd, MMM DD, YYYY hh:mm:ss A')],
    ];
    // A fact without a value is left out together with its label.
    const tipInfo = facts.flatMap(([label, value]) => (value ? `${label}${value}.` : [])).join(' ');
    messagebus.publish(EVENTS.OPEN_TOOL_TIP_POPUP, { tipTitle: common.limitChangePending, tipInfo });
  }

  /**
   * Relies on the template giving each field its period as id.
   */
  #field(period: Period) {
    return this.$(`#${period}`);
  }

  /** In cents; nothing where nothing stands. */
  #entered() {
    return byPeriod((period) => {
      const amount = withoutSymbol(String(this.#field(period).val()));
      // An empty field gives undefined rather than 0, so it is not taken for an amount.
      return amount ? currencyDollarToCentDeformatted(amount) : undefined;
    });
  }

  /** In cents. Who has set no limit has the platform's maximum, if there is one. */
  #limit(period: Period) {
    const types = mobileconfig.wagerLimitsType[this.group];
    // A maximum of 0 counts as none, just as a limit of 0 does below.
    const maximum = this.#limits.getModel(types[`${period}Max`])?.get('value') || undefined;
    return {
      cents: this.#limits.getModel(types[period])?.get('value') || maximum,
      maximum,
      pending: this.#limits.getInactiveModel(types[period]),
    };
  }

  /** The whole list with the player's changes, also a first limit; what else is waiting to take effect is asked for again. */
  #with(changes: Map<string, number | undefined>) {
    // Types that the list has no entry for; the loop below can't reach them, so they are appended
    // as active ones.
    const first = [...changes].filter(([type]) => !this.#limits.getModel(type));
    const models = this.#limits.models.map((limit) => {
      const { type, status, value } = limit.attributes;
      // Entries that are not active go back unchanged, maxima that are active pass through with
      // their own value.
      if (status !== 'ACTIVE') return { ...limit.attributes };
      const waiting = this.#limits.getInactiveModel(type)?.get('value');
      // The player's change wins, then the waiting amount, then the present one. With 100,000 in
      // force and 150,000 waiting, an untouched limit is sent as 150,000, and one typed again as
      // 1,000 dollars as 100,000.
      return { ...limit.attributes, value: changes.get(type) ?? waiting ?? value };
    });
    return new WagerLimitsCollection([...models, ...first.map(([type, value]) => ({ type, value, status: 'ACTIVE' }))]);
  }
}
