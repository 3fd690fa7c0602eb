import $ from 'jquery';
import { shuffle } from 'site/js/utils/common/shuffle';

interface NumberReelOptions {
  /** Style classes of the reel's frame; they choose how it spins. */
  wrapperClass?: string;
  /** One more than the highest number on the reel. */
  reelFace?: number;
  /** The game's class for a ball in its colours. */
  bonusBallClass?: string;
}

interface NumberReel {
  (this: JQuery, options?: NumberReelOptions): JQuery;
  defaults: Required<NumberReelOptions>;
}

declare global {
  interface JQuery {
    /** Makes each element a reel: what it shows now, then the other numbers in random order, then a blank face. */
    numberReel: NumberReel;
  }
}

const face = (text: string | number) => $('<div>').text(text);

$.fn.numberReel = Object.assign(
  function (this: JQuery, options?: NumberReelOptions) {
    const { wrapperClass, reelFace, bonusBallClass } = { ...$.fn.numberReel.defaults, ...options };
    return this.each((_, element) => {
      const numbers = shuffle(Array.from({ length: Math.max(reelFace - 1, 0) }, (_, index) => index + 1));
      const shown = $('<div>').attr('data-ball', '').append($(element).contents());
      const reel = $('<div>')
        .addClass('reel-1')
        .append(shown, ...numbers.map(face), face('\u00a0'));
      const ball = $('<i>').append(reel);
      if (bonusBallClass) ball.addClass(bonusBallClass);
      $(element).append($('<div>').addClass(wrapperClass).append($('<span>').append(ball)));
    });
  },
  { defaults: { wrapperClass: '', reelFace: 9, bonusBallClass: '' } },
) as NumberReel;
