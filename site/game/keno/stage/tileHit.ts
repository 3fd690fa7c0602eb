interface Host {
  lumora: { PlinzoAPI: { tileHit(number: number): void } };
}

/** Tells the window around the stage of a number that it has shown. */
export const tileHit = (number: number) => {
  try {
    (window.parent as Window & Host).lumora.PlinzoAPI.tileHit(number);
  } catch {
    // The window around this one does not listen, or belongs to somebody else.
    console.log('Unable to call parent window');
  }
};
