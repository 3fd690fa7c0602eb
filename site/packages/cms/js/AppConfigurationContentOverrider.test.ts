/*
 * Checks what content documents may change in the app's texts and in a game's record. The texts
 * come from a copy put in the store, the game's changes from a fake server by way of the message
 * bus.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { afterEach, expect, it, vi } from 'vitest';
import { appconfigurationcontentoverrider } from './AppConfigurationContentOverrider';

/**
 * The group is copied too, because an override writes into it in place and would otherwise change
 * this snapshot as well.
 */
const texts = { ...common, loginProgress: { ...common.loginProgress } };
afterEach(() => Object.assign(common, texts));

const overrideWith = async (content: object) => {
  const { url } = mobileconfig.cms.endPoints.appConfigurationContentI18n;
  // A copy dated now is fresh, so no request is needed.
  store.set(url, { data: [{ active: true, content }], cachedDate: Date.now() });
  await appconfigurationcontentoverrider.overrideAppI18n();
};

it('changes only texts that the bundle has, to texts, which can neither run nor lie over the page', async () => {
  // The first three are texts for texts. After them come a text for a group, a group for a text,
  // and null, a number and a list for texts; all are refused. The last two name nothing that the
  // bundle itself has.
  await overrideWith({
    ok: 'Fine<script>alert(1)</script><b class="popup">!</b>',
    editIcon: '<i class="icon-add"></i>',
    close: 'Close & go',
    ariaLabel: 'no group',
    cancel: { no: 'text' },
    back: null,
    continue: 7,
    yes: ['Yes'],
    loginProgress: { savePlayerData: 'Saving' },
    newText: 'ignored',
    constructor: { prototype: { polluted: true } },
  });
  // A group is merged, so its other texts must survive.
  const loginProgress = { ...texts.loginProgress, savePlayerData: 'Saving' };
  expect(common).toEqual({
    ...texts,
    ok: 'Fine<b>!</b>',
    editIcon: '<i class="icon-add"></i>',
    close: 'Close & go',
    loginProgress,
  });
  // A polluted prototype would show in any new object.
  expect('polluted' in {}).toBe(false);
});

it('overrides a game only where the game allows it', async () => {
  // The null entry is not of the kind of the present tier, so the whole list is refused.
  const content = { displayName: 'New name', prizeTiers: [null], i18n: { title: '<b>New</b>' } };
  const body = [{ active: true, content }];
  fakeServer({ 'GET override/lotto.json': { body } });
  appconfigurationcontentoverrider.register();
  const prizeTiers = [{ name: '5/5' }];
  const game = (allowExternalOverride: boolean) =>
    ({
      classname: 'lotto',
      displayName: 'Lotto',
      prizeTiers,
      i18n: { title: 'Lotto' },
      allowExternalOverride,
    }) as never;
  const [closed, open] = [game(false), game(true)];
  // The closed game goes first, so it had its chance by the time the open one has changed.
  messagebus.publish(EVENTS.APP_CONFIG_OVERRIDE_GAME_CONFIG, closed);
  messagebus.publish(EVENTS.APP_CONFIG_OVERRIDE_GAME_CONFIG, open);
  await vi.waitFor(() =>
    expect(open).toMatchObject({ displayName: 'New name', prizeTiers, i18n: { title: '<b>New</b>' } }),
  );
  expect(closed).toMatchObject({ displayName: 'Lotto' });
});
