import type { GameConfig } from 'site/game/common/GameConfig';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** The numbers of one draw; the secondary ones wear the game's colour. */
interface Results {
  primary: readonly (string | number)[] | null;
  secondary?: readonly (string | number)[] | null;
}

export interface GamePageBallsData {
  item: GameConfig;
  /** When the latest numbers were drawn. */
  date: string;
  results?: Results;
  doublePlayResults?: Results;
  /** By how much the game's add-on multiplied the prizes of that draw. */
  multiplier?: string | number;
  /** Pick games are drawn twice a day and show both draws. */
  drawName?: string;
  previousDrawName?: string;
  previousDrawDate?: string;
  previousResults?: Results;
}

/** The latest winning numbers of a game. */
export const GamePageBalls = (data: GamePageBallsData) => html`
  ${data.item.isPickGame ? BothDraws(data) : LatestDraw(data)}
  ${Multiplier(data)}
  ${DoublePlay(data)}`;

const LatestDraw = ({ item, date, results }: GamePageBallsData) => html`
  <h2 class="game-results__title">${common.winningNumbers}: ${t(date)}</h2>
  ${Balls(item, results)}`;

const BothDraws = (data: GamePageBallsData) => html`
  <h2 class="game-results__title">${common.winningNumbers}:</h2>
  ${DrawOfDay(data.item, data.drawName, data.date, data.results)}
  ${DrawOfDay(data.item, data.previousDrawName, data.previousDrawDate, data.previousResults)}`;

const DrawOfDay = (item: GameConfig, name = '', date = '', results?: Results) => html`
  <h3 class="game-results__draw">${name === 'MIDDAY' ? 'Midday' : 'Evening'}: ${t(date)}</h3>
  ${Balls(item, results)}`;

const Multiplier = ({ item: { isPowerball, displayName, i18n }, multiplier }: GamePageBallsData) =>
  !!multiplier &&
  !!i18n.megaplier &&
  html`
    <p class="game-results__multiplier">
      ${isPowerball && `${displayName} - `}${i18n.megaplier}: <b>${isPowerball ? Number(multiplier) : multiplier}x</b>
    </p>`;

const DoublePlay = ({ item, doublePlayResults }: GamePageBallsData) =>
  item.isPowerball &&
  !!doublePlayResults?.primary?.length &&
  html`
    <p class="game-results__draw">Double Play</p>
    ${Balls(item, doublePlayResults, 'game-results__balls--double-play')}`;

const Balls = ({ classname }: GameConfig, { primary, secondary }: Results = { primary: null }, modifier = '') =>
  !!primary?.length &&
  BallRowTmpl({
    primary,
    secondary: secondary ?? [],
    classname,
    rowClass: `lotto-numbers game-results__balls ${modifier}`,
  });
