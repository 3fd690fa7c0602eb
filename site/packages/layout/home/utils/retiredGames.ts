import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

/** What the content service says of games that are no longer sold. */
export interface RetiredGames {
  disableHomeScreenPlayslipDeletion?: boolean;
  /** When games were retired last, as milliseconds or as a date text. */
  homeScreenInfoPopupReset?: number | string;
  /** By the names that playslips carry. */
  gameListForDeletion?: string[];
  showHomeScreenPopup?: boolean;
  homeScreenInfoPopupMessage?: string;
}

const resetKey = 'home-screen-popup-reset';
const dueKey = 'clearSelectedPlayslips';
const playslipsKey = 'playslipHolder';

const playslips = () => store.get<{ gameName: string }[]>(playslipsKey) ?? [];

/** Removes the playslips of retired games from the phone. */
export const removeRetiredPlayslips = ({ gameListForDeletion = [] }: RetiredGames) => {
  store.set(dueKey, false);
  const kept = playslips().filter((playslip) => !gameListForDeletion.includes(playslip.gameName));
  if (kept.length === playslips().length) return;
  store.set(playslipsKey, kept);
  messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT);
};

/** Once for each retirement: removes the playslips concerned, after `tell` has told the player where that is asked for. */
export const checkRetiredGames = (retired: RetiredGames, tell: (message: string, done: () => void) => void) => {
  const retiredAt = new Date(retired.homeScreenInfoPopupReset ?? Number.NaN).getTime();
  if (retired.disableHomeScreenPlayslipDeletion || Number.isNaN(retiredAt)) return;
  const handled = store.get<number>(resetKey) ?? retiredAt - 1;
  const isEmpty = playslips().length === 0;
  if (isEmpty || retiredAt > handled) {
    store.set(dueKey, !isEmpty);
    store.set(resetKey, retiredAt);
  }

  if (store.get(dueKey) === false) return;
  if (!playslips().some((playslip) => retired.gameListForDeletion?.includes(playslip.gameName)))
    store.set(dueKey, false);
  else if (retired.showHomeScreenPopup) {
    tell(retired.homeScreenInfoPopupMessage ?? '', () => removeRetiredPlayslips(retired));
  } else removeRetiredPlayslips(retired);
};
