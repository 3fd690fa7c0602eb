/*
 * Drives the favourites wizard through its routes and buttons in a browser, and checks the text
 * and the route that follow. Each test starts with selling set up anew, the package initialized
 * and a player logged in. Most steps wait for their result, because views and favourites arrive
 * asynchronously. The tests share the wager being built through module state, so the order of
 * steps within a test matters.
 */
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { HeaderView } from 'site/packages/layout/header/views/HeaderView';
import { popup, shows, startSelling } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { initialize } from '../main';
import { FavoritesManager } from '../utils/FavoritesManager';
// The code of pages and popups is there from the start, so that no test waits for it.
import 'site/game/common/views/LottoBetSlipPopupView';
import './drawBasedGames/views/FavoriteWizardStepOneView';
import './drawBasedGames/views/FavoriteWizardStepTwoView';
import './kenoGames/views/FavoritesWizardStepOneView';
import './kenoGames/views/FavoritesWizardStepTwoView';
import './pickGames/views/FavoriteWizardStepOneView';
import './pickGames/views/FavoriteWizardStepTwoView';

/**
 * Turning an entry on makes the request of that name fail, as the last test does with the reading
 * of favourites.
 */
let switches: ReturnType<typeof startSelling>;

beforeEach(async () => {
  switches = startSelling();
  initialize({ panels: [new HeaderView()] });
  // This static field outlives a test, and the first pick step chooses its way back by it.
  FavoritesManager.adding = undefined;
  await session.login('Demo', 'sunshine');
});

const wizard = '#myfavorites/editwizard';
/**
 * Runs of whitespace become one space, so a phrase that spans several elements, such as "Plays: 2
 * Draws: 1 Amount: $6.00", can be matched in one piece.
 */
const words = () => (document.querySelector('#pageContent')?.textContent ?? '').replace(/\s+/g, ' ');
const says = (text: string) => vi.waitFor(() => expect(words()).toContain(text));
const arrives = (route: string) => vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe(route));
/**
 * The name must match in full; where several buttons share it, the first in the document is taken.
 */
const tap = (name: string) => page.getByRole('button', { name, exact: true }).first().click();
/** As the phone's back button does. */
const dismiss = () => mobileapp.currentPopup?.dismiss();

/** Saves a favourite as another phone of the player would, and gives its id. */
const save = async (groupId: string, attributes: Partial<WagerModel['attributes']>, numbers: number[]) => {
  const { model: groups } = await externalservicemanager.getFavoriteWagerGroups();
  const group = groups.get(groupId);
  if (!group) throw new Error('There is no such group.');
  // The given attributes come last, so they can replace the two defaults.
  const wager = new WagerModel({ rows: [], multiplier: false, ...attributes });
  wager.addRow(numbers);
  await externalservicemanager.createFavoriteWager(group, wager, groups);
  // The id is found by reading the group again and taking its last wager, so this relies on new
  // favourites being added at the end.
  const { model } = await externalservicemanager.getFavoriteWagers(groupId);
  return String(model.models.at(-1)?.id);
};

// The first, second and last addresses are settled by the dispatcher's check of the step: not open
// yet, beyond the two steps, not open yet. Wager 999 is not in group 3, and wager 2 there is of
// powerball, not of megamillions, so openFavorite turns both away.
it.each([
  ['3/2/powerball/1', `${wizard}/3/2/powerball/0`],
  ['3/2/powerball/7', '#myfavorites'],
  ['3/999/powerball', '#myfavorites'],
  ['3/2/megamillions', '#myfavorites'],
  ['77/null/powerball', '#myfavorites'],
  ['4/null/powerball', '#myfavorites/addToGroup/powerball'],
  ['3/null/pick3/2', `${wizard}/3/null/pick3/0`],
])('a link to %s lands on %s', async (address, route) => {
  navutils.redirect(`${wizard}/${address}`);
  await arrives(route);
});

it('keeps what was changed from step to step, and asks before it is lost', async () => {
  navutils.redirect(`${wizard}/3/2/powerball`);
  await says('Amount: $6.00');
  // Nothing was changed, so this Back leads to the group without a question.
  await tap('Back');
  await arrives('#myfavorites/edit/3');

  navutils.redirect(`${wizard}/3/2/powerball`);
  await says('Amount: $6.00');
  // With the multiplier a play costs $3.00, so a third play turns $6.00 into $9.00. Without it the
  // three plays cost $2.00 each, which is $6.00 again.
  await tap('Quick Pick');
  await says('Amount: $9.00');
  await tap(common.drawOptions);
  await says(common.drawsToPlay);
  await page.getByText('NO', { exact: true }).click();
  await says('Amount: $6.00');
  // Back within the wizard keeps the wager, hence three plays; the next Back leaves the wizard and
  // has to ask.
  await tap('Back');
  await says('Plays: 3');
  await tap('Back');
  await shows(common.cancelWizardConfirmMessage);
  await tap(common.ok);
  await arrives('#myfavorites/edit/3');

  // Coming from outside reads the saved favourite anew, so the third play is gone and the
  // multiplier is back.
  navutils.redirect(`${wizard}/3/2/powerball`);
  await says('Plays: 2 Draws: 1 Amount: $6.00');
});

