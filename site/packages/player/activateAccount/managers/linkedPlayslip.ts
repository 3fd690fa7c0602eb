import { WagerModel, type WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { decoded } from 'site/js/utils/common/urls';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';

type Parameters = Record<string, string | undefined>;

const numbersOf = (list: string | undefined) =>
  list
    ? decoded(list)
        .split('|')
        .map((number) => ({ number, quickPick: false }))
    : [];

/** Whether the numbers could stand on a playslip of the game. */
const isPlayable = (game: GameConfig, { primary, secondary }: WagerRow) => {
  const fits = (row: WagerRow['primary'], least = 0, most = Number.POSITIVE_INFINITY, low = 0, high = 99) =>
    row.length >= least &&
    row.length <= most &&
    (game.isPickGame || new Set(row.map(({ number }) => Number(number))).size === row.length) &&
    row.every(({ number }) => /^\d+$/.test(String(number)) && Number(number) >= low && Number(number) <= high);
  return (
    primary.length > 0 &&
    fits(
      primary,
      game.minPrimarySelections,
      game.maxPrimarySelections,
      game.primarySelectionsLowNumber,
      game.primarySelectionsHighNumber,
    ) &&
    fits(
      secondary,
      game.minSecondarySelections,
      game.maxSecondarySelections,
      game.secondarySelectionsLowNumber,
      game.secondarySelectionsHighNumber,
    )
  );
};

/** Shows the playslip for numbers that the player has chosen elsewhere, on the lottery's web site for example. */
export const showLinkedPlayslip = async (parameters: Parameters) => {
  if (!navutils.isHomePage()) navutils.redirect('#');
  await gameflowconfigmanager.isLoaded();
  try {
    await gameconfigloader.loadGameRuleSets();
  } catch (error) {
    globalmessagenotifier.showError(error);
    return;
  }

  const game = gameconfigmanager.getGameConfiguration(parameters.gameName);
  const row = { primary: numbersOf(parameters.primaryNumbers), secondary: numbersOf(parameters.secondaryNumbers) };
  const { betType, betTime, amountPerPlay, multiplier } = parameters;
  if (!game || !isPlayable(game, row) || (amountPerPlay && !/^[1-9]\d*$/.test(amountPerPlay))) {
    globalmessagenotifier.showAlert(common.deeplinkParamsError, common.failureCallbackGenericTitle);
    return;
  }

  const wager = new WagerModel({
    gameName: game.apiName,
    originSource: 'wager',
    duration: 1,
    rows: [game.isPickGame ? row : wagerutils.sortRow(row)],
    multiplier: multiplier === 'yes',
    ...(betType && { betType }),
    ...(betTime && { drawNames: [betTime] }),
    ...(amountPerPlay && { stake: Number(amountPerPlay) }),
  });
  wager.set('stake', wagerutils.calculateStake(wager));
  wager.set('price', wagerutils.calculateWagerPrice(wager));
  wagermanager.putPlayslipWagers([wager]);
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'qCode', createElTemplateParams: { cids: [wager.cid] } });
};
