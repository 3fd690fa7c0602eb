/*
 * Checks which files and parameters a launch gets for each kind of game, server and player. The
 * cases go through the factory, so its choice of provider is tested together with what that
 * provider builds. Settings are written into the shared `mobileconfig`, which the providers read
 * at the moment of the launch.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { signIn } from 'tests/player';
import { expect, it } from 'vitest';
import { einstantsconfigprovider } from './EinstantConfigProviderFactory';
import type { KitTicket } from './EinstantConfigProviderUtils';

/**
 * The price is in cents, 150 being shown as $1.50 below, and the name carries markup so that its
 * escaping can be seen.
 */
const game = { id: 480, versionId: 7, externalId: 'x7', lotteryGridNumber: 3, name: '<b>One</b>', price: 150 };
const launch = (changes: Partial<EinstantGame> = {}, ticket: KitTicket = {}, isSuspended = false) =>
  einstantsconfigprovider.getInitializationConfiguration({ ...game, ...changes } as EinstantGame, ticket, isSuspended);

const files = (settings: Partial<typeof mobileconfig>, changes?: Partial<EinstantGame>) => {
  // Must happen before `launch`, which reads the hosts when called. `settings` is spread last, so
  // a case may replace the hosts too.
  Object.assign(mobileconfig, {
    revealHostExact: 'https://games',
    rgsEinstanceHostExact: 'https://maker',
    ...settings,
  });
  return launch(changes).assetsToEmbed;
};
const reveals = 'https://games/content/dam/einstants/reveals';
const own = [`${reveals}/pindle/Pindle.js`, `${reveals}/480-7/game.js`];
/**
 * The maker's folder goes by `externalId`, here x7, where the platform's goes by id and version,
 * here 480-7.
 */
const makers = ['newPindle/Pindle.js', 'x7/game.js', 'Wembric/WembricRGS.js', 'Wembric/customjs/portal/custom.js'].map(
  (file) => `https://maker/eInstant/${file}`,
);
/**
 * The folder `pindle2` is not set in this test; it comes from `mobileconfig.pindleFolder`.
 */
const venues = ['pindle2/Pindle2.js', 'pindle2/wembricRIOnPremise.js', '480-7/game.js'].map(
  (file) => `${reveals}/${file}`,
);

// Two rows pin the precedence: `rgsMode` wins over `venuo`, and `appMode` wins over a game marked
// RGS. The lower-case "rgs" shows that case does not matter.
it.each([
  ['the platform runs', {}, { gameSystem: 'DRN' }, own],
  ['nobody in particular runs', {}, { gameSystem: null }, own],
  ['its maker runs', {}, { gameSystem: 'rgs' }, makers],
  ['its maker runs, by number', {}, { gameSystem: '2' }, makers],
  ['is played in a venue', { venuo: true }, {}, venues],
  ['stands on a server of makers', { rgsMode: true, venuo: true }, {}, makers],
  ['is tried out', { appMode: 'einstants' as const }, { gameSystem: 'RGS' }, own],
])('a game that %s loads its own files', (_name, settings, changes, expected) => {
  expect(files(settings, changes)).toEqual(expected);
});

it('the phase follows the game; a visitor is not led on to money, a player after one is', () => {
  const started = (...values: Parameters<typeof launch>) => {
    const { pindlePhase, demosB4Move2MoneyButton } = launch(...values).configObject;
    return [pindlePhase, demosB4Move2MoneyButton];
  };
  // A visitor in phase 2 gets -1; once signed in, the configured 0 applies.
  expect(started()).toEqual([2, -1]);
  signIn();
  expect(started()).toEqual([2, 0]);
  expect(started({}, {}, true)).toEqual([1, 0]);
  // The provider for makers is not told of the suspension, so the phase stays 2 where the
  // platform's own game above drops to 1.
  expect(started({ gameSystem: 'RGS' }, {}, true)).toEqual([2, 0]);
});

it('a ticket that was bought is played at once, and the question before a purchase shows names as text', () => {
  const fresh = launch();
  expect(fresh.configObject).toMatchObject({ gameType: 'normal', revealVersionId: '7/3' });
  expect(fresh.confirmationPopup?.content).toContain('&lt;b&gt;One&lt;/b&gt;');
  expect(fresh.confirmationPopup?.content).toContain('<b id="price">$1.50</b>');
  const { configObject } = launch({}, { externalTransactionId: 'I6-1' });
  expect(configObject).toMatchObject({ gameType: 'ticketReady', gameTypeInfo: { ticketId: 'I6-1' } });
});

// `structuredClone` throws on functions, and posting a message to another window copies data by
// the same rules. A callback put into any launch object would fail here.
it('can be posted to the page of the game, whichever provider made it', () => {
  for (const gameSystem of ['DRN', 'RGS']) {
    for (const venuo of [false, true]) {
      mobileconfig.venuo = venuo;
      expect(() => structuredClone(launch({ gameSystem }))).not.toThrow();
    }
  }
});
