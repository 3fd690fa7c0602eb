/*
 * Builds reels from two small balls, 7 and 2, and checks the frame around the first reel and the
 * order of its faces: resting number, shuffled numbers, blank.
 */
import $ from 'jquery';
import { elementFrom } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { expect, it } from 'vitest';
import './number-reel';

it('turns a ball into a reel that rests on its number', () => {
  const balls = $([7, 2].map((number) => elementFrom(html`<b><span>${number}</span></b>`)));

  expect(balls.numberReel({ wrapperClass: 'spinner', reelFace: 70, bonusBallClass: 'powerball' })).toBe(balls);

  const faces = balls.eq(0).find('.spinner > span > i.powerball > .reel-1').children().toArray();
  const [shown, ...others] = faces.map((face) => face.textContent);
  expect(faces[0]?.matches('[data-ball]')).toBe(true);
  expect(shown).toBe('7');
  expect(others.pop()).toBe('\u00a0');
  // Sorted because the shuffle has no fixed order. A reelFace of 70 gives 1 to 69, so 7 is on the
  // reel twice: at rest and among these.
  expect(others.map(Number).sort((a, b) => a - b)).toEqual(Array.from({ length: 69 }, (_, index) => index + 1));
  expect(balls.eq(1).find('[data-ball]').text()).toBe('2');
});
