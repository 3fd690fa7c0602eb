/*
 * Turns a kept ticket into a new wager and hands it to the cart, the wizard or the playslip popup.
 * The player's actions share one path: the game is looked up, its rules are loaded, and only then
 * is the wager built, priced and passed on. What fails on that path is shown to the player and not
 * thrown further, so callers cannot tell from the promise. Whoever calls createWagerModel directly
 * must have loaded the rules before.
 */
import type { PlayerTicketModel, StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig, WizardType } from 'site/game/common/GameConfig';
import { again } from 'site/game/common/utils/again';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { numbersIn } from './ticketNumbers';

/** Which draws of the day are played, by those that the ticket takes part in. */
const drawNamesOf = ({ isPickGame, isAON }: GameConfig, ticket: PlayerTicketModel) => {
  const { drawNames = [], drawIds } = ticket.attributes.wager as StoredWager;
  const names = [...new Set((ticket.get('draws') ?? []).flatMap((draw) => draw.get('name') ?? []))];
  // Goes by the ticket's own draw ids, not by the draws loaded so far: three ids give "All", while
  // one id or no list gives the names found.
  if (isAON) return (drawIds?.length ?? 1) > 1 ? ['All'] : names;
  if (!isPickGame || drawNames.length) return drawNames;
  // The names are distinct: draws named A, B and A leave two, hence "BOTH". Without loaded draws
  // the list is empty, and the wager gets no drawNames.
  return names.length > 1 ? ['BOTH'] : names;
};

/** The ticket's wager as a new one at the price of today. The game's rules are there. */
export const createWagerModel = (ticket: PlayerTicketModel) => {
  const played = ticket.attributes.wager as StoredWager;
  const game = gameconfigmanager.gameNamed(played.gameName);
  const wager = again(
    new WagerModel({
      gameName: game.apiName,
      duration: played.duration,
      stake: played.stake,
      boards: played.boards.map((board) => ({
        ...board,
        primarySelections: [...numbersIn(played.gameName, board.primarySelections)],
        quickpick: board.quickpick || board.primarySelectionsQuickpicked,
      })),
    }).populateRowsFromBoards(),
  );
  if (played.addonPlayed) wager.setSimpleReveRadazAddOnWager(game).set('multiplier', true);
  const drawNames = drawNamesOf(game, ticket);
  if (drawNames.length) wager.set('drawNames', drawNames);
  // In these games the player has chosen it.
  if (game.isKeno) wager.set('amountPerDraw', wagerutils.calculateAmountPerDraw(wager));
  else if (!game.isPickGame) wager.unset('stake');
  // Add-on, draw names and the amount per draw are set by now, as the whole wager goes into the
  // calculation. The price comes last.
  wager.set('stake', wagerutils.calculateStake(wager));
  return wager.set('price', wagerutils.calculateWagerPrice(wager));
};

const wagerOf = async (ticket: PlayerTicketModel) => {
  const game = gameconfigmanager.getGameConfiguration(ticket.get('wager')?.gameName);
  if (!game) throw new UserError(common.failureCallbackGenericMessage);
  await gameconfigloader.requireRulesOf(game);
  return { game, wager: createWagerModel(ticket) };
};

export const addToCart = async (ticket: PlayerTicketModel) => {
  try {
    const { wager } = await wagerOf(ticket);
    await cart.put([wager]);
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
};

type Place = [step: Parameters<typeof wizardRoute>[1], ...details: string[]];

/** Goes on with the wager at this place of its wizard. */
const build = async (ticket: PlayerTicketModel, places: Record<WizardType, Place>) => {
  try {
    const { game, wager } = await wagerOf(ticket);
    // Reached only once the wager is built, so a failure leaves the stored wager and subscription
    // as they were. Both change before the redirect.
    wagermanager.deleteSubscriptionModel();
    wagermanager.putWagerModel(wager);
    // The first entry is the step, the others its details: a pick game bought again goes to
    // "plays" with "build".
    navutils.redirect(wizardRoute(game, ...places[game.wizardType]));
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
};

export const reBuyNow = (ticket: PlayerTicketModel) =>
  build(ticket, {
    drawBasedGames: ['draws', 'quickpick', 'create'],
    pickGames: ['plays', 'build'],
    kenoGames: ['plays', 'build'],
  });

/**
 * Differs from reBuyNow in the first step only: "plays" and "draws" change places for draw-based
 * and pick games, and keno stays the same.
 */
export const copySubscription = (ticket: PlayerTicketModel) =>
  build(ticket, {
    drawBasedGames: ['plays', 'quickpick', 'create'],
    pickGames: ['draws', 'build'],
    kenoGames: ['plays', 'build'],
  });

/** The code with which a retailer's terminal sells the same plays again. */
export const showPlayslip = async (ticket: PlayerTicketModel) => {
  try {
    const { wager } = await wagerOf(ticket);
    wagermanager.putPlayslipWagers(wager);
    // The popup is given only the wager's cid, so the wager has to be stored first.
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'qCode', createElTemplateParams: { cids: [wager.cid] } });
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
};
