/*
 * Checks the addresses of club pages by decrypting what they carry, and then which messages the
 * view obeys. The second part sends made-up message events to the window and reads the location's
 * hash to see whether the app has moved. It starts each time at "#club", so an unchanged hash
 * means that a message was ignored.
 */
import Backbone from 'backbone';
import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { clubAddress, VOVExternalContentIframeView } from './VOVExternalContentIframeView';

/** As the club's site reads it. */
const decrypted = async (text: string) => {
  // Splits at the first colon only: "a:b:c" would give "a" and "b:c".
  const [vector = '', data = ''] = text.split(/:(.*)/s);
  const bytes = (value: string) => new TextEncoder().encode(value);
  const key = await crypto.subtle.importKey('raw', bytes(deployment.clubToken.key), 'AES-CBC', false, ['decrypt']);
  const plain = await crypto.subtle.decrypt(
    { name: 'AES-CBC', iv: bytes(vector) },
    key,
    Uint8Array.from(atob(data), (character) => character.charCodeAt(0)),
  );
  return new TextDecoder().decode(plain);
};

it('gives the token to the club only, or nobody', async () => {
  const url = 'https://club.example/page?FromInit=app';
  // The address has a query already, so the token is joined with "&". The "ö" takes two bytes in
  // UTF-8 and shows that the text survives the way there and back.
  const [, token = ''] = clubAddress(url, 'töken', true).split(`${url}&token=`);
  expect(await decrypted(token)).toBe('töken');
  const [, redirect = ''] = clubAddress(url, 'töken', false).split(`${mobileconfig.vovUrlRedirect}?redirect=`);
  // Here the token and the page's address are encrypted together, with "~" between them.
  expect(await decrypted(redirect)).toBe(`töken~${url}`);
  expect(clubAddress(url, undefined, false)).toMatch(/\?FromInit=app&login=false&date=\d+$/);
  expect(clubAddress('https://club.example/page', undefined, false)).toMatch(/page\?login=false&date=\d+$/);
});

beforeEach(() => {
  // A silent start runs no route, and with `loadUrl` replaced later navigation changes the hash
  // without opening pages.
  Backbone.history.start({ silent: true });
  vi.spyOn(Backbone.history, 'loadUrl').mockReturnValue(true);
  Backbone.history.navigate('club');
});

it('obeys the page in its frame and nobody else', async () => {
  signIn({ oAuthToken: 'token' });
  const view = new VOVExternalContentIframeView();
  await view.handleChangePage({ url: mobileconfig.vovUrlTicketHistory, title: 'Tickets', backUrl: '#menu' });
  const frame = view.el.querySelector('iframe')?.contentWindow ?? null;
  // Listeners run before `dispatchEvent` returns, so the hash can be read at once.
  const tell = (source: Window | null, origin: string, method = 'redirectToScanner') => {
    window.dispatchEvent(new MessageEvent('message', { data: { method }, origin, source }));
    return location.hash;
  };
  // Each of these three messages breaks one condition: the sender's window, its origin, then the
  // method.
  expect(tell(window, location.origin)).toBe('#club');
  expect(tell(frame, 'https://stranger.example')).toBe('#club');
  expect(tell(frame, location.origin, 'somethingElse')).toBe('#club');
  // Watched from here on, so that the one accepted message is seen to navigate once.
  const opened = vi.spyOn(Backbone.history, 'navigate');
  const popups = askedPopups();
  expect(tell(frame, location.origin)).toBe('');
  expect(opened).toHaveBeenCalledOnce();
  tell(frame, location.origin, 'redirectToManualEntry');
  expect(popups).toEqual([{ popupClass: 'ticketScanner' }, { popupClass: 'manualTicketEntry' }]);

  // The move home changed the hash, so it is set again before checking that the view no longer
  // listens after its removal.
  Backbone.history.navigate('club');
  view.onViewRemove();
  expect(tell(frame, location.origin)).toBe('#club');
});
