const longestWait = 2000;
const interval = 50;

const isPortrait = () => window.screen.orientation.type.includes('portrait');

/** Turns the screen upright for a game, where the phone lets the app do so. Resolves when it has turned, or should have. */
export const lockPortrait = async () => {
  const orientation = window.screen.orientation as
    | (ScreenOrientation & { lock?(to: string): Promise<void> })
    | undefined;
  try {
    if (!orientation?.lock) return;
    await orientation.lock('portrait');
  } catch {
    // As in every desktop browser.
    return;
  }
  for (let waited = 0; waited < longestWait && !isPortrait(); waited += interval) {
    await new Promise((resolve) => setTimeout(resolve, interval));
  }
};
