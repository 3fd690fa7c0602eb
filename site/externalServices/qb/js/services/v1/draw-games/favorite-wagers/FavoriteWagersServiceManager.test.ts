/*
 * Runs the favourites through the service manager, first as a visitor on the phone and then with
 * players signed in against offline replies. The helpers at the top build groups and wagers and
 * bring what is read back into plain names and numbers that are easy to compare. After a sign-in
 * or a change by a player, the copying between phone and platform goes on in the background, so
 * those tests poll with `vi.waitFor` until the lists have settled.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { FavoriteGroupModel } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { startOffline } from 'tests/offline';
import { describe, expect, it, onTestFinished, vi } from 'vitest';

/**
 * The two phone managers build the same keys for themselves and do not export them, so a change
 * there has to be made here too.
 */
const keys = { groups: `${mobileconfig.appName}-favWagerGroups`, wagers: `${mobileconfig.appName}-favWagerWagers` };

const group = (id: string, name: string) => new FavoriteGroupModel({ id, name });

/**
 * Only the given numbers show up in `favorites`, which prints the primary ones of the first row;
 * the 6 does not.
 */
const wagerOf = (...numbers: number[]) => {
  const wager = new WagerModel({ gameName: 'pwrb', price: 200 });
  wager.addRow(numbers, [6]);
  return wager;
};

const groupNames = async () => (await services.getFavoriteWagerGroups()).model.models.map((one) => one.get('name'));

/** The groups and first numbers of all favourites. */
const favorites = async () =>
  (await services.getFavoriteWagerWagers()).model.models.map((favorite) => {
    const [row] = favorite.get('wager').get('rows') ?? [];
    return `${favorite.get('group').get('name')}: ${row?.primary.map(({ number }) => number).join(' ')}`;
  });

/**
 * Names slot 3 and puts one favourite into it; both land on the phone only while nobody is signed
 * in.
 */
const keepOnPhone = async () => {
  await services.updateFavoriteGroup(group('3', 'Friday five'));
  await services.createFavoriteWager(group('3', 'Friday five'), wagerOf(1, 2, 3, 4, 5));
};

describe('on the phone', () => {
  it('a group takes its favourites along, whether it is renamed or dropped', async () => {
    expect(await groupNames()).toEqual(Array(10).fill('Empty'));
    await keepOnPhone();
    await services.updateFavoriteGroup(group('4', 'Others'));
    const { model: other } = await services.createFavoriteWager(group('4', 'Others'), wagerOf(9, 8));
    await services.updateFavoriteGroup(group('3', 'Sunday six'));
    expect(await favorites()).toEqual(['Sunday six: 1 2 3 4 5', 'Others: 9 8']);

    await services.deleteFavoriteWagerGroup(group('3', 'Sunday six'));
    expect(await favorites()).toEqual(['Others: 9 8']);
    // Slot 2 was never named, slot 3 keeps its place with an empty name, and slot 4 is untouched
    // by what happened to its neighbour.
    expect((await groupNames()).slice(1, 4)).toEqual(['Empty', '', 'Others']);

    other.set('wager', wagerOf(7));
    await services.updateFavoriteWagerById(other);
    expect(await favorites()).toEqual(['Others: 7']);
    await services.deleteFavoriteWagerById(other.get('id') ?? '');
    expect(await favorites()).toEqual([]);
    // Its id is no longer in the list, so the update is refused instead of adding the favourite
    // anew.
    await expect(services.updateFavoriteWagerById(other)).rejects.toThrow('updating your favorite wagers');
  });

  it('damaged lists count as none, and a full phone is told', async () => {
    // The first text is no JSON at all, the second is valid but no list; both end in the fallback
    // of ten free groups and no favourites.
    localStorage.setItem(keys.groups, '[{');
    localStorage.setItem(keys.wagers, '{}');
    expect(await groupNames()).toHaveLength(10);
    expect(await favorites()).toEqual([]);
    vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new DOMException('full', 'QuotaExceededError');
    });
    // The browser's own error does not get through: the caller gets one with a text for the
    // player.
    await expect(services.createFavoriteWager(group('2', 'Mine'), wagerOf(1))).rejects.toThrow(
      'creating your favorite',
    );
  });
});

