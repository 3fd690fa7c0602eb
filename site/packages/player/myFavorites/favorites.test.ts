/*
 * Tests favourites and their groups, partly by calling FavoritesManager and partly by using its
 * pages in a browser. Each test starts with a new selling setup, a new router and the manager's
 * state cleared. Pages and routes change some time after a call, so the helpers poll until the
 * expected text or route is there. Reading groups and favourites back through the service shows
 * what was really saved, whatever the page says.
 */
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { HeaderView } from 'site/packages/layout/header/views/HeaderView';
import { popup, shows, startSelling } from 'tests/purchase';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { initialize } from './main';
import { FavoritesManager } from './utils/FavoritesManager';
// The code of these is there from the start, so that no test waits for it.
import './views/MyFavoriteGamesListView';
import './views/PlayFavoritesPopupView';

/**
 * Keyed by method and path: true makes the matching requests fail until it is set to false again.
 */
let switches: ReturnType<typeof startSelling>;

beforeEach(() => {
  switches = startSelling();
  initialize({ panels: [new HeaderView()] });
  // The manager is one object for all tests, so an unfinished favourite would otherwise pass from
  // one test to the next.
  FavoritesManager.adding = undefined;
  FavoritesManager.favoritesUpdated = false;
});

const signIn = (player = 'Demo') => session.login(player, 'sunshine');
const tap = (name: string) => page.getByRole('button', { name, exact: true }).first().click();
/**
 * Runs of white space shrink to one blank, so expected texts can be written as a reader sees them.
 * A missing element gives an empty string.
 */
const text = (selector: string) => (document.querySelector(selector)?.textContent ?? '').replace(/\s+/g, ' ').trim();
const says = (words: string) => vi.waitFor(() => expect(text('#pageContent')).toContain(words));
const arrives = (route: string) => vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe(route));

const powerball = { classname: 'powerball' };

/**
 * One row at a stake of 200. The prices expected below follow from it: 300 with the multiplier,
 * 600 with a duration of 3.
 */
const play = (changes: Partial<WagerModel['attributes']> = {}) => {
  const wager = new WagerModel({ gameName: 'pwrb', stake: 200, multiplier: false, rows: [], ...changes });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  return wager;
};

/**
 * A free group appears as '', whatever its stored name, and only the first four groups are
 * compared.
 */
const groupNames = async () => {
  const { model } = await externalservicemanager.getFavoriteWagerGroups();
  return model.models.map((group) => (group.isFree() ? '' : group.get('name'))).slice(0, 4);
};
const favoritesOf = async (groupId: string) => (await externalservicemanager.getFavoriteWagers(groupId)).model.models;

/** As the pages do it: a new group bears its name from the first favourite on. */
const add = async (wager: WagerModel, id: string, name: string) => {
  FavoritesManager.startAdding(wager, powerball, { isFinished: true, backUrl: '#myfavorites' });
  // Takes the place of choosing a group on the page. The spread keeps the wager that startAdding
  // has stored, which the next line needs.
  FavoritesManager.adding = { ...FavoritesManager.adding, group: { id, name }, isNewGroup: true };
  FavoritesManager.build(FavoritesManager.adding.wager);
  await FavoritesManager.saveFavChanges(id);
};

describe('saving', () => {
  it('gives a free group its name with the first favourite, which is no old purchase', async () => {
    // This wager bears the marks of a purchase: id, request, status and a discount. The favourite
    // must lose them, hence no requestId, a null status and a price of 300 without the discount of
    // 100.
    const bought = play({ id: '7', requestId: 'r-1', status: 'SUCCESS', discountAmount: 100, multiplier: true });
    // The second save begins while the first is still under way, and yet only one favourite may
    // come of the two.
    await Promise.all([add(bought, '2', 'Friday five'), FavoritesManager.saveFavChanges('2')]);
    expect(await groupNames()).toEqual(['', 'Friday five', '', '']);
    const favorites = await favoritesOf('2');
    expect(favorites).toHaveLength(1);
    const { requestId, status, price, rows } = favorites[0]?.get('wager').attributes ?? {};
    expect([requestId, status, price, rows?.length]).toEqual([undefined, null, 300, 1]);
  });

  it('frees a group that it could not fill, and no other', async () => {
    await signIn();
    // From here on saving fails, for the new group 4 as well as for group 2, which already holds a
    // favourite.
    switches['POST /draw-games/favorite-wagers/wagers'] = true;
    await add(play(), '4', 'Friday five');
    await shows(common.failureCallbackGenericTitle);
    await add(play(), '2', 'Friday five');
    // Both saves failed alike, but only group 4 is free again; group 2 keeps its old name and its
    // favourite.
    expect(await groupNames()).toEqual(['KENO GROUP', 'My group 1', 'Untitled 1', '']);
    expect(await favoritesOf('2')).toHaveLength(1);
  });

  it('changes a saved favourite in its place', async () => {
    await signIn();
    wagermanager.putWagerModel(play({ duration: 3 }));
    await FavoritesManager.saveFavChanges('2', '1');
    await arrives('#myfavorites/edit/2');
    const favorites = await favoritesOf('2');
    // Still a single favourite with id 1, so it was replaced and not added; 600 is 200 times the
    // duration of 3.
    expect(favorites.map(({ id, attributes: { wager } }) => [id, wager.get('price')])).toEqual([['1', 600]]);
    await vi.waitFor(() => expect(text('[role="status"]')).toBe('Update successful.'));
  });

  it('leaves a player alone who has gone elsewhere meanwhile', async () => {
    await signIn();
    wagermanager.putWagerModel(play({ duration: 3 }));
    // Deliberately not awaited yet: the player leaves and builds another wager while the request
    // is under way.
    const saved = FavoritesManager.saveFavChanges('2', '1');
    navutils.redirect('#myfavorites');
    const built = play();
    wagermanager.putWagerModel(built);
    await saved;
    expect((await favoritesOf('2'))[0]?.get('wager').get('duration')).toBe(3);
    // The favourite is saved all the same, but the finished save may neither move the player to
    // another page nor replace the new wager.
    expect([navutils.getCurrentRoute(), wagermanager.getWagerModel()]).toEqual(['#myfavorites', built]);
  });

  it('asks for the group again when its name is lost', async () => {
    // Both ids give no name but lead to different places: group 3 back to choosing a group for the
    // game, 77 to the list of groups.
    expect(await FavoritesManager.nameOfGroup('3', powerball)).toBeUndefined();
    expect(navutils.getCurrentRoute()).toBe('#myfavorites/addToGroup/powerball');
    expect(await FavoritesManager.nameOfGroup('77', powerball)).toBeUndefined();
    expect(navutils.getCurrentRoute()).toBe('#myfavorites');
  });
});

