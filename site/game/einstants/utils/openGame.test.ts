/*
 * Runs `openGame` with a popup that holds an iframe and acts out the other side by dispatching
 * message events on the window. Each test starts with `open`, which returns spies for the messages
 * handed on, for the end of the game and for what is posted to the iframe. The popup appears
 * because `beforeEach` subscribes the popup manager to the event that `openGame` publishes.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { silenceGamePage } from 'tests/gamePage';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import type { LaunchObject } from '../LaunchObject';
import { openGame } from './openGame';

const launch: LaunchObject = { assetsToEmbed: ['game.js'], configObject: {} };
const frame = () => document.querySelector<HTMLIFrameElement>('.popup:not([aria-hidden]) #gameIframe');
/**
 * An undefined `source` takes the default, the iframe's window, so a test can change the origin
 * alone.
 */
const say = (data: unknown, source: Window | null | undefined = frame()?.contentWindow, origin = location.origin) =>
  window.dispatchEvent(new MessageEvent('message', { data, source, origin }));

const open = async () => {
  const receive = vi.fn();
  const closed = vi.fn();
  // Not awaited, as the promise resolves only when the game is closed.
  void openGame(launch, receive).then(closed);
  await vi.waitFor(() => expect(frame()).not.toBeNull());
  const sent = vi.spyOn(frame()?.contentWindow as Window, 'postMessage');
  return { receive, closed, sent };
};

beforeEach(() => {
  silenceGamePage();
  messagebus.subscribe(EVENTS.OPEN_POPUP, popupviewmanager, popupviewmanager.openPopup);
  onTestFinished(() => popupviewmanager.getCurrentPopup()?.close());
});

it('only the page of the game is answered and heard, and only while it is the app’s own', async () => {
  const { receive, sent } = await open();
  say({ pindle2Init: true }, window);
  say({ pindle2Init: true }, undefined, 'https://elsewhere.example');
  say({ message: 'error' }, window);
  say('error', undefined, 'null');
  // Two messages had the wrong source and two the wrong origin; the app's own window is heard only
  // for `close`.
  expect([sent.mock.calls, receive.mock.calls]).toEqual([[], []]);
  say({ pindle2Init: true });
  say('eInstanceCheckBalance');
  expect(sent.mock.calls).toEqual([[launch, location.origin]]);
  // A bare text is wrapped as a `message`, and `pindle2Init` is answered without being handed on.
  expect(receive.mock.calls).toEqual([[{ message: 'eInstanceCheckBalance' }]]);
});

it('can be left until the game is there, and then by the game alone', async () => {
  await open();
  expect(document.querySelector('[data-qb-selector="popupClose"]')).not.toBeNull();
  say({ message: 'gameDrawn' });
  await vi.waitFor(() => expect(document.querySelector('[data-qb-selector="popupClose"]')).toBeNull());
  mobileapp.currentPopup?.dismiss();
  expect(frame()).not.toBeNull();
});

it('closes when the phone is put away, which is no end of the game, and hears nothing more', async () => {
  const { forceCurrentPopupToClose } = popupviewmanager;
  messagebus.subscribe(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE, popupviewmanager, forceCurrentPopupToClose);
  const { receive, closed } = await open();
  say({ message: 'close' }, window);
  await vi.waitFor(() => expect(closed).toHaveBeenCalled());
  // The listener went with the game, so a second `close` must leave this alert open.
  globalmessagenotifier.showAlert('Another');
  say({ message: 'close' }, window);
  expect(popupviewmanager.isPopupOpen()).toBe(true);
  expect(receive).not.toHaveBeenCalled();
});