describe('after a sign-in', () => {
  // The sign-out is registered at once, so it also runs when an expectation fails and no session
  // reaches into the next test.
  const signIn = async (userName: string) => {
    await session.login(userName, 'sunshine');
    onTestFinished(() => session.logout(true));
  };
  const onPhone = () => JSON.stringify([store.get(keys.groups), store.get(keys.wagers)]);

  it('the eleventh favourite comes last', async () => {
    startOffline();
    await signIn('Demo');
    // Demo starts with seven, so these four make eleven. Each is awaited before the next, as their
    // order is what counts. The group goes out without a name, and the platform's own name for it
    // comes back.
    for (const number of [8, 9, 10, 11]) await services.createFavoriteWager(group('2', ''), wagerOf(number));
    expect((await favorites()).at(-1)).toBe('My group 1: 11');
  });

  it('who has no group yet takes those of the phone along, and no keno play twice', async () => {
    startOffline();
    await signIn('LowBalanceUser');
    await services.createFavoriteWager(group('1', 'KENO GROUP'), wagerOf(80));
    // Creating does not wait for the copy to the phone, and a sign-out before the copy is done
    // would discard it.
    await vi.waitFor(() => expect(onPhone()).toContain('KENO GROUP'));
    await session.logout(true);
    await keepOnPhone();
    expect(await favorites()).toEqual(['KENO GROUP: 80', 'Friday five: 1 2 3 4 5']);

    mobileconfig.allowFavorites = true;
    await signIn('LowBalanceUser');
    // The keno favourite stands on both sides and is left out of the takeover, while the other is
    // created: two in the end, not three.
    await vi.waitFor(async () => expect(await favorites()).toEqual(['KENO GROUP: 80', 'Friday five: 1 2 3 4 5']));
    // The phone's copy has the platform's ids.
    await vi.waitFor(() => expect(onPhone()).toContain('"id":"2","group":{"id":"3","name":"Friday five"}'));
  });

  it("a player's own replace those of the phone, and follow each change", async () => {
    startOffline();
    mobileconfig.allowFavorites = true;
    await keepOnPhone();
    await signIn('Demo');
    await vi.waitFor(() => expect(onPhone()).toContain('My group 1'));
    expect(onPhone()).not.toContain('Friday five');
    // The rename publishes an event, and the copy it starts also renews the group's name inside
    // each favourite.
    await services.updateFavoriteGroup(group('2', 'Renamed'));
    await vi.waitFor(() => expect(onPhone()).toContain('"group":{"id":"2","name":"Renamed"}'));

    // Not awaited yet, so the sign-out overtakes its reads; what they bring must then not replace
    // the visitor's new group.
    const lateCopy = services.saveFavoriteWagersToStorage();
    await session.logout(true);
    await services.updateFavoriteGroup(group('5', 'A visitor'));
    await lateCopy;
    // Index 4 is the slot with id '5'.
    expect((await groupNames())[4]).toBe('A visitor');
    expect((await groupNames()).slice(0, 3)).toEqual(['KENO GROUP', 'Renamed', 'Untitled 1']);
    expect(await favorites()).toHaveLength(7);
  });

  it('nothing is copied for a player who may have none; the next one is asked again', async () => {
    startOffline();
    mobileconfig.allowFavorites = true;
    await keepOnPhone();
    const before = onPhone();
    await signIn('LightUser');
    expect(await favorites()).toEqual([]);
    await session.logout(true);
    expect(onPhone()).toBe(before);
    await signIn('LowBalanceUser');
    // The one favourite is the visitor's, which outlasted the session before.
    await vi.waitFor(async () => expect(await favorites()).toHaveLength(1));
  });

  it('a wager that cannot be taken over stays on the phone, and the player hears of it', async () => {
    startOffline();
    mobileconfig.allowFavorites = true;
    mobileconfig.dynamicMockLoader = { 'POST /favorite-wagers/wagers': 'MAX_FAVORITES_EXCEEDED' };
    await keepOnPhone();
    const before = onPhone();
    const alerts: unknown[] = [];
    // Subscribed before the sign-in, so that no alert of the takeover is missed.
    messagebus.subscribe(EVENTS.OPEN_POPUP, alerts, (popup) => alerts.push(popup));
    await signIn('LowBalanceUser');
    await vi.waitFor(() => expect(JSON.stringify(alerts)).toContain('updating your local favorite wagers'));
    // The copy back to the phone follows only a takeover that succeeded, so the visitor's list is
    // still whole.
    expect(onPhone()).toBe(before);
  });
});
