import { store } from './store';

const key = 'root-font-size';

/** In pixels; the last one that the player or the phone has chosen. */
export const storedFontSize = () => store.get<number>(key);

/** All texts follow it. */
export const applyFontSize = (size: number) => {
  document.documentElement.style.setProperty('--root-font-size', `${size}px`);
};

export const setRootFontSize = (size: number) => {
  applyFontSize(size);
  store.set(key, size);
};
