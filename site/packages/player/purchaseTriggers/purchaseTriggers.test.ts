/*
 * Tests the purchase triggers from the service up to the pages on which players edit them. The
 * first tests read paged replies and amounts directly. Those of the editors start an offline
 * platform, sign a player in, open a page, work its controls as a player would and then read the
 * stored triggers back. Messages to the player are replaced by spies, so the tests wait for those
 * calls to learn that a save has ended. Several tests hold or break a single reply to fix the
 * order in which things happen.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { TriggerModel } from 'site/externalServices/qb/js/models/TriggerModel';
import { TriggersServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/triggers/TriggersServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { JackpotTriggerView } from 'site/game/flows/common/views/JackpotTriggerView';
import { WinAgainView } from 'site/game/flows/common/views/WinAgainView';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { signInAs, startOffline } from 'tests/offline';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';
import { PurchaseTriggersView } from './views/PurchaseTriggersView';

const types = 'WIN_AGAIN_WAGER_TRIGGER';

it('reads the triggers of all pages, or none', async () => {
  // The reply is given through a function, so changing the status of this object further down
  // affects the second read.
  const next = { status: 200, body: { triggers: [{ id: '2' }] } };
  const first = { triggers: [{ id: '1' }], nextPageUrl: 'https://mock/triggers/page2' };
  fakeServer({ 'GET /triggers/page2': () => next, 'GET /triggers': { body: first } });
  const { model } = await TriggersServiceManager.getTriggers({ types });
  expect(model.models.map(({ id }) => id)).toEqual(['1', '2']);
  // When a later page fails, the whole read is rejected; the trigger from the first page is not
  // handed out as if it were the full list.
  next.status = 500;
  await expect(TriggersServiceManager.getTriggers({ types })).rejects.toThrow('We cannot get triggers.');
});

// Definitions count in cents, and the argument true asks for dollars: 500 gives 5. Without a
// definition both are undefined, not zero.
it.each([
  ['prizeAmount >= 500', 500, 5],
  ['jackpot >= 10000000000', 10_000_000_000, 100_000_000],
  [undefined, undefined, undefined],
])('reads the amount of "%s"', (definition, cents, dollars) => {
  const trigger = new TriggerModel({ rule: { definition } });
  expect([trigger.getJackpotFromDefinition(), trigger.getJackpotFromDefinition(true)]).toEqual([cents, dollars]);
});

describe('the editors', () => {
  // Taken before the spy is set, since the replacement calls it; going through the manager there
  // would call the replacement again without end.
  const { getContent } = externalcontentmanager;
  const silenced = (kind: 'showInfo' | 'showError') => vi.spyOn(globalmessagenotifier, kind).mockReturnValue();
  let told: ReturnType<typeof silenced>;
  let failed: ReturnType<typeof silenced>;

  beforeEach(() => {
    ValidatorInit.initialize();
    told = silenced('showInfo');
    failed = silenced('showError');
    // The tests' page stands in a folder.
    vi.spyOn(externalcontentmanager, 'getContent').mockImplementation((source, ...reader) =>
      getContent(`/${(source as { url: string }).url}`, ...reader),
    );
  });

  it('are offered for the games that have one', async () => {
    startOffline();
    startGames();
    await signInAs('Demo');
    const list = new PurchaseTriggersView();
    await list.handlePageChange();
    const offered = () => list.$('[data-qb-selector="setTriggers"]').toArray();
    // The games may be drawn only after the page change has settled, so the test waits for the
    // first button before it compares names.
    await vi.waitFor(() => expect(offered().length).toBeGreaterThan(0));
    expect(offered().map(({ dataset }) => dataset.gameName)).toEqual(['powerball', 'megamillions', 'lotto']);
  });

  // Opens an editor for a signed-in player, with '#back' as the address to return to. Redirects
  // are stubbed, so a finished save does not take the test's page elsewhere.
  const openAs = async (player: string, Page: typeof WinAgainView | typeof JackpotTriggerView, classname: string) => {
    startOffline();
    startGames();
    vi.spyOn(navutils, 'redirect').mockReturnValue();
    await signInAs(player);
    const view = new Page();
    if (view instanceof WinAgainView) {
      await view.handlePageChange(gameconfigmanager.gameNamed(classname), '#back');
    } else {
      // This page takes its game from a property, which has to be set before the page change; the
      // other one gets the game as an argument.
      view.classname = classname;
      await view.handlePageChange('#back');
    }
    return view;
  };
  const turnOn = () => page.getByRole('switch').click();
  const certify = () => page.getByRole('checkbox', { name: 'I certify' }).click();
  const save = () => page.getByRole('button', { name: 'Save' }).click();
  // Asks the service instead of the view, so the checks concern what was stored and not what the
  // page shows.
  const stored = async (type: string) => (await TriggersServiceManager.getTriggers({ types: type })).model.models;

  it('has a chosen wager bought again after a win, with numbers drawn for it', async () => {
    await openAs('Demo', WinAgainView, 'lotto');
    await turnOn();
    const amount = page.getByRole('textbox');
    // 601 lies above the low tier prize, so the save has to end in the message below and nothing
    // may be reported as created.
    await amount.fill('601');
    await page.getByRole('radio').first().click();
    await certify();
    await save();
    await expect
      .element(page.getByText('Amount needs to be equal or lower than Low Tier Prize Value', { exact: true }))
      .toBeVisible();
    expect(told).not.toHaveBeenCalled();

    // Only the amount is corrected; the chosen wager and the certification must have survived the
    // refused save.
    await page.getByRole('button', { name: '$5', exact: true }).click();
    await expect.element(amount).toHaveValue('5');
    await save();
    await vi.waitFor(() =>
      expect(told).toHaveBeenCalledExactlyOnceWith(
        'A new trigger has been created',
        'Win Again Settings',
        '#back',
        undefined,
      ),
    );
    const trigger = (await stored(types)).find((one) => one.get('actions')?.[0]?.wager.gameName === 'loto');
    // The $5 from the button is stored as 500 cents. The rule names the game 'loto', its name at
    // the platform, although the page was opened with 'lotto'.
    expect(trigger?.get('rule')).toEqual({ name: 'loto prizeAmount >= 500', definition: 'prizeAmount >= 500' });
    const wager = trigger?.get('actions')?.[0]?.wager;
    expect([wager?.price, wager?.boards.length, wager?.boards[0]?.quickPickCount]).toEqual([200, 2, 6]);
    // Boards without selections add nothing to the list; what is ruled out is a zero among numbers
    // that are present.
    expect(wager?.boards.flatMap(({ primarySelections = [] }) => primarySelections)).not.toContain(0);
  });

  it('switches a trigger at once, keeps that at the next save, and goes back when the platform refuses', async () => {
    await openAs('Demo', WinAgainView, 'powerball');
    const control = page.getByRole('switch');
    // Makes the request that switches the trigger off fail. The trigger starts out enabled, so
    // after the refusal the switch has to be on again.
    mobileconfig.dynamicMockLoader['DELETE /triggers/'] = true;
    // Runs even when an expectation fails halfway, so the refusal does not carry over into later
    // tests.
    onTestFinished(() => {
      mobileconfig.dynamicMockLoader = {};
    });
    await control.click();
    await vi.waitFor(() => expect(failed).toHaveBeenCalledOnce());
    await expect.element(control).toBeChecked();

    mobileconfig.dynamicMockLoader = {};
    await control.click();
    // Save has not been pressed yet: the switch alone changes what is stored.
    await vi.waitFor(async () => expect((await stored(types))[0]?.isEnabled()).toBe(false));
    await control.click();
    await certify();
    await save();
    await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
    expect((await stored(types))[0]?.isEnabled()).toBe(true);
  });

  /** The operation's next reply waits until the function given is called. */
  const holdNext = (operation: 'getTriggers' | 'enableTrigger') => {
    // The placeholder only satisfies the compiler. A promise runs its executor at once, so the
    // real resolve function is in place before this is returned.
    let letGo: () => void = () => undefined;
    const until = new Promise<void>((resolve) => {
      letGo = resolve;
    });
    // Fetched before the spy replaces it, so the slow version still reaches the real operation.
    const ask = TriggersServiceManager[operation] as (argument: unknown) => Promise<unknown>;
    const askSlowly = async (argument: unknown) => {
      // The request is carried out straight away and only its reply is held back: the platform has
      // already changed while the page still waits.
      const reply = await ask(argument);
      await until;
      return reply;
    };
    // Applies to one call; those after it are answered without delay, which lets a later request
    // overtake the held one.
    vi.spyOn(TriggersServiceManager, operation).mockImplementationOnce(askSlowly as never);
    return letGo;
  };

  const fillIn = async () => {
    await turnOn();
    await page.getByRole('button', { name: '$5', exact: true }).click();
    await page.getByRole('radio').first().click();
    await certify();
  };

  it('cannot be saved as it was while it is being switched', async () => {
    await openAs('Demo', JackpotTriggerView, 'lotto');
    // Set after the page has opened, so that it catches the call made by the switch.
    const letGo = holdNext('enableTrigger');
    await turnOn();
    await expect.element(page.getByRole('button', { name: 'Save' })).toBeDisabled();
    letGo();
    await certify();
    await save();
    await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
    expect((await stored('JACKPOT_WAGER_TRIGGER'))[0]?.isEnabled()).toBe(true);
  });

  it('is there once when the reply to the first try was lost', async () => {
    await openAs('Demo', WinAgainView, 'pick3');
    const before = await stored(types);
    const { createTrigger } = TriggersServiceManager;
    // The trigger is really created before the error is thrown, so the page sees a failure
    // although the platform has done the work.
    vi.spyOn(TriggersServiceManager, 'createTrigger').mockImplementationOnce(async (...order) => {
      await createTrigger(...order);
      throw new Error('The connection broke.');
    });
    await fillIn();
    await save();
    await vi.waitFor(() => expect(failed).toHaveBeenCalledOnce());
    await save();
    await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
    // Two saves may add only one trigger: the second try has to recognise what the first one left
    // behind.
    expect(await stored(types)).toHaveLength(before.length + 1);
  });

  it('is not saved for a player who leaves while its numbers are drawn', async () => {
    const view = await openAs('Demo', WinAgainView, 'pick3');
    const { getQuickPicks } = externalservicemanager;
    // Ends the view's waits at the moment the numbers are asked for, then lets the draw succeed,
    // so the reply arrives for a page already left.
    const drawn = vi.spyOn(externalservicemanager, 'getQuickPicks').mockImplementationOnce((...wanted) => {
      view.endWaits();
      return getQuickPicks(...wanted);
    });
    const created = vi.spyOn(TriggersServiceManager, 'createTrigger');
    await fillIn();
    await save();
    await vi.waitFor(() => expect(drawn).toHaveResolved());
    // One more round trip gives a wrongly continued save time to show itself; checking right after
    // the draw could pass too early.
    await stored(types);
    expect(created).not.toHaveBeenCalled();
  });

  it('leaves the trigger of a game alone whose reply comes after the player has gone to another', async () => {
    const view = (await openAs('Demo', WinAgainView, 'lotto')) as WinAgainView;
    const letGo = holdNext('getTriggers');
    // Not awaited, because its reply is held until letGo is called; awaiting it here would block
    // the test.
    void view.handlePageChange(gameconfigmanager.gameNamed('powerball'), '#back');
    await view.handlePageChange(gameconfigmanager.gameNamed('lotto'), '#back');
    letGo();
    await fillIn();
    await save();
    await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
    const games = (await stored(types)).map((trigger) => trigger.get('actions')?.[0]?.wager.gameName);
    // The late powerball reply must not become the trigger that the lotto page saves: powerball
    // keeps its own and lotto gets a new one.
    expect(games).toEqual(['pwrb', 'loto']);
  });

  it('buys plays from a jackpot on, and says when that is reached already', async () => {
    await openAs('Demo', JackpotTriggerView, 'megamillions');
    await turnOn();
    // Each quick pick adds a play of $2.00. Waiting for the total makes sure that one play has
    // arrived before the next is asked for.
    for (const total of ['$2.00', '$4.00']) {
      await page.getByRole('button', { name: 'Quick Pick' }).click();
      await expect.element(page.getByRole('status')).toHaveTextContent(total);
    }
    await page.getByText('YES', { exact: true }).click();
    // The option adds $1.00 to each of the two plays, which takes $4.00 to $6.00, stored below as
    // a price of 600 cents.
    await expect.element(page.getByRole('status')).toHaveTextContent('$6.00');
    // The field counts millions of dollars: 100 stands for $100,000,000, which the definition
    // holds as 10000000000 cents.
    await page.getByRole('button', { name: '$100M' }).click();
    await expect.element(page.getByLabelText('Amount in millions of dollars')).toHaveValue('100');
    await certify();
    await save();
    await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
    for (const text of ['$100,000,000 or more', 'will be launched on the next matching jackpot']) {
      expect(told.mock.calls[0]?.[0]).toContain(text);
    }
    const trigger = (await stored('JACKPOT_WAGER_TRIGGER')).at(-1);
    expect(trigger?.get('rule')).toEqual({
      name: 'mega Jackpot >= 100 Millions',
      definition: 'jackpot >= 10000000000',
    });
    expect(trigger?.getWagerPrice()).toBe(600);
  });

  it('opens on the plays that are stored', async () => {
    // Nothing is entered here: the three plays, the 10 million and the total of $6.00 must all
    // come from the stored trigger.
    const view = await openAs('Demo', JackpotTriggerView, 'lotto');
    expect(view.$('[data-qb-selector="wager-ticket"]')).toHaveLength(3);
    expect([view.$('[name="minJackpotAmount"]').val(), view.$('[data-qb-selector="total"]').text()]).toEqual([
      '10',
      '$6.00',
    ]);
  });
});
