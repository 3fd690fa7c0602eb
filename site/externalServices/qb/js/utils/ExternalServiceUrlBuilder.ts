export const ExternalServiceUrlBuilder = {
  /** Values stand in the address as they are: the draw service takes lists with plain commas. Absent ones are left out. */
  buildUrl(base: string, parameters: Readonly<Record<string, string | number | readonly string[] | undefined>>) {
    const query = Object.entries(parameters).flatMap(([name, value]) => (value == null ? [] : `${name}=${value}`));
    return query.length ? `${base}?${query.join('&')}` : base;
  },

  /**
   * The address of a page that a reply names: whole, from "/api/" or from "/v2/" on, or without its first slash. It stands
   * on the host of `list`, the address of the list itself.
   */
  pageUrl(page: string, list: string) {
    if (/^https?:/.test(page)) return page;
    const path = page.replace(/^\//, '');
    const [host, ...rest] = list.split('/api/');
    if (!rest.length) return new URL(`/${path.replace(/^(?=v\d+\/)/, 'api/')}`, list).href;
    return `${host}/api/${path.replace(/^api\//, '')}`;
  },
};
