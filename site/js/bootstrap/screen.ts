import { isIos } from 'site/js/native/platform';
import { applyFontSize, setRootFontSize, storedFontSize } from 'site/js/utils/common/fontSize';

/** The system's text zoom, in percent, chooses the size that all others follow. */
export const applyTextZoom = (zoom?: number) => {
  if (zoom === undefined) return;
  const [small, medium] = isIos() ? [119, 206] : [100, 115];
  const size = zoom <= small ? 14 : zoom <= medium ? 16 : 18;
  setRootFontSize(size);
};

/** The last size, until the phone tells its zoom. */
export const applyStoredTextZoom = () => {
  const size = storedFontSize();
  if (size) applyFontSize(size);
};

export const watchOrientation = () => {
  const landscape = window.matchMedia('(orientation: landscape)');
  const apply = () => {
    document.documentElement.classList.toggle('landscape', landscape.matches);
    document.documentElement.classList.toggle('portrait', !landscape.matches);
  };
  apply();
  landscape.addEventListener('change', apply);
};
