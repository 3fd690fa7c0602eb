/*
 * Renders four Lotto rows into a list and checks the titles and the row indexes on the edit and
 * delete buttons.
 */
import { setHtml } from 'site/js/utils/common/dom';
import { expect, it } from 'vitest';
import { BallsSubTmpl } from './BallsSubTmpl';

it('shows Lotto rows in pairs, which are edited one by one and deleted as a whole', () => {
  const rows = [1, 2, 3, 4].map((number) => ({ primary: [{ number, quickPick: false }], secondary: [] }));
  const list = document.createElement('ul');
  setHtml(list, BallsSubTmpl({ rows, game: { classname: 'lotto', isLotto: true } }));
  const attributes = (mark: string, name: string) =>
    Array.from(list.querySelectorAll(`[data-qb-selector="${mark}"]`), (element) => element.getAttribute(name));
  expect(Array.from(list.querySelectorAll('.play__title'), (title) => title.textContent?.trim())).toEqual([
    'Plays 1 & 2',
    'Plays 3 & 4',
  ]);
  expect(attributes('edit-row', 'data-row-index')).toEqual(['0', '1', '2', '3']);
  // A pair's delete button carries the index of its second row: 1 for rows 0 and 1, 3 for rows 2
  // and 3.
  expect(attributes('delete-row', 'data-index')).toEqual(['1', '3']);
});
