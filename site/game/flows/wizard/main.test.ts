/*
 * Follows links into the wizard from the address to the page that finally shows. The real router
 * and views run, and just the server is faked. A link may be kept, sent to an earlier step or
 * dropped, depending on the game, its rules and the wager being built, so the tests compare
 * location.hash once it has settled.
 */
import Backbone from 'backbone';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GamePackageConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { config as keno } from 'site/game/keno/config';
import { i18n as kenoTexts } from 'site/game/keno/nls/i18n';
import { config as pick3 } from 'site/game/pck3/config';
import { i18n as pick3Texts } from 'site/game/pck3/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { beforeEach, expect, it, vi } from 'vitest';
// The pages' code is there from the start, so that no test waits for it.
import './drawBasedGames/views/WagerWizardStepZeroView';
import './drawBasedGames/views/WagerWizardStepOneView';
import './drawBasedGames/views/WagerWizardStepTwoView';
import './kenoGames/views/WagerWizardStepOneView';
import './kenoGames/views/WagerWizardStepTwoView';
import './pickGames/views/WagerWizardStepTwoView';
import { initialize } from './main';

/**
 * What the platform says of the game. The local configuration lacks these values.
 */
const rules = {
  gameId: 'pwrb',
  basePrice: 200,
  minPrimarySelections: 5,
  minSecondarySelections: 1,
  primarySelectionsLowNumber: 1,
  primarySelectionsHighNumber: 69,
  durations: [1, 2],
};

beforeEach(() => {
  // Registered without a basePrice, so the 200 expected later can come from the server's reply
  // alone.
  gameconfigmanager.registerLocalGameConfig(
    {
      classname: 'powerball',
      apiName: 'pwrb',
      displayName: 'Powerball',
      wizardType: 'drawBasedGames',
    } as GamePackageConfig,
    { title: 'Powerball' },
  );
  // A wager left by an earlier test would let a link to a later step through.
  wagermanager.clear();
  initialize({ panels: [] });
  // Silent, so that no route runs until a test opens one.
  Backbone.history.start({ silent: true });
});

const open = (route: string) => Backbone.history.navigate(route, { trigger: true });
/**
 * Views arrive asynchronously; the word "play" in the page's text is the sign that one has been
 * drawn.
 */
const pageShown = () => vi.waitFor(() => expect(document.querySelector('#pageContent')?.textContent).toMatch(/play/i));
const draws = { draws: [{ gameName: 'pwrb', status: 'OPEN', wagerAvailable: true, closeTime: Date.now() + 60_000 }] };

// An unknown game and an unknown step both lead to the empty address. Step 3 needs a wager that is
// not there and falls back to step 1, while step 2 and the summary can be opened directly.
it.each([
  ['game/plinzo/wizard/1', ''],
  ['game/powerball/wizard/7', ''],
  ['game/powerball/wizard/3', '#game/powerball/wizard/1'],
  ['game/powerball/wizard/2', '#game/powerball/wizard/2'],
  ['game/powerball/summary/edit', '#game/powerball/summary/edit'],
])('a link to %s lands on a page that works, with the rules of the game', async (route, page) => {
  fakeServer({
    'GET /draw-games/draws': { body: draws },
    'GET /draw-games/rules': { body: { gameRuleSets: [rules] } },
  });
  open(route);
  await vi.waitFor(() => expect(location.hash).toBe(page));
  // The empty address has no page of the wizard to wait for.
  if (!page) return;
  await pageShown();
  expect(gameconfigmanager.getGameConfiguration('powerball')?.basePrice).toBe(200);
});

// Steps 3 and 4 find no wager and go back to step 1. Step 2 stays if the rules bring the play type
// Str; with nothing but Exotic the link ends at step 0, as it does when the rules cannot be had.
it.each([
  ['3/handpicked/create', 'Str', '#game/pick3/wizard/1'],
  ['4/quickpick/edit', 'Str', '#game/pick3/wizard/1'],
  ['2/quickpick', 'Str', '#game/pick3/wizard/2/quickpick'],
  ['2/quickpick', 'Exotic', '#game/pick3/wizard/0'],
])('a link to step %s of a pick game with the play type %s lands on %s', async (step, id, page) => {
  // Marked as not loaded, so that the rules are fetched. The spread leaves the shared
  // configuration as it is.
  gameconfigmanager.registerLocalGameConfig({ ...pick3, isGameMatrixLoaded: false }, pick3Texts);
  const betTypes = [{ id, primarySelectionsRules: { numberOfSelections: 3 } }];
  fakeServer({
    'GET /draw-games/draws': { body: { draws: [{ ...draws.draws[0], gameName: 'pck3' }] } },
    'GET /draw-games/rules': { body: { gameRuleSets: [{ ...rules, gameId: 'pck3', betTypes }] } },
  });
  open(`game/pick3/wizard/${step}`);
  await vi.waitFor(() => expect(location.hash).toBe(page));
  await pageShown();
});

// The wager has no rows in either case. The number of spots decides whether the draw options may
// open.
it.each([
  [undefined, '#game/keno/wizard/1'],
  [3, '#game/keno/wizard/2/handpicked'],
])('a link to the draw options of a keno wager for %s numbers lands on %s', async (spot, page) => {
  // Counted as loaded, so the fake server needs no replies.
  gameconfigmanager.registerLocalGameConfig({ ...keno, isGameMatrixLoaded: true }, kenoTexts);
  fakeServer();
  wagermanager.putWagerModel(new WagerModel({ gameName: 'keno', rows: [], spot }));
  open('game/keno/wizard/2/handpicked');
  await pageShown();
  expect(location.hash).toBe(page);
});

it('continues no wager of another game', async () => {
  fakeServer({
    'GET /draw-games/draws': { body: draws },
    'GET /draw-games/rules': { body: { gameRuleSets: [rules] } },
  });
  // Has a row, but for another game, so it must not open step 3 of this one.
  wagermanager.putWagerModel(new WagerModel({ gameName: 'loto', rows: [{ primary: [], secondary: [] }] }));
  open('game/powerball/wizard/3');
  await vi.waitFor(() => expect(location.hash).toBe('#game/powerball/wizard/1'));
  await pageShown();
  // A new wager under the game's apiName has taken the place of the old one.
  expect(wagermanager.getWagerModel().attributes).toMatchObject({ gameName: 'pwrb', rows: [] });
});

// The redirect has to replace the entry for step 3 in the browser's history. If it added one,
// going back would reach step 3 again and be sent forward once more.
it('lets the browser go back over a link that leads elsewhere', async () => {
  fakeServer({
    'GET /draw-games/draws': { body: draws },
    'GET /draw-games/rules': { body: { gameRuleSets: [rules] } },
  });
  open('game/powerball/wizard/0');
  open('game/powerball/wizard/3');
  await vi.waitFor(() => expect(location.hash).toBe('#game/powerball/wizard/1'));
  history.back();
  await vi.waitFor(() => expect(location.hash).toBe('#game/powerball/wizard/0'));
});

// The pick method in the link is dropped, and the page still has to appear without rules.
it('leads to the page of the game while its rules cannot be had', async () => {
  fakeServer({ 'GET /draw-games/draws': { status: 500 } });
  open('game/powerball/wizard/2/quickpick');
  await vi.waitFor(() => expect(location.hash).toBe('#game/powerball/wizard/0'));
  await pageShown();
});
