/*
 * Tests the lists of groups as different players and visitors see them, by names, costs and counts
 * read from the document. The helpers open and enter act and then wait with listed until no
 * skeleton is left, which holds for a drawn list and for an error alike. A view can be passed to
 * open again, because its filters live as long as the view does.
 */
import $ from 'jquery';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { session } from 'site/js/utils/session/Session';
import { shows, startSelling, tap } from 'tests/purchase';
import { expect, it, vi } from 'vitest';
import { GroupPlayHomeView } from './GroupPlayHomeView';

const names = () =>
  $('.group-card__name')
    .toArray()
    .map((name) => name.textContent);
/**
 * The first character is the currency sign: '$12.00' gives 12.
 */
const costs = () =>
  $('.group-card__detail b')
    .toArray()
    .map((cost) => Number(cost.textContent?.slice(1)));
const listed = () => vi.waitFor(() => expect($('.skeleton').length).toBe(0), { timeout: 5000 });
const enter = async (name: string, value: string) => {
  // Setting the value fires no event, hence the trigger. Its handler draws the skeletons before it
  // returns, so listed cannot pass on the old list.
  $(`[name="${name}"]`).val(value).trigger('change');
  await listed();
};

const open = async (tab?: string, view = new GroupPlayHomeView()) => {
  await view.handlePageChange(tab);
  await listed();
  return view;
};

it('lists the groups of a player, on demand those that are over', async () => {
  startSelling();
  await session.login('Demo', 'sunshine');
  await open();
  expect(names()).toEqual(['Sunday Brunch', 'Office Pool', 'Lake House']);
  expect($('.group-card').eq(1).text()).toMatch(/You are a member.*Draws Left:\s*2.*Next Draw:.*Closed/s);
  expect($('.group-card').eq(0).text()).toContain('You are a captain');
  // A checked box asks for availability false, and the groups still running leave the list.
  $('[data-qb-selector="activeInactive"]').prop('checked', true).trigger('change');
  await listed();
  expect(names()).toEqual(['Last Summer']);
});

it('lists all groups of a player who is in many, as far as the player scrolls', async () => {
  startSelling();
  await session.login('Demo', 'sunshine');
  await open();
  const groups = signedIn().parts.groups as { id: string }[];
  // The 120 copies and the three groups listed before make 123. Each copy gets an id of its own,
  // and cloning keeps them from sharing nested objects.
  groups.push(...Array.from({ length: 120 }, (_, index) => ({ ...structuredClone(groups[0]), id: `${index}-9` })));
  await open();
  expect([names().length, $('[data-qb-selector="groupCount"]').text()]).toEqual([10, '123 groups']);
  // Ten cards are drawn at first. Bringing the last into sight asks for the next page, which makes
  // 20.
  $('.group-card').last()[0]?.scrollIntoView();
  await vi.waitFor(() => expect(names().length).toBe(20), { timeout: 5000 });
  expect($('.group-card').last().text()).toContain('You are a captain');
});

it('offers groups that the player is not in, as filtered, also after a look at one of them', async () => {
  startSelling();
  await session.login('Demo', 'sunshine');
  const view = await open('1');
  const all = costs();
  expect([names().includes('Sunday Brunch'), all.some((cost) => cost < 5)]).toEqual([false, true]);
  await enter('priceFrom', '5');
  expect(Math.min(...costs())).toBeGreaterThanOrEqual(5);
  // The same view with a tab given, as on the way back from a group: the limit and the text in its
  // field must both survive.
  await open('1', view);
  expect([Math.min(...costs()) >= 5, $('[name="priceFrom"]').val()]).toEqual([true, '5']);
  // Empty prices take their keys out of the filter, so the full list returns.
  await enter('priceFrom', '');
  await enter('priceTo', '');
  expect(costs()).toEqual(all);
  await enter('priceFrom', '5');
  // Without a tab the visit counts as new, and the limit of 5 set just before must be gone when
  // the second tab opens.
  await open(undefined, view);
  $('[role="tab"]').eq(1).trigger('click');
  await listed();
  expect(costs()).toEqual(all);
});

it('draws only what was asked for last', async () => {
  startSelling();
  // The real function is taken out before the spy replaces it, so that the held call can still
  // answer properly.
  const { discoverGroups } = externalservicemanager;
  await open();
  let answerFirst = () => {};
  const held = new Promise<void>((resolve) => {
    answerFirst = resolve;
  });
  // Holds back just the next call; the one after it, for 12, goes through and is answered first.
  vi.spyOn(externalservicemanager, 'discoverGroups').mockImplementationOnce(async (filter) => {
    await held;
    return discoverGroups(filter);
  });
  // Triggered directly, since enter would wait for the reply that is being held.
  $('[name="priceFrom"]').val('5').trigger('change');
  await enter('priceFrom', '12');
  const latest = names();
  answerFirst();
  // That nothing changes cannot be waited for, so the late reply gets 50 ms to do its harm.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(names()).toEqual(latest);
});

it('shows visitors and light players public groups without tabs', async () => {
  startSelling();
  await open();
  // A visitor has the button for a new group, whereas the light player below has none; neither
  // gets tabs.
  expect([$('[role="tab"]').length, names().length, $('[data-qb-selector="addGroupBtn"]').length]).toEqual([0, 10, 1]);
  await session.login('LightUser', 'sunshine');
  await open();
  expect([$('[role="tab"]').length, names().length, $('[data-qb-selector="addGroupBtn"]').length]).toEqual([0, 10, 0]);
});

it('says in the place of the list what is wrong, with another try', async () => {
  const switches = startSelling();
  await session.login('Demo', 'sunshine');
  switches['GET /v2/groups'] = true;
  await open();
  expect(names()).toEqual([]);
  // The request works again before the tap, so the three names prove that the button reads the
  // list anew.
  switches['GET /v2/groups'] = false;
  tap('tryAgain');
  await listed();
  expect(names()).toHaveLength(3);
  switches['GET /draw-games/draws'] = true;
  await open();
  await shows('Could not retrieve draw information');
});
