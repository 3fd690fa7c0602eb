/*
 * Fills the standing-order form with what the win-again kind needs: a prize amount and a choice
 * among the player's wagers. TriggerTmpl gives the frame, ThresholdTmpl the amount field, and
 * priceText the label of each wager.
 */
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { html, t } from 'site/js/utils/common/html';
import { currencyCentsToDollarsFormatted, stripDecimalsIfZeros } from 'site/js/utils/common/money';
import { common } from 'site/nls/i18n';
import { ThresholdTmpl, TriggerTmpl } from './TriggerTmpl';

export interface PrizeLevel {
  name: string;
  /** Cents. */
  value: number;
}

interface WinAgainData {
  game: GameConfig;
  prizes: readonly PrizeLevel[];
  /** What the player can have bought again. */
  wagers: readonly WagerModel[];
  isEnabled: boolean;
  /** Dollars. */
  amount?: number;
  /**
   * Compared by identity, so it must be one of the objects in `wagers`; an equal copy would leave
   * no radio button checked.
   */
  chosen?: WagerModel;
}

const texts = common.triggers;

/**
 * Keyed by the game's classname; a game that is not listed gets an empty name in the price text.
 */
const multiplierNames: Record<string, string | undefined> = {
  powerball: common.powerplay,
  megamillions: common.megaplier,
  keno: common.multiplier,
};

const priceText = (wager: WagerModel, { classname }: GameConfig) => {
  const price = stripDecimalsIfZeros(currencyCentsToDollarsFormatted(Number(wager.get('price'))));
  // A multiplier that is missing or 0 leads to the plain text.
  return wager.get('multiplier')
    ? t(texts.priceOfWagerWithMultiplier, price, multiplierNames[classname] ?? '')
    : t(texts.priceOfWager, price);
};

/**
 * Levels are rounded from cents to whole dollars, so 60000 becomes a button for 600, while
 * `amount` passes through unchanged. A radio button holds the index of its wager, which is only
 * good for the same array in the same order.
 */
export const WinAgainTmpl = ({ game, prizes, wagers, isEnabled, amount, chosen }: WinAgainData) =>
  TriggerTmpl({
    question: texts.doYouWantToEnableWinAgain,
    isEnabled,
    content: html`
      ${ThresholdTmpl({
        instruction: texts.winAgainInstructionStep1,
        levels: prizes.map(({ name, value }) => ({ name, amount: Math.round(value / 100) })),
        field: 'maxJackpotAmount',
        label: `${common.amount} (=<$600)`,
        amount,
      })}
      <fieldset class="option" data-qb-selector="group-error-container">
        <legend class="option__label">${game.isPickGame ? texts.winAgainInstructionPickgamesStep2 : texts.winAgainInstructionStep2}</legend>
        <div class="choices choices--four option__choice">
          ${wagers.map(
            (wager, index) => html`
              <label class="choice trigger__wager">
                <input type="radio" name="selectedWager" value="${index}"${wager === chosen && html` checked`}>
                <span>${priceText(wager, game)}</span>
              </label>`,
          )}
        </div>
      </fieldset>`,
  });
