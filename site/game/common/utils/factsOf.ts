/*
 * Lists a wager's choices as label and value pairs, in the order they are to be read. The number
 * of draws comes first, and the game's own flags decide which pairs follow.
 */
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { common } from 'site/nls/i18n';

/** A name and its value. */
export type Fact = readonly [label: string, value: string | number];

const yesNo = (flag: boolean | undefined) => (flag ? common.yes : common.no);

/** What was chosen for a wager beside its numbers. `autoRenew` is given for subscriptions, and only for them. */
export const factsOf = ({ wager, game }: GameWager, autoRenew?: boolean): Fact[] => {
  const draws = wager.get('duration');
  // Tested against undefined because false also means a subscription, just one that doesn't renew.
  // For a plain wager this is false and the draws stand without weeks.
  const weeks = autoRenew !== undefined && wagerutils.createSubscriptionText(draws, game.apiName);
  const facts: Fact[] = [[common.numberOfDrawsColon, weeks ? `${draws} (${weeks})` : draws]];
  if (game.isPickGame) {
    facts.push([common.wagerType, wager.get('betType') ?? ''], [common.drawTime, wager.get('drawNames')?.[0] ?? '']);
  }
  // Keno has three extras of its own, so the single multiplier line is for other games, and only
  // those with a label for it.
  if (game.isKeno) {
    const { multiplierKeno = '', QXkeno = '', DQXkeno = '' } = game.i18n;
    facts.push(
      [`${multiplierKeno}:`, yesNo(wager.get('multiplier'))],
      [`${QXkeno}:`, yesNo(wager.get('trevix'))],
      [`${DQXkeno}:`, yesNo(wager.get('doubleTrevix'))],
    );
  } else if (game.i18n.megaplier) facts.push([`${game.i18n.megaplier}:`, yesNo(wager.get('multiplier'))]);
  if (game.isPowerball) facts.push(['Double Play:', yesNo(wager.get('doubleplay'))]);
  if (autoRenew !== undefined) facts.push([common.cartContinuousPlay, yesNo(autoRenew)]);
  return facts;
};
