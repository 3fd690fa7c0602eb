/** What every list of second chance tells beside its items. */
export interface SecondChancePage {
  nextPageUrl?: string | null;
  nextItems?: number | null;
  totalItems?: number | null;
}

/** Where the list goes on; nowhere after its last page. */
export const nextPageOf = ({ nextPageUrl, nextItems }: SecondChancePage) => (nextItems ? (nextPageUrl ?? null) : null);
