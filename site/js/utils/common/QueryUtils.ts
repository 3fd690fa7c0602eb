export const QueryUtils = {
  /** The query of an address out of parts such as "a=1"; empty ones are left out. */
  compose(parts: readonly (string | number | false | null | undefined)[]): string {
    const query = parts.filter(Boolean).join('&');
    return query && encodeURI(`?${query}`);
  },
};
