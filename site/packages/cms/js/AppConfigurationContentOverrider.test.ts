import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { afterEach, expect, it, vi } from 'vitest';
import { appconfigurationcontentoverrider } from './AppConfigurationContentOverrider';

const { ok, close, loginProgress, ariaLabel } = common;
afterEach(() => Object.assign(common, { ok, close, loginProgress, ariaLabel }));

const overrideWith = async (content: object) => {
  const { url } = mobileconfig.cms.endPoints.appConfigurationContentI18n;
  store.set(url, { data: [{ active: true, content }], cachedDate: Date.now() });
  await appconfigurationcontentoverrider.overrideAppI18n();
};

it('changes only texts that the bundle has, and lets no script in', async () => {
  const handlingBefore = loginProgress.handleLogin;
  await overrideWith({
    ok: 'Fine<script>alert(1)</script>',
    close: 'Close & go',
    ariaLabel: 'no group',
    cancel: { no: 'text' },
    loginProgress: { savePlayerData: 'Saving' },
    newText: 'ignored',
    constructor: { prototype: { polluted: true } },
  });
  expect([common.ok, common.close]).toEqual(['Fine', 'Close & go']);
  expect(common.ariaLabel).toBe(ariaLabel);
  expect(common.cancel).toBe('Cancel');
  expect(common.loginProgress.savePlayerData).toBe('Saving');
  expect(common.loginProgress.handleLogin).toBe(handlingBefore);
  expect('newText' in common).toBe(false);
  expect('polluted' in {}).toBe(false);
});

it('overrides a game only where the game allows it', async () => {
  const body = [{ active: true, content: { displayName: 'New name', i18n: { title: '<b>New</b>' } } }];
  fakeServer({ 'GET override/lotto.json': { body } });
  appconfigurationcontentoverrider.register();
  const game = (allowExternalOverride: boolean) =>
    ({ classname: 'lotto', displayName: 'Lotto', i18n: { title: 'Lotto' }, allowExternalOverride }) as never;
  const [closed, open] = [game(false), game(true)];
  messagebus.publish(EVENTS.APP_CONFIG_OVERRIDE_GAME_CONFIG, closed);
  messagebus.publish(EVENTS.APP_CONFIG_OVERRIDE_GAME_CONFIG, open);
  await vi.waitFor(() => expect(open).toMatchObject({ displayName: 'New name', i18n: { title: '<b>New</b>' } }));
  expect(closed).toMatchObject({ displayName: 'Lotto' });
});
