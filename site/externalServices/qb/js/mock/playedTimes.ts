import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { mockstate, signedIn } from './DemoPlayers';

/** From a sign-in to the last request. */
interface Visit {
  player: string;
  from: number;
  to: number;
}

/** Kept apart from the players' records, since every request changes them. */
const key = () => `${mobileconfig.appName}visits`;
const visits = () => store.get<Visit[]>(key()) ?? [];

export const countPlayTime = () => {
  const { id: player, signedInAt: from } = mockstate().regUser ?? {};
  if (!player || !from) return;
  const others = visits().filter((visit) => visit.player !== player || visit.from !== from);
  store.set(key(), [...others, { player, from, to: Date.now() }]);
};

/** Of the player who is signed in. */
export const playedSince = (begin: number) => {
  const { id, since } = signedIn();
  return visits()
    .filter(({ player, from }) => player === id && from >= since)
    .reduce((sum, { from, to }) => sum + Math.max(0, to - Math.max(from, begin)), 0);
};
