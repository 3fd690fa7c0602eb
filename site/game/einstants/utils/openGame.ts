import { mobileapp } from 'site/js/bootstrap/namespace';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { LaunchObject } from '../LaunchObject';
import type { MessageToApp, MessageToPage } from '../messages';

type GameMessage = Exclude<MessageToApp, { pindle2Init: true } | { message: 'gameDrawn' }>;

/** The page of the game that runs; there is at most one. */
const gamePage = () => mobileapp.currentPopup?.el.querySelector<HTMLIFrameElement>('#gameIframe')?.contentWindow;

/** For what the running game waits for; nothing when it has gone meanwhile. */
export const postToGame = (message: MessageToPage) => gamePage()?.postMessage(message, location.origin);

/** The orientation was locked for the game; only large screens are let go again. */
const isXLargeScreen = () => {
  const { width, height } = window.screen;
  return width !== height && Math.min(width, height) > 720 && Math.max(width, height) > 960;
};

/**
 * Opens the game page, tells it what to load and hands on what it says from then on. Resolves when the game is closed, by
 * whatever that is.
 */
export const openGame = (launch: LaunchObject, receive: (message: GameMessage) => void) =>
  new Promise<void>((resolve) => {
    let tellDrawn = () => {};
    const drawn = new Promise<void>((settle) => {
      tellDrawn = settle;
    });

    const listen = ({ source, origin, data }: MessageEvent<MessageToApp | string | null>) => {
      if (origin !== location.origin || !data) return;
      const message = (typeof data === 'string' ? { message: data } : data) as MessageToApp;
      // The app itself ends the game when the phone is put away.
      const isFromApp = source === window && message.message === 'close';
      if (!isFromApp && (!source || source !== gamePage())) return;
      if ('pindle2Init' in message) {
        postToGame(launch);
      } else if (message.message === 'gameDrawn') {
        tellDrawn();
      } else {
        receive(message as GameMessage);
        if (isXLargeScreen()) window.screen.orientation?.unlock();
      }
    };

    const end = () => {
      window.removeEventListener('message', listen);
      resolve();
    };
    window.addEventListener('message', listen);
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'einstantGame', drawn, cancelCallback: end });
  });
