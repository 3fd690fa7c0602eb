import type { GameConfig } from 'site/game/common/GameConfig';
import { common } from 'site/nls/i18n';

const labels: Record<string, string> = common.prizePayoutsMultiplier;

/** What the game calls the add-on that multiplies its prizes: "Megaplier:". */
export const multiplierLabel = ({ classname }: GameConfig) => (labels[classname] ? `${labels[classname]}:` : '');
