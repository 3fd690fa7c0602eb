/** Puts the style file to use that the build has only fetched ahead. Nothing can be drawn without it. */
export const stylesInUse = () =>
  new Promise<void>((resolve) => {
    const file = document.querySelector<HTMLLinkElement>('link[rel="preload"][as="style"]');
    if (!file) return resolve();
    // It also tells when it has been fetched ahead.
    file.addEventListener('load', () => file.sheet && resolve());
    file.rel = 'stylesheet';
  });
