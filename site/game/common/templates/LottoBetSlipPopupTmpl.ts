/*
 * Renders the number picker and words its heading and confirm button for the current step. The
 * popup is drawn once with empty places for the balls, the grid, the heading and the button's
 * label; `pickHeading` and `confirmLabel` give the words for a step, so both have to be asked
 * again when the step changes.
 */
import type { BetSlip } from 'site/game/common/utils/betSlip';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/hot-cold.css';
import 'site/skin/number-picker.css';

/**
 * Leaves out undefined words so that no gap or "undefined" shows, but keeps a 0: "Pick", 5,
 * undefined, "numbers" becomes "Pick 5 numbers".
 */
const line = (...words: (string | number | undefined)[]) => words.filter((word) => word !== undefined).join(' ');

/** What is to be picked now. */
export const pickHeading = ({ game, isPair, primary, secondary }: BetSlip, isFirstStep: boolean) => {
  // Has to come before the check of the step: the second step of a Lotto pair picks another play,
  // not a secondary ball.
  if (game.isLotto) return isFirstStep || !isPair ? common.lottoFirstLabel : common.lottoSecondLabel;
  if (!isFirstStep) {
    return line(common.select, secondary.count, game.i18n.secondaryBallName, common.secondaryNumberColon);
  }
  // One number is worded in the singular for keno alone.
  const isOne = game.isKeno && primary.count === 1;
  return line(common.select, primary.count, isOne ? common.secondaryNumberColon : common.numbers);
};

/** Where the confirm button leads. */
export const confirmLabel = ({ game, isPair, hasSecondStep }: BetSlip, isFirstStep: boolean) => {
  // With no step to follow, the button just continues; the labels below announce what the next
  // step asks for.
  if (!hasSecondStep || !isFirstStep) return common.continue;
  if (isPair) return common.lottoSecondLabelButton;
  // May be undefined, in which case `line` drops it from the label.
  const { secondaryBallName } = game.i18n;
  return secondaryBallName === 'Powerball'
    ? common.selectPowerball
    : line(common.select.toUpperCase(), secondaryBallName, 'NUMBER');
};

/**
 * Keno shows how many numbers are played, so its header has no `playNumber` element to fill.
 */
const Heading = ({ game, isPair, primary }: BetSlip) =>
  game.isKeno
    ? html`
      <h2 class="number-picker__game">Tormak ${game.displayName}</h2>
      <p class="number-picker__play">${primary.count} ${common.spotCapital}</p>`
    : html`
      <h2 class="number-picker__game">${game.displayName}</h2>
      <p class="number-picker__play">${isPair ? common.boardsCount : common.boardCount} <span data-qb-selector="playNumber"></span></p>`;

/**
 * The back button starts hidden because the picker opens on the first step.
 */
export const LottoBetSlipPopupTmpl = ({ slip, canAddPlay }: { slip: BetSlip; canAddPlay: boolean }) => {
  const { game, primary } = slip;
  return html`
    <div class="number-picker" id="lottoBetslipPopup">
      <header class="number-picker__header game--${game.classname}">
        <button type="button" class="number-picker__back" data-qb-selector="backToPrimary" aria-label="${common.back}" hidden>${icon('chevron-left')}</button>
        ${Heading(slip)}
        <p class="number-picker__subtitle" data-qb-selector="selection">${game.isKeno && primary.count === 1 ? common.myNumber : common.myNumbers}</p>
        <div data-qb-selector="balls" aria-hidden="true"></div>
        <p class="sr-only" role="status" data-qb-selector="pickedNumbers"></p>
        <p class="sr-only" role="alert" data-qb-selector="missingNumbers"></p>
      </header>
      <div class="number-picker__grid">
        <div data-qb-selector="hotAndCold"></div>
        <h3 class="number-picker__heading" data-qb-selector="pickHeading" tabindex="-1"></h3>
        <div data-qb-selector="numberGrid"></div>
        ${game.isPickGame && html`<button type="button" class="number-picker__backspace" data-qb-selector="deleteNumber" aria-label="${common.backspace}">${icon('delete')}</button>`}
      </div>
      <footer class="number-picker__actions">
        ${canAddPlay && html`<button type="button" class="btn btn--light" data-qb-selector="addPlay">${common.addPlayButton}</button>`}
        <button type="button" class="btn btn--gold" data-qb-selector="confirmNumbers"></button>
      </footer>
    </div>`;
};

/**
 * A missing list renders as an empty one; the title is there for screen readers, as the sign is a
 * picture.
 */
const List = (sign: Markup, title: string, numbers: readonly string[] = []) => html`
  <div class="hot-cold__list">${sign}<span class="sr-only">${title}</span><ul>${numbers.map((number) => html`<li>${number}</li>`)}</ul></div>`;

export const HotAndColdTmpl = ({ hot, cold }: { hot?: readonly string[]; cold?: readonly string[] }) => html`
  <div class="hot-cold">
    ${List(icon('flame'), common.keno.hotNumbers, hot)}
    ${List(icon('snowflake'), common.keno.coldNumbers, cold)}
  </div>`;
