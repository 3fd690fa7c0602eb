import type { GameConfig } from 'site/game/common/GameConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { ask } from 'site/js/utils/messages/ask';
import { common } from 'site/nls/i18n';

type Stakes = Pick<GameConfig, 'stakes' | 'basePrice'>;

/** What may be played per draw, in cents. */
export const amountsOf = ({ stakes = [], basePrice = 0 }: Stakes) => stakes.map((stake) => stake * basePrice);

/** The first amounts; a chosen one that is not among them takes the place of the last. */
export const amountsShown = (game: Stakes, count: number, chosen: number) => {
  const first = amountsOf(game).slice(0, count);
  return first.length < count || first.includes(chosen) ? first : [...first.slice(0, -1), chosen];
};

/** All amounts in a popup. Gives the one chosen, or nothing. */
export const askForAmount = async (game: Stakes, chosen: number) => {
  const choices = amountsOf(game).map((amount) => ({ value: `${amount}`, label: commonutils.ticketAmount(amount) }));
  const answer = await ask('choice', { title: common.selectAmountPlayDraw, choices, value: `${chosen}` });
  return answer === undefined ? undefined : Number(answer);
};
