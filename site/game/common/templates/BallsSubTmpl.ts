import type { NumberEntry, WagerModel, WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

interface BoardOptions {
  /** The balls stay blank: only how many there are is known. */
  hideNumbers?: boolean;
  /** "QP" offers new numbers in place of deleting the play. */
  action?: 'QP';
}

export interface Board {
  gameConfig: Pick<GameConfig, 'classname'>;
  row: WagerRow;
  index: number;
  options?: BoardOptions;
}

/** One play by itself, where it is edited outside the plays list. */
const BallsSubTmpl = ({ gameConfig: { classname }, row, index, options = {} }: Board) => {
  const faces = (list: readonly NumberEntry[] = []) => list.map(({ number }) => (options.hideNumbers ? '' : number));
  return html`
    <div class="play" data-qb-selector="wager-ticket-${index}">
      <button type="button" class="play__main" data-qb-selector="edit-row" data-qb-index="${index}">
        <span class="play__title">${common.play} ${index + 1}</span>
        ${BallRowTmpl({
          primary: faces(row.primary),
          secondary: faces(row.secondary),
          classname,
          rowClass: 'balls--sm',
        })}
      </button>
      ${
        options.action === 'QP'
          ? html`<button type="button" class="btn btn--text btn--icon" data-qb-selector="quickPickBtn" data-qb-index="${index}" aria-label="${common.quickPick}">${icon('dices')}</button>`
          : html`<button type="button" class="btn btn--text btn--icon" data-qb-selector="deleteRowBtn" data-qb-index="${index}" aria-label="${common.ariaLabel.buttonToDeleteRow}">${icon('trash-2')}</button>`
      }
    </div>`;
};

/** The plays of a wager, one after the other. */
export const generateBoards = (wager: WagerModel, options?: BoardOptions) => {
  const gameConfig = gameconfigmanager.getGameConfiguration(wager.get('gameName'));
  return html`${gameConfig && (wager.get('rows') ?? []).map((row, index) => BallsSubTmpl({ gameConfig, row, index, options }))}`;
};
