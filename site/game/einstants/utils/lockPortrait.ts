const longestWait = 2000;
const interval = 50;

type Lockable = ScreenOrientation & { lock?(to: string): Promise<void> };

const isPortrait = () => window.screen.orientation.type.includes('portrait');

/** Turns the screen upright for a game, where the phone lets the app do so. Resolves when it has turned, or should have. */
export const lockPortrait = async () => {
  const orientation: Lockable | undefined = window.screen.orientation;
  if (!orientation?.lock) return;
  const lock = async () => orientation.lock?.('portrait');
  let isRefused = false;
  // Some phones never answer. Every desktop browser refuses.
  lock().catch(() => {
    isRefused = true;
  });
  for (let waited = 0; waited < longestWait && !isRefused && !isPortrait(); waited += interval) {
    await new Promise((resolve) => setTimeout(resolve, interval));
  }
};
