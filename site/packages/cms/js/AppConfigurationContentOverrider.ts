import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { clean, markupOf } from 'site/js/utils/common/html';
import { readRecord } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { messages } from 'site/nls/messages';
import { externalcontentmanager } from './ExternalContentManager';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    'appConfigOverride:gameConfig': GameConfig;
  }
}

type Group = Record<string, unknown>;

const isGroup = (value: unknown): value is Group =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * A text without markup stays as it is: most are escaped where they are shown. Only one that has a style class itself may
 * bring one; another could lay it over the page.
 */
const cleanText = (value: unknown, present: unknown) => {
  if (typeof value !== 'string' || !value.includes('<')) return value;
  return String(String(present).includes('class=') ? clean(value) : markupOf(value));
};

/** Whether a value is of the kind that is there: its readers can take no other. */
const fits = (value: unknown, present: unknown): boolean => {
  if (present === null || present === undefined) return true;
  if (!Array.isArray(present)) return typeof value === typeof present && isGroup(value) === isGroup(present);
  return Array.isArray(value) && value.every((entry) => fits(entry, present[0]));
};

/** Changes only what the target itself has; a group is merged member by member, never replaced. */
const patch = (target: object, changes: unknown, take = (value: unknown, _present: unknown) => value) => {
  if (!isGroup(changes)) return;
  const own = target as Group;
  for (const [name, value] of Object.entries(changes)) {
    const present = own[name];
    if (!Object.hasOwn(own, name)) console.log(`[ContentOverrider] there is no ${name} to override`);
    else if (isGroup(present)) patch(present, value, take);
    else if (fits(value, present)) own[name] = take(value, present);
    else console.log(`[ContentOverrider] ${name} is of another kind`);
  }
};

const changesIn = async (url: string): Promise<Group> => {
  try {
    return await quietly(() => externalcontentmanager.getContent(url, ([{ content }]) => readRecord<Group>(content)));
  } catch {
    console.log(`[ContentOverrider] ${url} cannot be read`);
    return {};
  }
};

const { endPoints } = mobileconfig.cms;

/** Lays documents of the content service over the games' records and the text bundles, in place. */
export const appconfigurationcontentoverrider = {
  register() {
    const self = appconfigurationcontentoverrider;
    messagebus.subscribe(EVENTS.APP_CONFIG_OVERRIDE_GAME_CONFIG, self, self.overrideGameConfig);
    messagebus.subscribe(EVENTS.APP_CONFIG_OVERRIDE_I18N, self, self.overrideAppI18n);
    messagebus.subscribe(EVENTS.APP_CONFIG_OVERRIDE_KTS_MESSAGES, self, self.overrideKtsMessages);
  },

  async overrideGameConfig(game: GameConfig) {
    if (!game.allowExternalOverride) return;
    const { i18n, ...changes } = await changesIn(
      `${endPoints.appConfigurationContentGameConfig.url}${game.classname}.json`,
    );
    patch(game, changes);
    patch(game.i18n, i18n, cleanText);
  },

  async overrideKtsMessages() {
    patch(messages, await changesIn(endPoints.appConfigurationContentKtsMessages.url), cleanText);
  },

  async overrideAppI18n() {
    patch(common, await changesIn(endPoints.appConfigurationContentI18n.url), cleanText);
    messagebus.publish(EVENTS.REFRESH_CONTENT);
  },

  async forceContentRefresh() {
    const self = appconfigurationcontentoverrider;
    await Promise.all(gameconfigmanager.getAllGames().map(self.overrideGameConfig));
    await self.overrideKtsMessages();
    await self.overrideAppI18n();
  },
};
