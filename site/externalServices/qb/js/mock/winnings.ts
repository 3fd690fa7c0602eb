import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { store } from 'site/js/utils/common/store';
import { changeMoney } from './buying';
import { mockstate, players } from './DemoPlayers';
import { isInstantGame } from './instantTransactions';
import { bookPrize, type Ledger, ledger, payPrizes } from './ledger';
import { giveWelcomePoints } from './registration';

/** Cents by the ids of the tickets that were played in the game page, as the kit there has told them to the player. */
const toldPrizes = () => store.get<Record<string, number>>('demonstration-prizes') ?? {};

/** Settles the instant games that were played since it was last asked for. Gives what they have won, in cents. */
const payPlays = (lists: Ledger) => {
  const prizes = toldPrizes();
  let paidOut = 0;
  for (const { id, items } of lists.orders) {
    for (const item of items.filter(isInstantGame)) {
      const play: EinstantWager = JSON.parse(item.data);
      const prizeValue = prizes[play.externalTransactionId ?? ''];
      if (play.playResult || prizeValue === undefined) continue;
      const playResult = prizeValue ? 'WIN' : 'LOSE';
      item.data = JSON.stringify({ ...play, playResult, prizeValue, playedDate: Date.now() });
      if (prizeValue) bookPrize(lists, `${id}/${items.indexOf(item) + 1}`, prizeValue);
      paidOut += prizeValue;
    }
  }
  return paidOut;
};

/** Pays the player what was won, or given, since the last request. */
export const payWinnings = () => {
  const player = mockstate().regUser;
  if (!player) return;
  giveWelcomePoints(player);
  const lists = ledger.of(player);
  const [newest] = lists.tickets;
  const won = payPrizes(lists) + payPlays(lists);
  player.account.balances.winningPocket.balance += won;
  changeMoney(player, won);
  if (won || newest !== lists.tickets[0]) players.save();
};
