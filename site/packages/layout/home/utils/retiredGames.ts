/*
 * Compares the retirement time in the flags with the last one handled and, if it is newer, marks a
 * removal of the listed games' playslips as due. Both values are kept in the store, so they
 * outlast the visit. The removal stays due until `remove` runs, which with a notice is only when
 * `tell` calls back.
 */
import type { DynamicFlags } from 'site/game/common/utils/dynamicFlags';
import { PlayslipHolderManager } from 'site/game/flows/playslipHolder/utils/PlayslipHolderManager';
import { store } from 'site/js/utils/common/store';

const resetKey = 'home-screen-popup-reset';
const dueKey = 'clearSelectedPlayslips';

/** Once for each retirement: removes the playslips concerned, after `tell` has told the player where that is asked for. */
export const checkRetiredGames = (flags: DynamicFlags, tell: (message: string, done: () => void) => void) => {
  const { gameListForDeletion = [] } = flags;
  const retiredAt = new Date(flags.homeScreenInfoPopupReset ?? Number.NaN).getTime();
  if (flags.disableHomeScreenPlayslipDeletion || Number.isNaN(retiredAt)) return;

  const playslips = PlayslipHolderManager.getCartItems();
  // With nothing stored, one millisecond before the retirement counts as handled, so the first one
  // is newer.
  const handled = store.get<number>(resetKey) ?? retiredAt - 1;
  // An empty cart also gets here and stores `false` as due: playslips saved after this retirement
  // are kept.
  if (!playslips.length || retiredAt > handled) {
    store.set(dueKey, playslips.length > 0);
    store.set(resetKey, retiredAt);
  }
  // On later visits for the same retirement the block above is skipped, and this stored value
  // decides.
  if (store.get(dueKey) === false) return;

  const remove = () => {
    store.set(dueKey, false);
    PlayslipHolderManager.removeGames(gameListForDeletion);
  };
  const isConcerned = playslips.some(({ gameName }) => gameName && gameListForDeletion.includes(gameName));
  if (isConcerned && flags.showHomeScreenPopup) tell(flags.homeScreenInfoPopupMessage ?? '', remove);
  else remove();
};
