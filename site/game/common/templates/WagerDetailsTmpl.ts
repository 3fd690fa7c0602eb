import type { WagerBoard, WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import { type Fact, factsOf } from 'site/game/common/utils/factsOf';
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { html, type Markup } from 'site/js/utils/common/html';
import { CountedNumbersTmpl } from './CountedNumbersTmpl';
import { PlayedNumbersTmpl } from './PlayedNumbersTmpl';

export interface WagerDetails extends GameWager {
  /** The lines below the numbers, where they are others than `factsOf` the wager. */
  facts?: readonly Fact[];
  /** Below the facts. */
  more?: Markup | false;
  /** Marks the plays that the app picked; the platform's plays say how many numbers it was. */
  isPlayslip?: boolean;
}

const facesOf = ({ primary, secondary }: WagerRow, classname: string) => {
  const faces = (numbers: WagerRow['primary']) => numbers.map(({ number }) => Number(number));
  return { primary: faces(primary), secondary: faces(secondary), classname };
};

const SavedPlay = (row: WagerRow, classname: string) =>
  PlayedNumbersTmpl({
    ...facesOf(row, classname),
    isQuickPick: [...row.primary, ...row.secondary].every(({ quickPick }) => quickPick),
  });

const BoughtPlay = (row: WagerRow, classname: string, board?: WagerBoard) => {
  const { primaryQPCount, secondaryQPCount } = wagerutils.getQuickPickCount(row);
  const quickPicks = [
    board?.quickPickCount ?? primaryQPCount,
    board?.secondaryQuickPickCount ?? secondaryQPCount,
  ] as const;
  return html`<li class="wager-item__board">${CountedNumbersTmpl({ ...facesOf(row, classname), quickPicks })}</li>`;
};

/** The numbers of a wager, and what else was chosen. */
export const WagerDetailsTmpl = ({ wager, game, facts, more, isPlayslip }: WagerDetails) => {
  const { classname } = game;
  const boards = wager.get('boards') ?? [];
  const rows = wager.get('rows') ?? [];
  return html`
    <ul data-qb-selector="wager-boards">
      ${rows.map((row, index) => (isPlayslip ? SavedPlay(row, classname) : BoughtPlay(row, classname, boards[index])))}
    </ul>
    <dl class="facts">
      ${(facts ?? factsOf({ wager, game })).map(([label, value]) => html`<div><dt>${label}</dt><dd>${value}</dd></div>`)}
    </dl>
    ${more}`;
};
