import { store } from 'site/js/utils/common/store';

const key = 'home-without-winners';

/** The winners come last and stand on top: a place is kept for them, unless there were none the last time. */
export const areWinnersExpected = () => store.get(key) !== true;

export const expectWinners = (areExpected: boolean) => {
  if (areExpected) store.remove(key);
  else store.set(key, true);
};
