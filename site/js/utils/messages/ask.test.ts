/*
 * Asks the player questions through real popups and checks what the returned promise brings. Each
 * test opens a popup, works its controls in the page as a player would, and then awaits the
 * answer, which is undefined when none was given. The popup manager is shared, so a popup has to
 * be closed before the next question can be put.
 */
import $ from 'jquery';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { transitionmanager } from 'site/js/utils/managers/TransitionManager';
import { common } from 'site/nls/i18n';
import { beforeEach, expect, it, vi } from 'vitest';
import { ask } from './ask';
import 'site/js/views/ChoicePopupView';
import 'site/js/views/DateRangePopupView';

const find = (selector: string) => $(`[data-qb-selector="popupContainer"] ${selector}`);
/**
 * The heading shows that the popup is there; controls used before that would not be found, and
 * jQuery passes over an empty set in silence.
 */
const appears = (text: string) => vi.waitFor(() => expect(find('h3').text()).toBe(text));
const rows = () => find('.list__row').toArray();
const states = Object.entries(common.states).map(([value, label]) => ({ value, label }));

beforeEach(() => popupviewmanager.registerEvents());

it('brings the answer to a question, and makes room for the next one', async () => {
  const answer = ask('confirm', { data: { header: 'Sure?' } });
  find('#confirmButton').trigger('click');
  expect(await answer).toBe(true);
  expect(popupviewmanager.isPopupOpen()).toBe(false);
});

it('brings nothing when the popup is closed, or never opens', async () => {
  const closed = ask('confirm', {});
  find('#cancelConfirmButton').trigger('click');
  expect(await closed).toBeUndefined();

  // During a page switch the first question is held back but keeps its place, so the second one
  // gets undefined at once instead of queueing behind it.
  transitionmanager.startPageTransition();
  const first = ask('confirm', {});
  expect(await ask('choice', { title: 'Select State', choices: states })).toBeUndefined();
  transitionmanager.endPageTransition();
  // The popup opens some time after the switch has ended. Until then the set is empty and the
  // click does nothing; the try that finds the button also closes the popup.
  await vi.waitFor(() => expect(find('#cancelConfirmButton').trigger('click')).toHaveLength(1));
  expect(await first).toBeUndefined();
});

it('offers a list with the present choice marked, and finds what is typed in any case', async () => {
  const answer = ask('choice', { title: 'Select State', choices: states, value: 'OH' });
  await appears('Select State');
  expect(find('[aria-pressed="true"]').text().trim()).toBe('Ohio');
  const search = (text: string) => find('input').val(text).trigger('input');
  search('xyz');
  expect(find('[role="status"]').text()).toBe(common.noResults);
  search('nEw ');
  expect(rows().map((row) => row.textContent.trim())).toEqual([
    'New Hampshire',
    'New Jersey',
    'New Mexico',
    'New York',
  ]);
  // The rows are read again after the search, so index 2 is New Mexico among the four matches, not
  // the third of all states.
  rows()[2]?.click();
  expect(await answer).toBe('NM');
});

it('takes only two dates in their order', async () => {
  const answer = ask('dateRange', {});
  await appears('Custom date');
  const submit = (from: string, to: string) => {
    find('[name="startDate"]').val(from);
    find('[name="endDate"]').val(to);
    find('[type="submit"]').trigger('click');
  };
  // Refused in turn are a missing start, an end before its start and an end far in the future. The
  // popup stays open each time, so the same form can be submitted again.
  for (const [from, to] of [
    ['', '2025-03-03'],
    ['2025-03-03', '2025-03-01'],
    ['2025-03-03', '2999-03-01'],
  ] as const) {
    submit(from, to);
    expect(find('#message').text()).toBe(common.invalidDateRangeError);
  }
  // The same day twice is a valid range of one day.
  submit('2025-03-01', '2025-03-01');
  expect(await answer).toEqual({ from: '2025-03-01', to: '2025-03-01' });
});
