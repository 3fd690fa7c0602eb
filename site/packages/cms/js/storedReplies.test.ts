/*
 * Checks that a reply which cannot be read is not kept in the store, and that a stray null in a
 * list does no harm to the rest. The test runs once for each named reader, which uses one feature
 * and gives something that can be compared. A good read comes first and notes which keys were
 * stored. The same reader then meets unreadable replies, unreadable copies in the store, and the
 * good replies with odd records mixed in. The rounds share the store and one interception, so
 * copies are dropped before new replies are tried.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { readDynamicFlags } from 'site/game/common/utils/dynamicFlags';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameInformation } from 'site/game/common/utils/gameInformation';
import { triggerContent } from 'site/game/flows/common/utils/triggerContent';
import { newGamesAmong } from 'site/game/instantTicket/utils/newGames';
import { readKenoOdds } from 'site/game/keno/utils/readKenoOdds';
import { KenoHowToClaim } from 'site/game/keno/views/KenoHowToClaim';
import { interception } from 'site/js/mock/Interception';
import { stampOf, store } from 'site/js/utils/common/store';
import { DeviceBlackList } from 'site/js/utils/plugins/DeviceBlackList';
import type { BaseView } from 'site/js/views/BaseView';
import { WidgetManager } from 'site/packages/layout/home/utils/WidgetManager';
import { showTerms } from 'site/packages/player/register/js/showTerms';
import { readWelcome } from 'site/packages/player/register/js/WelcomePopupContent';
import { sharingTextsOf } from 'site/packages/player/socialMedia/sharingTextsOf';
import { FaqView } from 'site/packages/player/views/FaqView';
import { GlobalRecentWinnersView } from 'site/packages/player/views/GlobalRecentWinnersView';
import { InformationView } from 'site/packages/player/views/InformationView';
import { MobTermsAndConditionsView } from 'site/packages/player/views/MobTermsAndConditionsView';
import { OfficialRulesView } from 'site/packages/player/views/OfficialRulesView';
import { ticketNumberTip } from 'site/packages/secondChance/utils/ticketNumberTip';
import { SecondChanceDocumentView } from 'site/packages/secondChance/views/SecondChanceDocumentView';
import { SecondChanceLandingView } from 'site/packages/secondChance/views/SecondChanceLandingView';
import { VoiceCommandsManagerView } from 'site/packages/voiceCommandsManager/views/VoiceCommandsManagerView';
import { startGames } from 'tests/games';
import { startOffline } from 'tests/offline';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';

const { endPoints } = mobileconfig.cms;
/**
 * A function and not a constant, since the games are started before each test, after this module
 * has been evaluated.
 */
const keno = () => gameconfigmanager.gameNamed('keno');

/** What the player reads on the page. */
const page = async <A extends unknown[]>(view: BaseView & { handlePageChange(...args: A): unknown }, ...args: A) => {
  // The text is read only after the page change has ended, so it includes what the view filled in
  // from its replies.
  await view.handlePageChange(...args);
  return view.$el.text();
};

/**
 * Takes the list of popups before opening one, and copies it once opening has ended, so that the
 * result is a fixed array to compare.
 */
const popupOf = async (open: () => Promise<unknown>) => {
  const popups = askedPopups();
  await open();
  return [...popups];
};

/**
 * The keys become the titles of the tests. The test also compares with 'the promotions' by name,
 * so renaming that key changes which bad replies are tried.
 */
const readers: Record<string, () => Promise<unknown>> = {
  'the draws': async () => (await externalservicemanager.getDrawInfo()).model.toJSON(),
  'the rules': async () => (await externalservicemanager.getExtendedPlayConfigurations()).model.toJSON(),
  'the scratchers': async () => (await externalservicemanager.getInstantTicket()).model.toJSON(),
  'the scratchers taken back': async () =>
    (await (await externalservicemanager.getInstantTicket()).model.getFilteredCollection()).length,
  'the new scratchers': async () =>
    (await newGamesAmong((await externalservicemanager.getInstantTicket()).model.models)).length,
  'the promotions': async () => (await externalservicemanager.getPromotions()).model.toJSON(),
  'how a game is subscribed to': async () =>
    (await externalservicemanager.getSubscriptionParameters('pwrb')).model.toJSON(),
  'the order of home': WidgetManager.getWidgets,
  'the notices on games': readDynamicFlags,
  'the list of devices': () => DeviceBlackList.isFeatureAvailableForDevice('barcodescanner'),
  'a welcome': () => readWelcome(endPoints.fullRegistrationWelcomePopup),
  'texts to share': () => sharingTextsOf('HowToPlayPage'),
  'a tip': () => ticketNumberTip(endPoints.secondChanceTooltip),
  'the pay tables of keno': readKenoOdds,
  'jackpot levels': () => triggerContent('triggerJackpotLevels', gameconfigmanager.gameNamed('pwrb'), 'jackpots'),
  'how to play, in a popup': () => popupOf(() => gameInformation.showHowToPlay(keno())),
  'the odds': () => popupOf(() => gameInformation.showOddsAndPrizes(keno())),
  'winners of a game': () => popupOf(() => gameInformation.showRecentWinners(gameconfigmanager.gameNamed('pwrb'))),
  'the terms, in a popup': () => popupOf(showTerms),
  'the terms': () => page(new MobTermsAndConditionsView()),
  'questions and answers': () => page(new FaqView()),
  'the official rules': () => page(new OfficialRulesView()),
  'the privacy policy': () => page(new InformationView(), 'privacy'),
  'the latest winners': () => page(new GlobalRecentWinnersView()),
  'how to claim a prize of keno': () => page(new KenoHowToClaim()),
  'questions on second chance': () => page(new SecondChanceDocumentView(), 'secondChance/faq'),
  'promotions of second chance': () => page(new SecondChanceLandingView()),
  'voice commands': () => page(new VoiceCommandsManagerView()),
};

