import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerTemplate } from 'site/externalServices/qb/js/models/GeneratedGamesModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { DrawGamesGeneratorServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/generator/games/DrawGamesGeneratorServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { rulesOf } from 'site/game/common/utils/rulesOf';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

export const title = 'Feeling Lucky';
const notice = { title, message: 'Wagers have been added to the cart. Good Luck!' };

const withoutCount = (betType: string) => betType.replace(/\d+$/, '');

/**
 * As players read it, for the prices go by that. "Cmb3" is a "Combo" as "Cmb6" is: the digits that are drawn decide how
 * many orders there are.
 */
const betTypeOf = ({ i18n: { betTypeLabels = {} } }: GameConfig, id = '') => {
  const wanted = id.trim();
  const [, label] =
    Object.entries(betTypeLabels).find(([known]) => known === wanted) ??
    Object.entries(betTypeLabels).find(([known]) => withoutCount(known) === withoutCount(wanted)) ??
    [];
  if (!label) throw new UserError(common.generalError);
  return label;
};

const wagerOf = (template: WagerTemplate, game: GameConfig) => {
  const { drawName, multiplier = false, addonWagerTemplates } = template;
  const betType = game.isPickGame ? betTypeOf(game, template.betType) : template.betType;
  const wager = new WagerModel({
    gameName: game.apiName,
    duration: 1,
    multiplier,
    betType,
    ...(drawName && { drawNames: [drawName] }),
  });
  // Price and terminal code know the add-on by this.
  if (addonWagerTemplates?.length) wager.set('multiplier', true).setSimpleReveRadazAddOnWager(game);
  return wager;
};

/** Makes wagers of what the platform proposes for an amount. */
export const WagerTemplateManager = {
  /** All of them are added or none; rejects with the text for the player. */
  async addWagersToCart(amount: number) {
    const room = mobileconfig.maximumShoppingCartItems - (await cart.count());
    if (room <= 0) throw new UserError(common.shoppingCartMaxReached);
    const templates = await DrawGamesGeneratorServiceManager.getGameTemplates(amount, room);
    if (!templates.length) throw new UserError(common.generalError);
    await gameconfigloader.loadGameRuleSets();
    await cart.put(await WagerTemplateManager.generateWagersCollection(templates), notice);
  },

  /** In the order of the templates, one after the other; the first failure ends it. */
  async generateWagersCollection(templates: readonly WagerTemplate[]) {
    const wagers: WagerModel[] = [];
    for (const template of templates) wagers.push(await WagerTemplateManager.generateWagerModel(template));
    return wagers;
  },

  async generateWagerModel(template: WagerTemplate) {
    const game = gameconfigmanager.getGameConfiguration(template.gameName);
    if (!game) throw new UserError(common.generalError);
    const wager = wagerOf(template, game);
    // Of Lotto two rows are one play.
    const rows = template.numberOfBoards * (game.isLotto ? 2 : 1);
    const { isPickGame = false } = game;
    const { model: picks } = await externalservicemanager.getQuickPicks(
      rulesOf(game, wager),
      rows,
      isPickGame,
      isPickGame,
    );
    wager.addRowsFromQuickPicks(picks, Boolean(game.minSecondarySelections), true);
    return externalservicemanager.setWager(wager, game);
  },
};
