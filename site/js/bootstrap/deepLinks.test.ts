/*
 * Sends links through `dispatchExternalUrl` and checks the topic heard, the emptied storage, the
 * log and the popup that has to give way.
 */
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { expect, it, vi } from 'vitest';
import { dispatchExternalUrl } from './deepLinks';

// The order of the rules decides 'einstants?next=keno': 'keno' stands before 'einstants', so it
// counts as a game. 'Powerball.html' matches nothing, as the search is case-sensitive.
it.each([
  ['verifyregisteredemail?id=7', EVENTS.ACTIVATE_ACCOUNT_EVENT],
  ['gift?gift-rejection-code=7', EVENTS.CANCEL_RECEIVED_GIFT_EVENT],
  ['gift?gift-code=7', EVENTS.RECEIVED_GIFT_EVENT],
  ['generateQRCode?gameName=powerball', EVENTS.GENERATE_QRCODE],
  ['einstants?next=keno', EVENTS.LAUNCH_GAME_EVENT],
  ['einstants?id=7', EVENTS.LAUNCH_EINSTANT_EVENT],
  ['Powerball.html', undefined],
])('%s is heard as %s', (path, topic) => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  const heard: unknown[] = [];
  // Listens to all deep link topics, so a second, wrong one would be noticed too.
  for (const event of Object.values(EVENTS).filter((name) => name.startsWith('deeplink:')))
    messagebus.subscribe(event, heard, (url) => heard.push([event, url]));
  const url = `https://lottery.example/${path}`;
  sessionStorage.setItem('externalUrl', url);
  dispatchExternalUrl(url);
  expect(heard).toEqual(topic ? [[topic, url]] : []);
  // A link without a rule is removed as well.
  expect(sessionStorage.getItem('externalUrl')).toBeNull();
  expect(JSON.stringify(log.mock.calls)).not.toContain(path);
});

it('takes the place of the popup that is open', () => {
  popupviewmanager.registerEvents();
  globalmessagenotifier.showAlert('Saved');
  expect(popupviewmanager.isPopupOpen()).toBe(true);
  dispatchExternalUrl('https://lottery.example/lotto.html');
  expect(popupviewmanager.isPopupOpen()).toBe(false);
});
