/*
 * Builds the top of a wizard page: the game's picture, a panel with what can be won or with keno's
 * next draw, and the list of steps. Some panel elements come out empty and carry a
 * data-qb-selector by which they can be found and filled later. The two panel helpers are
 * constants declared below the template, which works because they are read when it is called, not
 * while the module loads.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import 'site/skin/wizard-header.css';
import 'site/skin/wizard-steps.css';

interface WizardStep {
  text: string;
  /** "is-complete", "is-active" or nothing. */
  state: string;
}

interface WizardHeader {
  gameConfig: GameConfig;
  steps: readonly WizardStep[];
}

export const WizardHeaderTmpl = ({ gameConfig, steps }: WizardHeader) => html`
  <div class="wizard-header game--${gameConfig.classname}">
    <img src="${gameImage(gameConfig)}" alt="${gameConfig.displayName}">
    <div class="wizard-header__jackpot">${gameConfig.isKeno ? NextDraw() : Jackpot(gameConfig)}</div>
    <ol class="wizard-steps">
      ${steps.map(
        ({ text, state }) => html`
          <li class="wizard-steps__step ${state}"${state === 'is-active' && html` aria-current="step"`}>${text}</li>`,
      )}
    </ol>
  </div>`;

/** Drawn every few minutes, keno counts down to its next draw. */
const NextDraw = () => html`
  <p class="wizard-header__label" data-qb-selector="jackpotDate"></p>
  <p class="wizard-header__amount" role="timer" data-qb-selector="kenoTimer"></p>`;

/**
 * Games for life show the fixed payout above its caption. Pick games take label, payout and date
 * line from their texts; for the rest the amount and date get no text here.
 */
const Jackpot = ({ isLuckyforlife, isCashforlife, isPickGame, i18n }: GameConfig) => html`
  ${
    isLuckyforlife || isCashforlife
      ? html`
        <p class="wizard-header__amount" data-qb-selector="estimatedJackpot">${i18n.maxPayout}</p>
        <p class="wizard-header__label">A DAY FOR LIFE!</p>`
      : html`
        <p class="wizard-header__label${!isPickGame && ' is-alone'}" data-qb-selector="jackpotLabel">${isPickGame ? common.pickGames.winUpTO : 'Est. Jackpot'}</p>
        <p class="wizard-header__amount" data-qb-selector="estimatedJackpot">${isPickGame && i18n.maxPayout}</p>`
  }
  <p class="wizard-header__date" data-qb-selector="jackpotDate">${isPickGame && common.pickGames.headerTilePick}</p>`;
