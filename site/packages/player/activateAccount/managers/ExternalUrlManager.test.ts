/*
 * Feeds whole links to the url manager and checks what comes of them: the request sent, the route
 * in the address bar or the popup asked for. Routes are changed but not run, and popups are
 * recorded but not drawn. A small lotto game registered before each test gives the game and
 * playslip links something to find and rules to be measured against.
 */
import Backbone from 'backbone';
import type { GamePackageConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, vi } from 'vitest';
import { ExternalUrlManager } from './ExternalUrlManager';

const site = 'https://lottery.example';
let popups: PopupRequest[] = [];

beforeEach(() => {
  popups = [];
  // This only records the request. A confirm popup therefore stays unanswered until the test calls
  // its `onAnswer`.
  messagebus.subscribe(EVENTS.OPEN_POPUP, popups, (request) => popups.push(request));
  Backbone.history.start({ silent: true });
  // Redirects still change the hash, but no route handler runs and no page is drawn.
  vi.spyOn(Backbone.history, 'loadUrl').mockReturnValue(true);
  vi.spyOn(gameflowconfigmanager, 'isLoaded').mockResolvedValue();
  vi.spyOn(gameconfigloader, 'loadGameRuleSets').mockResolvedValue(undefined as never);
  // Two different numbers from 1 to 50 and no secondary ones: the refused links further down each
  // depend on these limits.
  gameconfigmanager.registerLocalGameConfig(
    {
      classname: 'lotto',
      apiName: 'loto',
      displayName: 'Lotto',
      basePrice: 200,
      minPrimarySelections: 2,
      maxPrimarySelections: 2,
      primarySelectionsLowNumber: 1,
      primarySelectionsHighNumber: 50,
      maxSecondarySelections: 0,
    } as GamePackageConfig,
    { title: 'Lotto' },
  );
});

it.each([
  [200, 'Success', common.accountActivated],
  [500, 'Error', expect.any(String)],
])('tells the outcome %i of an activation', async (status, header, body) => {
  const { requests } = fakeServer({ 'POST ': { status, body: {} } });
  // The link is cut at `?` and `&`, so the id is `../players` and `a=b` is a piece of its own.
  // Encoded, it becomes `..%2Fplayers`, which stays one path segment and cannot point the request
  // to another address.
  await ExternalUrlManager.activateAccount(`${site}/verifyregisteredemail?lang=en&id=../players?a=b`);
  expect(requests[0]?.url).toMatch(/\/activate-account\/[^/?]+$/);
  expect(requests[0]?.body).toBeFalsy();
  expect(popups).toMatchObject([{ popupClass: 'info', data: { header, body } }]);
});

// Both spellings are decoded to `a/b=` and then encoded once, so neither splits the route nor ends
// up encoded twice.
it.each(['a/b=', 'a%2Fb%3D'])('keeps the id %s of a password link in one part of the route', (id) => {
  ExternalUrlManager.resetPassword(`${site}/resetPassword?id=${id}`);
  expect(location.hash).toBe('#player/resetPassword/newPassword/a%2Fb%3D');
});

// The name is taken from the file name before the extension. `bingo.html` names no registered game
// and `lotto` has no extension, so neither of them changes the route.
it.each([
  ['lotto.html', '#game/lotto/wizard/0'],
  ['bingo.html', ''],
  ['lotto', ''],
])('opens the game of %s', async (page, route) => {
  await ExternalUrlManager.launchGame(`${site}/${page}`);
  expect(location.hash).toBe(route);
  expect(mobileapp.redirectAfterLoad ?? '').toBe(route);
});

it('asks a signed-in player before it opens the registration', async () => {
  signIn();
  const logout = vi.spyOn(session, 'logout').mockResolvedValue();
  // Not awaited here, because the call cannot finish before the question is answered. Until then
  // the route must stay as it is.
  const opened = ExternalUrlManager.openRegistration(`${site}/registration.html?rafToken=ab==`);
  expect(location.hash).toBe('');
  const [question] = popups;
  if (question?.popupClass === 'confirm') question.onAnswer?.(true);
  await opened;
  // Either registration page will do, as the configuration decides between them.
  expect(location.hash).toMatch(/^#player\/(newR|r)egist/);
  expect(logout).toHaveBeenCalledOnce();
  expect(mobileapp.registration.referToken).toBe('ab==');
});

it('shows the playslip for numbers chosen elsewhere', async () => {
  // `12%7C7` is decoded to `12|7` and sorted to 7, 12. The multiplier counts for the exact text
  // `yes` alone, so `Yes` leaves it off.
  await ExternalUrlManager.generateQRCode(`${site}/generateQRCode?gameName=lotto&primaryNumbers=12%7C7&multiplier=Yes`);
  expect(popups).toMatchObject([{ popupClass: 'qCode' }]);
  const wager = wagermanager.getPlayslipWagers()?.[0];
  expect(wager?.get('rows')?.[0]?.primary.map(({ number }) => Number(number))).toEqual([7, 12]);
  expect(wager?.get('multiplier')).toBe(false);
});

// In order: an unknown game, no numbers, too few, one above 50, the same one twice, a broken
// escape, a secondary number the game does not have, and a stake that is no amount.
it.each([
  'gameName=bingo&primaryNumbers=1%7C2',
  'gameName=lotto',
  'gameName=lotto&primaryNumbers=1',
  'gameName=lotto&primaryNumbers=1%7C51',
  'gameName=lotto&primaryNumbers=1%7C1',
  'gameName=lotto&primaryNumbers=1%7C%ZZ',
  'gameName=lotto&primaryNumbers=1%7C2&secondaryNumbers=3',
  'gameName=lotto&primaryNumbers=1%7C2&amountPerPlay=much',
])('refuses the playslip link %s', async (parameters) => {
  await ExternalUrlManager.generateQRCode(`${site}/generateQRCode?${parameters}`);
  expect(popups).toMatchObject([{ popupClass: 'alert', data: { body: common.deeplinkParamsError } }]);
});

it('says so when the rules for a playslip link cannot be read', async () => {
  // A failed load must not blame the link, so the general error is expected here and not the one
  // about parameters.
  vi.mocked(gameconfigloader.loadGameRuleSets).mockRejectedValue(new Error('offline'));
  await ExternalUrlManager.generateQRCode(`${site}/generateQRCode?gameName=lotto&primaryNumbers=1%7C2`);
  expect(popups).toMatchObject([{ popupClass: 'alert', data: { body: common.generalError } }]);
});

it('shows an invitation into a group, also without its draws, and says when there is no such group', async () => {
  const deadlineToJoin = Date.now();
  // The draws fail for the first group, yet its invitation opens with `draws` undefined. Failing
  // to read the group itself, as for the second link, leads to an alert.
  fakeServer({
    'GET /v2/groups/7-1': { body: { id: '7-1', name: 'Sunday six', deadlineToJoin } },
    'GET /v2/groups/8-1': { status: 404, body: {} },
    'GET /draw-games/draws': { status: 500, body: {} },
  });
  await ExternalUrlManager.groupInvitationEvent(`${site}/group-details.html?groupId=7-1&token=a%2Fb`);
  await ExternalUrlManager.groupInvitationEvent(`${site}/group-details.html?groupId=8-1&token=c`);
  expect(popups).toMatchObject([
    { popupClass: 'groupInvitation', createElTemplateParams: { token: 'a/b', draws: undefined } },
    { popupClass: 'alert', data: { body: expect.stringContaining('We cannot get the group details.') } },
  ]);
});
