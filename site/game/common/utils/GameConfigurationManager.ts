import type { DrawInfo } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { SubscriptionParameters } from 'site/externalServices/qb/js/models/SubscriptionParametersModel';
import type { CommonGameConfig, GameConfig, GamePackageConfig } from 'site/game/common/GameConfig';
import type { GameTexts } from 'site/game/common/GameTexts';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

/** What Vexa Match costs for one play, however many draws it covers. */
export const vexaMatchPrice = 100;

/** Instant games are on sale without a name that draws could be asked for with. */
const apiNamesOf = (games: GameConfig[]) => games.map(({ apiName }) => apiName).filter(Boolean);

/** The games that are on sale, in the order in which they were registered. */
export const gameconfigmanager = {
  /** By `classname`. */
  configs: {} as Readonly<Record<string, GameConfig>>,

  /** While the app starts: settles when every game is registered. */
  whenRegistered: undefined as Promise<void> | undefined,

  /**
   * The record itself is kept, and completed in place. One of a game without draws lacks most of what the type promises:
   * it has none of the flags by which games are chosen, and whoever asks for it by name wants its name only.
   */
  registerLocalGameConfig(config: GamePackageConfig | CommonGameConfig, i18n: GameTexts): GameConfig {
    const game = Object.assign(config, { i18n, subscriptionRules: {} }) as GameConfig;
    gameconfigmanager.configs = { ...gameconfigmanager.configs, [game.classname]: game };
    messagebus.publish(EVENTS.APP_CONFIG_OVERRIDE_GAME_CONFIG, game);
    return game;
  },

  /** `name` is the game's `classname`, else another of its names. */
  getGameConfiguration(name?: string | null): GameConfig | undefined {
    const { configs } = gameconfigmanager;
    if (!name) return undefined;
    if (Object.hasOwn(configs, name)) return configs[name];
    return Object.values(configs).find(
      ({ apiName, otherApiName, displayName }) => apiName === name || otherApiName === name || displayName === name,
    );
  },

  /** Where there has to be one. */
  gameNamed(name?: string | null): GameConfig {
    const game = gameconfigmanager.getGameConfiguration(name);
    if (!game) throw new Error(`There is no game "${name}".`);
    return game;
  },

  getGameConfigurationByProductId: (productId: string | number) =>
    gameconfigmanager.getAllGames().find((game) => String(game.productId) === String(productId)),

  getAllGames: () => Object.values(gameconfigmanager.configs),

  getPlayableGameNames: () => apiNamesOf(gameconfigmanager.getAllGames().filter((game) => game.showInLandingPage)),

  getWinningHistoryGameNames: () =>
    apiNamesOf(gameconfigmanager.getAllGames().filter((game) => game.showInDrawHistory)),

  getSubscribableGames: () => apiNamesOf(gameconfigmanager.getAllGames().filter((game) => game.canSubscribe)),

  getVoucherGames: () => gameconfigmanager.getAllGames().filter((game) => game.showInCreateVoucherPage),

  getGamesToLoadAdditionalSubscriptionParams: () =>
    apiNamesOf(gameconfigmanager.getAllGames().filter((game) => game.loadAdditionalSubscriptionParameters)),

  setAddtionalGameSubscriptionParams({
    gameName,
    defaultDuration,
  }: Pick<SubscriptionParameters, 'gameName' | 'defaultDuration'>) {
    const game = gameconfigmanager.getGameConfiguration(gameName);
    if (game) game.subscriptionRules.defaultDuration = defaultDuration;
  },

  /** Completes a game's record with the rules that its open draw carries. */
  setGameParams({
    gameName,
    gameRuleSet: rules,
    wagerAvailable = false,
    subscriptionAvailable = false,
  }: Pick<DrawInfo, 'gameName' | 'gameRuleSet' | 'wagerAvailable' | 'subscriptionAvailable'>) {
    const game = gameconfigmanager.getGameConfiguration(gameName);
    if (!game || !rules || !Object.keys(rules).length) return;

    const { durations = [], stakes = [], drawNames = [], betTypes = [], minSecondarySelections = 0 } = rules;
    const multiplierPrice = rules.multiplierPrice || (game.isReveRadaz ? vexaMatchPrice : 0);
    const subscriptionDurations = rules.subscriptionRules?.durations ?? [];
    const { betTypeLabels = {} } = game.i18n;
    game.subscriptionRules.durations = subscriptionDurations;
    Object.assign(game, {
      basePrice: rules.basePrice,
      multiplierPrice,
      minBoards: rules.minBoards,
      maxBoards: rules.maxBoards,
      minPrimarySelections: rules.minPrimarySelections ?? game.minPrimarySelections,
      maxPrimarySelections: rules.maxPrimarySelections,
      primarySelectionsLowNumber: rules.primarySelectionsLowNumber,
      primarySelectionsHighNumber: rules.primarySelectionsHighNumber,
      minSecondarySelections,
      maxSecondarySelections: rules.maxSecondarySelections ?? 0,
      secondarySelectionsLowNumber: rules.secondarySelectionsLowNumber ?? 0,
      secondarySelectionsHighNumber: rules.secondarySelectionsHighNumber ?? 0,
      durations,
      stakes,
      drawNames,
      betTypes: betTypes.map((type) => ({ ...type, id: betTypeLabels[type.id] ?? type.id })),
      showSecondaryNumberPicker: minSecondarySelections > 0,
      hasMultiplier: multiplierPrice > 0 && Boolean(game.i18n.megaplier),
      hasStake: stakes.length > 0,
      canBuyNow: durations.length > 0 && wagerAvailable,
      canSubscribe: subscriptionDurations.length > 0 && subscriptionAvailable,
      isGameMatrixLoaded: true,
    } satisfies Partial<GameConfig>);
  },
};
