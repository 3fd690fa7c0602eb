/*
 * Checks the form for a group's settings: which entries it refuses, what it stores in the shared
 * model, and that stored values are shown again. `enter` fills in name and date, submits, and
 * returns the visible errors, so an empty list means that the form was accepted. Game and size are
 * set by the tests themselves.
 */
import $ from 'jquery';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { session } from 'site/js/utils/session/Session';
import { answerChoice } from 'tests/popups';
import { startSelling } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { GroupPlayUtils } from '../utils/GroupPlayUtils';
import { CreateGroupView } from './CreateGroupView';

const errors = () =>
  $('#pageContent .input-error:visible')
    .toArray()
    .map((error) => error.textContent);

const enter = (groupName: string, groupStartDate: string) => {
  $('[name="groupName"]').val(groupName);
  $('[name="groupStartDate"]').val(groupStartDate);
  $('#pageContent form').trigger('submit');
  return errors();
};

beforeEach(async () => {
  startSelling();
  ValidatorInit.initialize();
  await session.login('Demo', 'sunshine');
});

it('takes the settings of a group, and shows them again on the way back', async () => {
  const view = new CreateGroupView();
  await view.handleChangePage();
  expect(enter('', '')).toEqual(['Group Name is required.', 'Start Date is required.', 'Game Type is required.']);
  // Setting `checked` from a script fires no event, so `input` is triggered by hand.
  $('[value="lotto"]').prop('checked', true).trigger('input');
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString().slice(0, 10);
  // Five characters with the blanks but three without, so it falls short of 4: the name is trimmed
  // before it is measured.
  expect(enter(' abc ', tomorrow)).toEqual(['Group Name must be between 4 and 20 characters long.']);
  expect(enter('me@home', tomorrow)).toEqual([expect.stringContaining('Group Name must contain characters')]);

  answerChoice('1');
  await view.showMemberPicker();
  expect(enter('  Sunday six ', tomorrow)).toEqual([]);
  expect(navutils.getCurrentRoute()).toBe('#player/group/create/lotto/0');
  expect(GroupPlayUtils.getGroupPlayModel().attributes).toMatchObject({
    name: 'Sunday six',
    type: 'Public',
    activity: 'lotto',
    startDate: tomorrow,
    maxMembers: 1,
    leader: 'Demo',
  });
  // The same view is opened again, and takes its values from the model.
  await view.handleChangePage();
  expect([$('[name="groupName"]').val(), $('#maxMembers').text(), $(':checked').val()]).toEqual([
    'Sunday six',
    '1 Member',
    'Public',
  ]);
});

it('goes by the day on which the group would close, not by that of the phone', async () => {
  await new CreateGroupView().handleChangePage();
  $('[value="powerball"]').prop('checked', true);
  // An evening in Kansas.
  vi.useFakeTimers({ now: Date.parse('2026-06-02T01:00:00Z'), toFake: ['Date'] });
  // It is 01:00 UTC on 2 June, but still the evening of 1 June in Kansas. Even so, 1 June is
  // refused as past and 2 June is accepted.
  expect(enter('Sunday six', '2026-06-01')).toEqual(['Start Date can not be past date.']);
  expect(enter('Sunday six', '2026-06-02')).toEqual([]);
});
