/** A parameter of the page's own address. */
export const getURLParameter = (name: string) => new URLSearchParams(location.search).get(name) ?? undefined;

/** The parameters of an address as they stand there, not decoded; one without "=" has no value. */
export const getAllUrlParams = (url: string): Record<string, string | undefined> => {
  const query = url.slice(url.indexOf('?') + 1);
  return Object.fromEntries(
    query.split('&').map((part) => {
      const end = part.indexOf('=');
      return end < 0 ? [part, undefined] : [part.slice(0, end), part.slice(end + 1)];
    }),
  );
};

/** What cannot be decoded stays as it is. */
export const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** Where a game begins, by its class name. */
export const getGamePageUrl = (game: string) =>
  game === 'instantTicket' || game === 'einstants' ? `#game/${game}/home` : `#game/${game}/wizard/0`;
