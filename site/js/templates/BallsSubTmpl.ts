/*
 * Renders the plays of a wager as list items with balls, edit buttons and a delete button. The
 * game decides the form: a card for each row, or for Lotto a card for two neighbouring rows. The
 * buttons carry row indexes in data attributes, counted from 0, while the texts for the player
 * count from 1. Both kinds of card draw their balls and delete button with the same helpers.
 */
import type { WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { BallRowTmpl } from './BallRowTmpl';

interface PlaysList {
  rows: readonly WagerRow[];
  game: Pick<GameConfig, 'classname' | 'isLotto'>;
}

/**
 * A row may lack a list, such as the secondary one: it then counts as empty and gives no balls.
 */
const numbersOf = (list: WagerRow['primary'] = []) => list.map(({ number }) => number);

const Balls = (row: WagerRow, { classname }: PlaysList['game']) =>
  BallRowTmpl({
    primary: numbersOf(row.primary),
    secondary: numbersOf(row.secondary),
    classname,
    rowClass: 'balls--sm',
  });

/**
 * The index goes into the data attribute and counts from 0; the plays are the text read out after
 * the label, as the player counts them.
 */
const DeleteButton = (index: number, plays: string) => html`
  <button type="button" class="btn btn--text btn--icon" data-qb-selector="delete-row" data-index="${index}" aria-label="${common.ariaLabel.buttonToDeleteRow} ${plays}">${icon('trash-2')}</button>`;

/**
 * The row at index 2 is titled 3, has 2 on both its buttons, and its delete button is read out
 * with 3.
 */
const PlayCard = (row: WagerRow, index: number, game: PlaysList['game']) => html`
  <li class="play" data-qb-selector="wager-ticket">
    <button type="button" class="play__main" data-qb-selector="edit-row" data-row-index="${index}">
      <span class="play__title"><span>${common.play} <span data-qb-selector="rowCount">${index + 1}</span></span>${icon('pencil')}</span>
      <span class="sr-only">${common.ariaLabel.wizzadRowAdded}</span>
      ${Balls(row, game)}
      <span class="sr-only">${common.ariaLabel.edit}</span>
    </button>
    ${DeleteButton(index, String(index + 1))}
  </li>`;

/** Two rows are one play that is bought, and deleted, as a whole. */
const PairCard = (pair: readonly WagerRow[], first: number, game: PlaysList['game']) => {
  // For the pair that starts at index 2 this is "3 & 4". Its edit buttons get 2 and 3, one for
  // each row, and the one delete button gets 3, the index of the second row.
  const plays = `${first + 1} & ${first + 2}`;
  return html`
    <li class="play" data-qb-selector="wager-ticket">
      <div class="play__main">
        <span class="play__title"><span>${common.plays} <span data-qb-selector="rowCount">${plays}</span></span></span>
        ${pair.map(
          (row, place) => html`
            <button type="button" class="play__row" data-qb-selector="edit-row" data-row-index="${first + place}">
              <span class="sr-only">${common.play} ${first + place + 1}</span>
              ${Balls(row, game)}
              ${icon('pencil', common.ariaLabel.edit)}
            </button>`,
        )}
      </div>
      ${DeleteButton(first + 1, plays)}
    </li>`;
};

/** The plays of the wager being built, each to be edited or deleted. */
export const BallsSubTmpl = ({ rows, game }: PlaysList) =>
  game.isLotto
    ? html`${rows.flatMap((_, index) => (index % 2 ? [] : [PairCard(rows.slice(index, index + 2), index, game)]))}`
    : html`${rows.map((row, index) => PlayCard(row, index, game))}`;
