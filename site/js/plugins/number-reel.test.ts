import $ from 'jquery';
import { expect, it, vi } from 'vitest';
import './number-reel';

it('turns a ball into a reel that rests on its number', () => {
  const balls = $('<b><span>7</span></b><b><span>2</span></b>');
  const markup = vi.spyOn(Element.prototype, 'innerHTML', 'set');

  expect(balls.numberReel({ wrapperClass: 'spinner', reelFace: 70, bonusBallClass: 'powerball' })).toBe(balls);
  // The app's page refuses text as markup.
  expect(markup).not.toHaveBeenCalled();

  const faces = balls.eq(0).find('.spinner > span > i.powerball > .reel-1').children().toArray();
  const [shown, ...others] = faces.map((face) => face.textContent);
  expect(faces[0]?.matches('[data-ball]')).toBe(true);
  expect(shown).toBe('7');
  expect(others.pop()).toBe('\u00a0');
  expect(others.map(Number).sort((a, b) => a - b)).toEqual(Array.from({ length: 69 }, (_, index) => index + 1));
  expect(balls.eq(1).find('[data-ball]').text()).toBe('2');
});
