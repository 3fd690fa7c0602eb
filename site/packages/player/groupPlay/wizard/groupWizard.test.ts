/*
 * Walks through the group wizard in the browser: which addresses are turned away, how a wager is
 * built and given up, and what is dropped from a wager left by another wizard. Each test starts
 * with Demo signed in and a fresh group for Powerball, and follows the route and the words on the
 * page.
 */
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { HeaderView } from 'site/packages/layout/header/views/HeaderView';
import { shows, startSelling } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { initialize } from '../main';
import { GroupPlayUtils } from '../utils/GroupPlayUtils';
// The code of pages and popups is there from the start, so that no test waits for it.
import 'site/game/common/views/LottoBetSlipPopupView';
import './drawBasedGames/views/GroupPlayWizardStepOneView';
import './drawBasedGames/views/GroupPlayWizardStepTwoView';

const settings = '#player/group/create';
/**
 * Runs of white space become one space, so the expected texts do not depend on the templates' line
 * breaks.
 */
const words = () => (document.querySelector('#pageContent')?.textContent ?? '').replace(/\s+/g, ' ');
const says = (text: string) => vi.waitFor(() => expect(words()).toContain(text));
const arrives = (route: string) => vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe(route));
const tap = (name: string) => page.getByRole('button', { name, exact: true }).first().click();

/** A wager of the game, left from another wizard. */
const build = (classname: string, attributes: Partial<WagerModel['attributes']> = {}) => {
  const { apiName } = gameconfigmanager.gameNamed(classname);
  const wager = new WagerModel({ gameName: apiName, rows: [], multiplier: false, ...attributes });
  // One whole play, enough for the wizard to open with a play to edit instead of a new one.
  wager.addRow([1, 2, 3, 4, 5], [6]);
  wagermanager.putWagerModel(wager);
};

beforeEach(async () => {
  startSelling();
  initialize({ panels: [new HeaderView()] });
  await session.login('Demo', 'sunshine');
  GroupPlayUtils.deleteGroupPlayModel();
  // Both name and game are needed, or the dispatcher redirects to the settings. The markup in the
  // name is there to be shown as plain text.
  GroupPlayUtils.getGroupPlayModel().set({ name: 'Sunday <b>six</b>', activity: 'powerball' });
});

// In turn: the second page without any play, a game other than the group's, and a step that does
// not exist.
it.each([
  ['powerball/1', `${settings}/powerball`],
  ['lotto/0', settings],
  ['powerball/5', settings],
])('a link to %s lands on %s', async (address, route) => {
  navutils.redirect(`${settings}/${address}`);
  await arrives(route);
});

it('has nothing to build after a reload', async () => {
  GroupPlayUtils.deleteGroupPlayModel();
  navutils.redirect(`${settings}/powerball/0`);
  await arrives(settings);
});

it('builds the wager of the group, and gives it up only after a question', async () => {
  navutils.redirect(`${settings}/powerball/0`);
  await shows('Play 1');
  // Closes the number picker before the first play is whole. The page stays and asks for a play.
  mobileapp.currentPopup?.dismiss();
  await says(common.selectOneBoardMsg);
  expect(document.querySelector('#header h1')?.textContent).toBe('Sunday <b>six</b>');
  await tap(common.next);
  // Without a play the button does not lead on.
  expect(navutils.getCurrentRoute()).toBe(`${settings}/powerball/0`);

  await tap('Quick Pick');
  await says('Total $2.00');
  await tap(common.next);
  await says('Add Power Play?');
  await page.getByText('YES', { exact: true }).click();
  // One play costs $2.00, and Power Play adds $1.00.
  await says('Total $3.00');
  await tap('Back');
  await says('Manual Pick');
  // Leaving the second page asked nothing, as the plays were kept. Leaving the first would lose
  // them, so a question comes before the settings.
  await tap('Back');
  await shows(common.leaveBoardSelectionWarning);
  await tap(common.ok);
  await arrives(settings);
  // Giving up empties the wager, so the next group does not begin with these plays.
  expect(wagermanager.getWagerModel().get('rows')).toEqual([]);
});

it('plays nothing that the group could not', async () => {
  build('powerball', { doubleplay: true });
  navutils.redirect(`${settings}/powerball/0`);
  // Double Play was set on the wager left behind, yet the total is that of the play alone: the
  // first page switches it off before it is drawn.
  await says('Total $2.00');
  await tap(common.next);
  await says('Add Power Play?');
  expect(words()).not.toContain('Double Play');
});
