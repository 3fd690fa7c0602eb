import { common } from 'site/nls/i18n';

const names: Record<string, string | undefined> = common.notificationEvents;

/** What players can be told of, in words; an event that has none by its id: "GAME_STARTED" is "GameStarted". */
export const eventName = (id: string) => {
  const name = names[id];
  if (name || !id.includes('_')) return name ?? id;
  return id.toLowerCase().replace(/(^|_)(\w)/g, (_, __, letter: string) => letter.toUpperCase());
};
