import { mobileapp } from 'site/js/bootstrap/namespace';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { LaunchObject } from '../LaunchObject';
import type { MessageToApp, MessageToPage } from '../messages';

type GameMessage = Exclude<MessageToApp, { pindle2Init: true } | { message: 'gameDrawn' }>;

/** The page of the game that runs; there is at most one. */
const gamePage = () => mobileapp.currentPopup?.el.querySelector<HTMLIFrameElement>('#gameIframe')?.contentWindow;

interface RunningGame {
  /** Says nothing to the game that follows. */
  post(message: MessageToPage): void;
  /** Resolves when it is closed, by whatever that is. */
  ended: Promise<void>;
}

let running: RunningGame | undefined;

export const runningGame = () => running;

/** The orientation was locked for the game; only large screens are let go again. */
const isXLargeScreen = () => {
  const { width, height } = window.screen;
  return width !== height && Math.min(width, height) > 720 && Math.max(width, height) > 960;
};

/**
 * Opens the game page, tells it what to load and hands on what it says from then on. Resolves when the game is closed, by
 * whatever that is.
 */
export const openGame = (launch: LaunchObject, receive: (message: GameMessage) => void): Promise<void> => {
  let tellDrawn = () => {};
  const drawn = new Promise<void>((resolve) => {
    tellDrawn = resolve;
  });
  let tellEnded = () => {};
  const ended = new Promise<void>((resolve) => {
    tellEnded = resolve;
  });
  const game: RunningGame = {
    post: (message) => {
      if (running === game) gamePage()?.postMessage(message, location.origin);
    },
    ended,
  };

  const listen = ({ source, origin, data }: MessageEvent<MessageToApp | string | null>) => {
    if (origin !== location.origin || !data) return;
    const message = (typeof data === 'string' ? { message: data } : data) as MessageToApp;
    if (source === window && message.message === 'close') {
      // The phone is put away: the game is left before its end.
      messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
      return;
    }
    if (!source || source !== gamePage()) return;
    if ('pindle2Init' in message) {
      game.post(launch);
    } else if (message.message === 'gameDrawn') {
      tellDrawn();
    } else {
      receive(message as GameMessage);
      if (isXLargeScreen()) window.screen.orientation?.unlock();
    }
  };

  const end = () => {
    window.removeEventListener('message', listen);
    if (running === game) running = undefined;
    tellEnded();
  };
  running = game;
  window.addEventListener('message', listen);
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'einstantGame', drawn, cancelCallback: end });
  return ended;
};
