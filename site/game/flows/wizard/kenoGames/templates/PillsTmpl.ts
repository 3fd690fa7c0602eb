import type { GameConfig } from 'site/game/common/GameConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, t } from 'site/js/utils/common/html';
import { amountsShown } from '../utils/amounts';
import 'site/skin/option.css';

interface Pills {
  /** Of the group, by which the page hears of a choice. */
  name: string;
  values: readonly (string | number)[];
  chosen?: string | number;
  /** What is on a pill, if not its value. */
  face?: (value: string | number) => string;
}

/** Small numbers of which one is chosen. */
export const PillsTmpl = ({ name, values, chosen, face = String }: Pills) =>
  values.map(
    (value) => html`
      <label class="choice">
        <input type="radio" name="${name}" value="${value}"${String(value) === String(chosen) && t(' checked')}>${face(value)}
      </label>`,
  );

interface Amounts {
  game: GameConfig;
  name: string;
  count: number;
  /** Cents. */
  chosen: number;
}

export const AmountPillsTmpl = ({ game, name, count, chosen }: Amounts) =>
  PillsTmpl({
    name,
    values: amountsShown(game, count, chosen),
    chosen,
    face: (amount) => commonutils.ticketAmount(Number(amount)),
  });
