import { commonutils } from 'site/js/utils/common/CommonUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';

export type DateRange = 'last7Days' | 'last30Days' | 'customDate';

interface Filters {
  dateRange: DateRange;
  /** First and last day of a range of the player's own: "2026-03-01". */
  customDates?: { from: string; to: string };
  isOldestFirst: boolean;
}

const dayFormat = common.dateFormats.myTransactionCustomDateFormat;

const dayAfter = (day: string, count: number) => {
  const date = new Date(day);
  date.setUTCDate(date.getUTCDate() + count);
  return date.toISOString().slice(0, 10);
};

/** Where the dates are shown, which may be another zone than the phone's. Clocks do not change around midnight. */
const startOf = (day: string) => new Date(`${day}T00:00${commonutils.formatDate(`${day}T00:00Z`, 'Z')}`);

/** Which part of a history is shown, and from which end. Kept until the player signs out. */
export class HistoryFilters {
  filters: Filters;
  readonly #defaults: Filters;

  constructor(dateRange: DateRange) {
    this.#defaults = { dateRange, isOldestFirst: false };
    this.filters = this.#defaults;
  }

  setFilters(changes: Partial<Filters>) {
    this.filters = { ...this.filters, ...changes };
  }

  resetFilters() {
    this.filters = this.#defaults;
  }

  /** First and last day. */
  getDays() {
    const { dateRange, customDates } = this.filters;
    if (dateRange === 'customDate' && customDates) return customDates;
    const today = commonutils.formatDate(Date.now(), dayFormat);
    return { from: dayAfter(today, dateRange === 'last30Days' ? -29 : -6), to: today };
  }

  /** From the start of the first day to the last second of the last. */
  getPeriod() {
    const { from, to } = this.getDays();
    return { from: startOf(from), to: new Date(startOf(dayAfter(to, 1)).getTime() - 1000) };
  }
}

export const MyTransactionsFilterManager = new HistoryFilters('last7Days');

messagebus.subscribe(
  EVENTS.SESSION_LOGOUT_COMPLETE,
  MyTransactionsFilterManager,
  MyTransactionsFilterManager.resetFilters,
);
