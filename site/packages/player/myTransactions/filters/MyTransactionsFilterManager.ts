import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';

export type DateRange = 'last7Days' | 'last30Days' | 'customDate';

interface Filters {
  dateRange: DateRange;
  /** First and last day of a range of the player's own: "2026-03-01". */
  customDates?: { from: string; to: string };
  isOldestFirst: boolean;
}

const dayFormat = common.dateFormats.myTransactionCustomDateFormat;
const defaults: Filters = { dateRange: 'last7Days', isOldestFirst: false };

const dayAfter = (day: string, count: number) => {
  const date = new Date(day);
  date.setUTCDate(date.getUTCDate() + count);
  return date.toISOString().slice(0, 10);
};

/** Where the dates are shown, which may be another zone than the phone's. Clocks do not change around midnight. */
const startOf = (day: string) => new Date(`${day}T00:00${commonutils.formatDate(`${day}T00:00Z`, 'Z')}`);

/** Which part of the history is shown, and from which end. Kept for the run of the app. */
export const MyTransactionsFilterManager = {
  filters: defaults,

  setFilters(changes: Partial<Filters>) {
    MyTransactionsFilterManager.filters = { ...MyTransactionsFilterManager.filters, ...changes };
  },

  resetFilters() {
    MyTransactionsFilterManager.filters = defaults;
  },

  /** First and last day. */
  getDays() {
    const { dateRange, customDates } = MyTransactionsFilterManager.filters;
    if (dateRange === 'customDate' && customDates) return customDates;
    const today = commonutils.formatDate(Date.now(), dayFormat);
    return { from: dayAfter(today, dateRange === 'last30Days' ? -29 : -6), to: today };
  },

  /** From the start of the first day to the last second of the last. */
  getPeriod() {
    const { from, to } = MyTransactionsFilterManager.getDays();
    return { from: startOf(from), to: new Date(startOf(dayAfter(to, 1)).getTime() - 1000) };
  },
};
