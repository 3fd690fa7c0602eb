const duration = 200;
/** The player asked the phone for less of it. */
export const isMotionUnwanted = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Resolves at its end. Who asks a motion for `finished` keeps its element for good in older web views. */
const ended = (motion: Animation) =>
  new Promise<void>((resolve) => {
    motion.onfinish = motion.oncancel = () => {
      motion.onfinish = motion.oncancel = null;
      resolve();
    };
  });

/** An entry that leaves its list draws the ones below it up after it; resolves when it is out of sight. */
export const collapse = async (entry: JQuery): Promise<void> => {
  const [element] = entry;
  if (!element || isMotionUnwanted()) return;
  element.style.overflow = 'hidden';
  const gone = { height: 0, margin: 0, paddingBlock: 0, opacity: 0 };
  const motion = element.animate([{ height: `${element.offsetHeight}px`, opacity: 1 }, gone], {
    duration,
    fill: 'forwards',
  });
  await ended(motion);
};

/** Removes an element when the styles have moved it out of sight; at once where nothing moves. */
export const removeAfterMotion = async (element: Element) => {
  const motions = element.getAnimations();
  if (motions.length) await Promise.all(motions.map(ended));
  element.remove();
};

/** Scrolls no further than it has to. */
export const reveal = (target: JQuery) => {
  target[0]?.scrollIntoView({ behavior: isMotionUnwanted() ? 'auto' : 'smooth', block: 'nearest' });
};

/** Resolves when what was just put on the page is on screen: the place for work that the player need not wait for. */
export const frameDrawn = () => new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
