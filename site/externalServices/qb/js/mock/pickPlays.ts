import type { WagerBoard } from 'site/externalServices/qb/js/models/WagerModel';
import { i18n as pick3 } from 'site/game/pck3/nls/i18n';
import { i18n as pick4 } from 'site/game/pck4/nls/i18n';

const games: Record<string, { digits: number; betTypes?: Record<string, string> } | undefined> = {
  pck3: { digits: 3, betTypes: pick3.betTypeLabels },
  pck4: { digits: 4, betTypes: pick4.betTypeLabels },
};

/** How a pick game is played, as players call it, and the digits in their places: "X76" is a back pair. */
export const pickPlayOf = (gameName: string, { betType = '', primarySelections = [] }: WagerBoard) => {
  const game = games[gameName];
  if (!game) return undefined;
  const name = game.betTypes?.[betType] ?? betType;
  const played = primarySelections.join('');
  const places: Record<string, number> = { Back: game.digits - played.length, Middle: 1 };
  const digits = `${'X'.repeat(places[name.split(' ')[0] ?? ''] ?? 0)}${played}`.padEnd(game.digits, 'X');
  return { name, digits };
};
