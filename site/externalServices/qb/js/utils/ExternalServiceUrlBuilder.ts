export const ExternalServiceUrlBuilder = {
  /** Values stand in the address as they are: the draw service takes lists with plain commas. Absent ones are left out. */
  buildUrl: (base: string, parameters: Readonly<Record<string, string | number | readonly string[] | undefined>>) =>
    `${base}?${Object.entries(parameters)
      .flatMap(([name, value]) => (value === undefined ? [] : `${name}=${value}`))
      .join('&')}`,
};