it('picks the first play of a new favourite at once, and goes on with a play only', async () => {
  navutils.redirect(`${wizard}/3/null/lotto/0`);
  await vi.waitFor(() => expect(popup()?.textContent).toContain('1 & 2'));
  // Closing the picker before the first play is whole leaves the favourite with no plays, which
  // the page then says.
  dismiss();
  await says(common.emptyFavPlays);
  await tap(common.drawOptions);
  // Checked without waiting: with no play the button must leave the route as it is.
  expect(navutils.getCurrentRoute()).toBe(`${wizard}/3/null/lotto/0`);
  await tap('Quick Pick');
  await says('Amount: $2.00');
  await tap(common.drawOptions);
  await says(common.drawsToPlay);
  expect(words()).not.toContain('Vexa Match');
});

it('leads from the plays of a saved pick favourite to its group, and from those of a new one to its play type', async () => {
  // A saved wager bears the game's apiName, pck3, while the route bears pick3. Its stake of 50
  // cents counts for both draw times, which makes $1.00.
  const id = await save('3', { gameName: 'pck3', betType: 'Front Pair', drawNames: ['BOTH'], stake: 50 }, [1, 2]);
  navutils.redirect(`${wizard}/3/${id}/pick3/1`);
  await says('Amount: $1.00');
  await tap('Quick Pick');
  await says('Plays: 2');
  // A front pair has two numbers, so the quick pick must give two as well, not three.
  expect(
    wagermanager
      .getWagerModel()
      .get('rows')
      ?.map(({ primary }) => primary.length),
  ).toEqual([2, 2]);
  await tap('Back');
  await shows(common.cancelWizardConfirmMessage);
  await tap(common.ok);
  await arrives('#myfavorites/edit/3');

  // A new favourite goes on from the wager that is there, so build is called without one first,
  // lest the front pair carry over.
  FavoritesManager.build();
  navutils.redirect(`${wizard}/3/null/pick3/0`);
  await says(common.pleaseSelectBetTime);
  await tap(common.continue);
  await shows('Play 1');
  dismiss();
  await tap('Quick Pick');
  await says('Plays: 1');
  // The plays of a new favourite lead back to index 0, where a saved one leaves the wizard.
  await tap('Back');
  await arrives(`${wizard}/3/null/pick3/0`);
  await says(common.pleaseSelectBetTime);
  await tap('Back');
  await shows(common.cancelWizardConfirmMessage);
});

it('plays a keno favourite for the amount that it was saved with', async () => {
  // The price of 400 is the stake of 200 plus 200 for the multiplier. A stake taken from the price
  // would count the multiplier twice, so the amount must stay $4.00 and the chosen stake 200.
  const id = await save('1', { gameName: 'keno', stake: 200, multiplier: true, duration: 1, price: 400 }, [7, 33, 80]);
  navutils.redirect(`${wizard}/1/${id}/keno`);
  await says('Amount: $4.00');
  await tap(common.continue);
  await says(`${common.keno.doYouWantMultipiler} (Extra $2.00 per Play)`);
  expect(document.querySelector<HTMLInputElement>('[name="amount"]:checked')?.value).toBe('200');
  await tap('Apply Changes');
  await arrives('#myfavorites/edit/1');
  // Read from the service again, to see what was stored and not what the page still holds.
  const { model } = await externalservicemanager.getFavoriteWagers('1');
  const { stake, price } = model.get(id)?.get('wager').attributes ?? {};
  expect([stake, price]).toEqual([200, 400]);
});

it('picks the numbers of a keno favourite anew for another count', async () => {
  const id = await save('1', { gameName: 'keno', stake: 100 }, [7, 33, 80]);
  navutils.redirect(`${wizard}/1/${id}/keno`);
  await says('Plays: 1');
  // The saved play has three numbers; choosing five empties it and opens the picker with none
  // selected.
  await page.getByText('5', { exact: true }).click();
  await shows('SELECTED: 0');
  dismiss();
  await says('Plays: 0 Draws: 1 Amount: $0.00');
  // With no play left, the way on gives the message instead of the next step.
  await tap(common.continue);
  await shows(common.selectOneSpotMsg);
});

it('says on the page why a favourite cannot be read, and tries again', async () => {
  switches['GET /favorite-wagers'] = true;
  navutils.redirect(`${wizard}/3/2/powerball`);
  await says('Error occurred with favorites.');
  // The request works again before the retry, so the same page must recover without a new
  // redirect.
  switches['GET /favorite-wagers'] = false;
  await tap('Try again');
  await says('Amount: $6.00');
});
