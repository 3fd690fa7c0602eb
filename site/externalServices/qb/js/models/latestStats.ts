import type { BaseModel } from 'site/js/models/BaseModel';

interface Period {
  periodStartTime?: number;
}

const startOf = <A extends Period>(period: BaseModel<A>) => period.attributes.periodStartTime ?? 0;

/** The record whose period began last; of equals the first. */
export const latestStats = <A extends Period, M extends BaseModel<A>>(periods: readonly M[]) =>
  periods.reduce<M | undefined>(
    (latest, period) => (latest && startOf(latest) >= startOf(period) ? latest : period),
    undefined,
  );
