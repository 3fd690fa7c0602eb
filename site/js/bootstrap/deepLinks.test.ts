import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { expect, it, vi } from 'vitest';
import { dispatchExternalUrl } from './deepLinks';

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
  for (const event of Object.values(EVENTS).filter((name) => name.startsWith('deeplink:')))
    messagebus.subscribe(event, heard, (url) => heard.push([event, url]));
  const url = `https://lottery.example/${path}`;
  sessionStorage.setItem('externalUrl', url);
  dispatchExternalUrl(url);
  expect(heard).toEqual(topic ? [[topic, url]] : []);
  expect(sessionStorage.getItem('externalUrl')).toBeNull();
  expect(JSON.stringify(log.mock.calls)).not.toContain(path);
});
