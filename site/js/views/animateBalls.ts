import $ from 'jquery';
import type { GameConfig } from 'site/game/common/GameConfig';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import 'site/js/plugins/number-reel';

/** Milliseconds from one ball to the next. */
const pace = 30;

type Numbers = Pick<
  GameConfig,
  'classname' | 'minSecondarySelections' | 'primarySelectionsHighNumber' | 'secondarySelectionsHighNumber'
>;

/**
 * Lets the balls of a row come in one by one: "BOUNCE" from above, "ROLL" from the side, "SPINNER" as reels that stop
 * on their numbers. Any other type just shows them.
 */
export const animateBalls = (row: Element, type?: string, game?: Numbers) => {
  const slots = $(row).find('.balls__slot').toArray();
  for (const [index, slot] of slots.entries()) {
    slot.hidden = false;
    const turn = type === 'ROLL' ? slots.length - 1 - index : index;
    if (type === 'BOUNCE' || type === 'ROLL') slot.classList.add(`balls__slot--${type.toLowerCase()}`);
    if (type === 'SPINNER') spin(slot, index === slots.length - 1, slots.length, game);
    slot.style.animationDelay = `${turn * pace}ms`;
  }
};

const spin = (slot: HTMLElement, isLast: boolean, balls: number, game?: Numbers) => {
  const isBonus = isLast && Number(game?.minSecondarySelections) > 0;
  const highest = isBonus ? game?.secondarySelectionsHighNumber : game?.primarySelectionsHighNumber;
  const number = $(slot).find('[data-ball]').contents();
  $(slot)
    .toggleClass(`game--${game?.classname}`, isBonus)
    .empty()
    .append(number)
    .numberReel({
      wrapperClass: `spinner ${wagerutils.determineBoardClass(balls)}`,
      reelFace: Number(highest ?? 0) + 1,
      bonusBallClass: isBonus ? game?.classname : '',
    });
};
