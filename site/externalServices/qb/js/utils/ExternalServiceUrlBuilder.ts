export const ExternalServiceUrlBuilder = {
  /** Values stand in the address as they are: the draw service takes lists with plain commas. */
  buildUrl: (base: string, parameters: Readonly<Record<string, string | number | readonly string[]>>) =>
    `${base}?${Object.entries(parameters)
      .map(([name, value]) => `${name}=${value}`)
      .join('&')}`,
};
