import type { GameConfig } from 'site/game/common/GameConfig';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

type Numbers = readonly (string | number)[];

export interface GamePageBallsData {
  item: GameConfig;
  /** When the latest numbers were drawn. */
  date: string;
  results: Numbers;
  doublePlayResults?: Numbers;
  /** By how much the game's add-on multiplied the prizes of that draw. */
  multiplier?: string | number;
  /** Pick games are drawn twice a day and show both draws. */
  drawName?: string;
  previousDrawName?: string;
  previousDrawDate?: string;
  previousResults?: Numbers;
}

/** The latest winning numbers of a game. */
export const GamePageBalls = (data: GamePageBallsData) => html`
  ${data.item.isPickGame ? BothDraws(data) : LatestDraw(data)}
  ${Multiplier(data)}
  ${DoublePlay(data)}`;

const LatestDraw = ({ item, date, results }: GamePageBallsData) => html`
  <h2 class="game-results__title">${common.winningNumbers}: ${t(date)}</h2>
  ${Balls(results, item.isLotto ? undefined : item.classname)}`;

const BothDraws = (data: GamePageBallsData) => html`
  <h2 class="game-results__title">${common.winningNumbers}:</h2>
  ${DrawOfDay(data.drawName, data.date, data.results)}
  ${DrawOfDay(data.previousDrawName, data.previousDrawDate, data.previousResults)}`;

const DrawOfDay = (name = '', date = '', results: Numbers = []) => html`
  <h3 class="game-results__draw">${name === 'MIDDAY' ? 'Midday' : 'Evening'}: ${t(date)}</h3>
  ${Balls(results)}`;

const Multiplier = ({ item: { isPowerball, displayName, i18n }, multiplier }: GamePageBallsData) =>
  !!multiplier &&
  html`
    <p class="game-results__multiplier">
      ${isPowerball && `${displayName} - `}${i18n.megaplier}: <b>${isPowerball ? Number(multiplier) : multiplier}x</b>
    </p>`;

const DoublePlay = ({ item, doublePlayResults = [] }: GamePageBallsData) =>
  item.isPowerball &&
  doublePlayResults.length > 0 &&
  html`
    <p class="game-results__draw">Double Play</p>
    ${Balls(doublePlayResults, item.classname, 'game-results__balls--double-play')}`;

/** With a `classname` the last ball wears the game's colour. */
const Balls = (numbers: Numbers, classname?: string, modifier = '') =>
  numbers.length > 0 &&
  BallRowTmpl({
    primary: classname ? numbers.slice(0, -1) : numbers,
    secondary: classname ? numbers.slice(-1) : [],
    classname,
    rowClass: `lotto-numbers game-results__balls ${modifier}`,
  });
