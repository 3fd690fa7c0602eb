/*
 * Makes a wager out of a link's parameters and opens the popup with its playslip. The game
 * configuration and the rule sets must be loaded first, since both finding the game and judging
 * the wager depend on them. A wager that passes is priced and stored with the wager manager, and
 * the popup is then told its id. If the rules cannot be loaded or the parameters do not fit, the
 * player gets a message and no wager is stored.
 */
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { isPlayable } from 'site/game/common/utils/isPlayable';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { decoded } from 'site/js/utils/common/urls';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';

type Parameters = Record<string, string | undefined>;

/**
 * `12|7` gives two numbers, kept as text. A missing or empty list gives none, whereas splitting an
 * empty string would give one empty number.
 */
const numbersOf = (list?: string) => (list ? list.split('|').map((number) => ({ number, quickPick: false })) : []);

/** Nothing when the stake is no amount. */
const wagerFor = (game: GameConfig, parameters: Parameters) => {
  const { primaryNumbers, secondaryNumbers, betType, betTime, amountPerPlay, multiplier } = parameters;
  // A missing amount is fine, but one that is given must be a whole number without a leading zero:
  // `100` passes, while `0`, `1.5` and `much` do not.
  if (amountPerPlay && !/^[1-9]\d*$/.test(amountPerPlay)) return undefined;
  const row = { primary: numbersOf(primaryNumbers), secondary: numbersOf(secondaryNumbers) };
  // The digits of a pick game stay in the order of the link, because 1, 2, 3 and 3, 2, 1 are
  // different plays; other games get sorted rows. Bet type, draw time and stake are set only when
  // the link has them.
  return new WagerModel({
    gameName: game.apiName,
    originSource: 'wager',
    duration: 1,
    rows: [game.isPickGame ? row : wagerutils.sortRow(row)],
    multiplier: multiplier === 'yes',
    ...(betType && { betType }),
    ...(betTime && { drawNames: [betTime] }),
    ...(amountPerPlay && { stake: Number(amountPerPlay) }),
  });
};

/**
 * Shows the playslip for numbers that the player has chosen elsewhere, on the lottery's web site for example. Takes the
 * parameters as they stand in the link.
 */
export const showLinkedPlayslip = async (encoded: Parameters) => {
  if (!navutils.isHomePage()) navutils.redirect('#');
  await gameflowconfigmanager.isLoaded();
  try {
    await gameconfigloader.loadGameRuleSets();
  } catch (error) {
    globalmessagenotifier.showError(error);
    return;
  }

  // Decoded only now that the link is already split into parameters, so an encoded `&` inside a
  // value does no harm. It has to happen before the numbers are split, as their `|` usually
  // arrives as `%7C`.
  const parameters = Object.fromEntries(Object.entries(encoded).map(([name, text]) => [name, text && decoded(text)]));
  const game = gameconfigmanager.getGameConfiguration(parameters.gameName);
  // Scratchers have no numbers to play.
  const wager = game?.minPrimarySelections ? wagerFor(game, parameters) : undefined;
  // One message covers an unknown game, a game without numbers, a bad stake and a play that the
  // rules refuse.
  if (!game || !wager || !isPlayable(game, wager)) {
    globalmessagenotifier.showAlert(common.deeplinkParamsError, common.failureCallbackGenericTitle);
    return;
  }
  // Replaces the amount taken from the link with the calculated stake, before the price is worked
  // out from the same wager.
  wager.set('stake', wagerutils.calculateStake(wager));
  wager.set('price', wagerutils.calculateWagerPrice(wager));
  // Must come before the popup is asked for, which gets only the `cid` and has to find the wager
  // by it.
  wagermanager.putPlayslipWagers([wager]);
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'qCode', createElTemplateParams: { cids: [wager.cid] } });
};
