import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { PagedRecords } from 'site/js/utils/common/pages';

interface Filters {
  /** Cents, as texts. */
  price: readonly string[];
  themes: readonly string[];
}

const everything: Filters = { price: [], themes: [] };

let filters = everything;
let sort = '';

/** The platform tells when a game came out, and not since when it is handed out. */
const valueIn = ({ attributes }: EinstantRevealSummary, field: string) =>
  field === 'startDistributionDate' ? attributes.releaseDate : (attributes as unknown as Record<string, number>)[field];

/** Which instant games the player wants to see, and in what order. */
export const EinstantsFilterManager = {
  /** All of them, as the platform sends them. */
  initialize() {
    filters = everything;
    sort = '';
  },

  setFilters(chosen: Partial<Filters>) {
    filters = { ...everything, ...chosen };
  },

  /** A field, with "-" before it for the reverse. */
  setSort(order: string) {
    sort = order;
  },

  getFilteredCollection(games: readonly EinstantRevealSummary[], perPage: number) {
    const { price, themes } = filters;
    const where = ({ attributes: { availablePrices, themes: own } }: EinstantRevealSummary) =>
      (!price.length || (availablePrices ?? []).some((amount) => price.includes(String(amount)))) &&
      (!themes.length || (own ?? []).some((theme) => themes.includes(theme)));
    return new PagedRecords(games, { perPage, where, order: sort, valueIn });
  },
};
