import { onTestFinished } from 'vitest';

/** The page in the game's frame may be there at any moment, and speak for itself: only what a test says is heard. */
export const silenceGamePage = () => {
  const hush = (message: MessageEvent) => {
    if (message.isTrusted && message.source !== window) message.stopImmediatePropagation();
  };
  window.addEventListener('message', hush);
  onTestFinished(() => window.removeEventListener('message', hush));
};