it('leaves what was being built as it was', async () => {
  const built = play({ duration: 5 });
  wagermanager.putWagerModel(built);
  navutils.redirect('#game/keno/wizard/2');
  FavoritesManager.startAdding(built, powerball);
  await says(common.createNewFavorite);
  // Changes the wager in hand while a favourite is being added. If that were the same object as
  // built, its duration would be 1 at the end and not 5.
  wagermanager.getWagerModel().set('duration', 1);
  await tap('Back');
  await arrives('#game/keno/wizard/2');
  expect([wagermanager.getWagerModel(), built.get('duration')]).toEqual([built, 5]);
});

it('offers a group for the game, or a new one whose name means something', async () => {
  await signIn();
  navutils.redirect('#myfavorites/addToGroup/keno');
  await says('KENO GROUP');
  // The pattern covers two things that must be absent: a group that does not go with keno, and the
  // offer of a new group.
  expect(text('#pageContent')).not.toMatch(/My group 1|Add New Group/);

  navutils.redirect('#myfavorites/addToGroup/powerball');
  await says('My group 1');
  expect(text('#pageContent')).not.toContain('KENO GROUP');
  const field = page.getByRole('textbox');
  const submit = page.getByRole('dialog').getByRole('button', { name: common.createNewGroupButton });
  // 'empty' is refused like a name already taken. The other two match existing groups once case
  // and outer blanks are ignored.
  for (const name of ['empty', 'keno group', ' MY GROUP 1 ']) {
    await tap(common.createNewGroupButton);
    // Five characters, two of them blanks, leave the button disabled, whereas 'empty', also five
    // long, can be submitted.
    await field.fill('abc  ');
    await expect.element(submit).toBeDisabled();
    await field.fill(name);
    await submit.click();
    await shows(common.favoriteGroupDuplicateError);
    await tap(common.ok);
  }
});

it('counts what can be played, and lets the rest be deleted', async () => {
  await signIn();
  // Takes lotto off the games on offer through a new object; the favourite saved for it remains
  // but can no longer be played.
  const { lotto, ...others } = gameconfigmanager.configs;
  gameconfigmanager.configs = others;
  navutils.redirect('#myfavorites');
  // The amount leaves out the favourite that cannot be played, though the group still lists it as
  // one game.
  await says('My group 1 $0.00 1 Games');
  expect(text('#pageContent')).toContain('Untitled 1 $22.00 5 Games');

  navutils.redirect('#myfavorites/edit/2');
  await says('loto');
  // Deleting has to work without the game's configuration, and the count falls to 0 only
  // afterwards.
  await tap(common.deletes);
  await shows('LOTO');
  await tap(common.yes);
  await says('Games: 0 Amount: $0.00');
});

it('gives a group another name, if no other has it', async () => {
  await signIn();
  navutils.redirect('#myfavorites/edit/3');
  await says('Amount: $22.00');
  const rename = async (name: string) => {
    await tap(common.editGroupNameLabel);
    await page.getByRole('textbox').fill(name);
    await tap(common.saveChanges);
  };
  // Group 2 is called 'My group 1', so another case and a leading blank do not make this a new
  // name.
  await rename(' my group 1');
  await shows(common.favoriteGroupDuplicateError);
  await tap(common.ok);
  await rename('<b>Six</b>');
  // Compares the text content, so the name has to appear with its angle brackets and must not turn
  // into bold type.
  await vi.waitFor(() => expect(text('#header h1')).toBe('<b>Six</b>'));
});

it('says on the page of a group why it cannot be read', async () => {
  await signIn();
  switches['GET /favorite-wagers'] = true;
  navutils.redirect('#myfavorites/edit/3');
  await says('Error occurred with favorites.');
  // The request works again, and the button alone must bring the group back, without a new route.
  switches['GET /favorite-wagers'] = false;
  await tap('Try again');
  await says('Amount: $22.00');
});

it('names the add-on on the favourite that has it, and refuses who may not use favourites', async () => {
  const game = gameconfigmanager.gameNamed('powerball');
  await signIn();
  await FavoritesManager.showFavoritesGamesPopup(game);
  await shows('Powerball Favorites');
  // The name of the add-on must appear exactly once, on the favourite that has it and not on the
  // others.
  expect(popup()?.textContent?.match(/Power Play/g)).toHaveLength(1);
  // The same call is repeated for another player, who gets the refusal instead of the favourites.
  await session.logout(true);
  await signIn('LightUser');
  await FavoritesManager.showFavoritesGamesPopup(game);
  await shows(common.acl_fav_not_authorized_message);
});
