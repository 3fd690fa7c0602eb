import type { GameConfig } from 'site/game/common/GameConfig';
import { expect, it } from 'vitest';
import { BallsSubView } from './BallsSubView';
import { BoardBallsSubView } from './BoardBallsSubView';

const numbers = [{ numBalls: 5 }, { numBalls: 1, class: 'luckyforlife' }];
const shown = ({ el }: BallsSubView) => Array.from(el.querySelectorAll('[data-ball]'), (ball) => ball.textContent);

it('fills as numbers are picked, and moves only what changed', () => {
  const row = new BallsSubView({ numbers });
  row.renderBalls([3, 9], [], 'select');
  expect(shown(row)).toEqual(['3', '9', '', '', '', '']);
  const first = row.getBall(0).find('.is-filled')[0];
  expect(first).toBeDefined();

  row.renderBalls([3, 12], [18], 'select');
  expect(shown(row)).toEqual(['3', '12', '', '', '', '18']);
  expect(row.getBall(0).find('.is-filled')[0]).toBe(first);

  expect(shown(row.render([]))).toEqual(['', '', '', '', '', '']);
});

it('marks what is missing in the set that is being picked', () => {
  const row = new BallsSubView({ numbers }).renderBalls([1, 2, 3, 4], []);
  const missing = () =>
    row
      .$('[data-ball]')
      .toArray()
      .flatMap((ball, index) => (ball.matches('.is-empty') ? index : []));
  row.highlightErrorFields();
  expect(missing()).toEqual([4]);
  row.highlightSecondaryErrorFields();
  expect(missing()).toEqual([4, 5]);
  row.renderBalls([1, 2, 3, 4, 5], []);
  expect(missing()).toEqual([5]);
});

it.each([
  ['BOUNCE', ['0ms', '30ms', '60ms', '90ms', '120ms', '150ms']],
  ['ROLL', ['150ms', '120ms', '90ms', '60ms', '30ms', '0ms']],
])('lets the balls of a quick pick come in one by one: %s', (type, delays) => {
  const board = new BoardBallsSubView({ numbers, hideBalls: true });
  const list = document.createElement('ul');
  board.render([[1, 2, 3, 4, 5, 6]]);
  expect(board.ballsSubView.slotElements.every((slot) => slot.hidden)).toBe(true);
  board.animate(type, list);
  expect(list.firstElementChild).toBe(board.el);
  expect(board.ballsSubView.slotElements.map((slot) => !slot.hidden && slot.style.animationDelay)).toEqual(delays);
});

it('spins each ball through the numbers that it can show', () => {
  const gameConfig = {
    classname: 'luckyforlife',
    minSecondarySelections: 1,
    primarySelectionsHighNumber: 48,
    secondarySelectionsHighNumber: 18,
  } as GameConfig;
  const board = new BoardBallsSubView({ numbers, gameConfig });
  board.render([[1, 2, 3, 4, 5, 6]]).animate('SPINNER', document.createElement('ul'));
  expect(shown(board.ballsSubView)).toEqual(['1', '2', '3', '4', '5', '6']);
  const reels = board.$('.reel-1').toArray();
  expect(reels.map((reel) => reel.childElementCount)).toEqual([50, 50, 50, 50, 50, 20]);
  expect(reels.map((reel) => reel.closest('i')?.matches('.luckyforlife'))).toEqual([
    false,
    false,
    false,
    false,
    false,
    true,
  ]);
});