/**
 * A key counts as a copy if the store lists it among its documents or holds a stamp for it. Other
 * entries of the store are left out.
 */
const copies = () => store.keys().filter((key) => store.documents().includes(key) || store.has(stampOf(key)));

/** Every list of the reply with a record that is none. */
const withOddRecords = (value: unknown): unknown => {
  // Works at any depth: { a: [{ b: [] }] } becomes { a: [null, { b: [null] }] }.
  if (Array.isArray(value)) return [null, ...value.map(withOddRecords)];
  // The test for null is needed because typeof null is 'object', and Object.entries would throw on
  // it.
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, withOddRecords(member)]));
};

/**
 * Without host and query, a relative and a full address of the same reply meet under one key.
 * Requests that differ only in their query share it too.
 */
const pathOf = (url: string) => new URL(url, document.baseURI).pathname;

beforeEach(() => {
  // Holds the clock at the present moment, so a copy cannot grow old between two reads of a test.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now());
  startOffline();
  startGames();
  // The tests' page stands in a folder.
  const base = document.head.appendChild(Object.assign(document.createElement('base'), { href: '/' }));
  onTestFinished(() => base.remove());
});

it.each(Object.entries(readers))(
  '%s: what cannot be read is not kept, an odd record costs itself only',
  async (name, read) => {
    // Bodies of replies by path; the last round builds its odd replies from them.
    const sent = new Map<string, unknown>();
    const listen = (_event: unknown, { responseText }: JQuery.jqXHR, { url = '' }: { url?: string }) =>
      void sent.set(pathOf(url), JSON.parse(responseText || 'null'));
    // jQuery reports successful requests on the document, so one listener sees them whichever
    // feature sent them. It is taken off after the test, or it would go on recording in the next
    // ones.
    $(document).on('ajaxSuccess', listen as never);
    onTestFinished(() => void $(document).off('ajaxSuccess', listen as never));
    // While this is undefined the interception is off and requests get their usual replies.
    let answer: ((path: string) => unknown) | undefined;
    interception.register({
      verb: 'GET',
      path: '',
      isOn: () => answer !== undefined,
      reply: ({ url }) => ({ body: JSON.stringify(answer?.(pathOf(url))) }),
    });

    const good = await read();
    const keys = copies();
    // Without a stored copy the checks below would pass for a reader that stores nothing.
    expect(keys).not.toEqual([]);
    // No promotions are none, and no fault.
    for (const bad of name === 'the promotions' ? [{}, null, 'text'] : [{}, [], null, 'text']) {
      // With a copy in place the reader might not ask for the reply at all.
      store.dropCopies();
      answer = () => bad;
      // The reader may fail or fall back to something else; only what is left in the store counts
      // here.
      await Promise.resolve(read()).catch(() => undefined);
      expect(copies(), JSON.stringify(bad)).toEqual([]);

      // One that an older app has kept gives way within the call.
      answer = undefined;
      for (const key of keys) {
        // Documents are kept as a list with a date, other copies as the bare reply. By flat(),
        // null becomes [null] and 'text' becomes ['text'], while [] stays an empty list.
        store.set(key, store.documents().includes(key) ? { data: [bad].flat(), cachedDate: Date.now() } : bad);
        // The fresh stamp rules out age as the reason for giving up the copy, which leaves its
        // content.
        store.set(stampOf(key), Date.now());
      }
      expect(await read(), JSON.stringify(bad)).toEqual(good);
    }
    store.dropCopies();
    // Each path gets the body last recorded for it, with a null at the head of its lists. The
    // result must still equal the good one.
    answer = (path) => withOddRecords(sent.get(path));
    expect(await read()).toEqual(good);
  },
);
