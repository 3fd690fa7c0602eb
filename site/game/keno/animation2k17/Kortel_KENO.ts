import openSans from '@fontsource/open-sans/files/open-sans-latin-700-normal.woff2?url';
import { openStage } from '../stage/openStage';
import { SlideShow } from './SlideShow';
import { stageSize } from './scenes';

interface Host {
  lumora: { PlinzoAPI: { tileHit(number: number): void } };
}

const tileHit = (number: number) => {
  try {
    (window.parent as Window & Host).lumora.PlinzoAPI.tileHit(number);
  } catch {
    // The window around this one does not listen, or belongs to somebody else.
    console.log('Unable to call parent window');
  }
};

const exportRoot = new SlideShow(tileHit);
Object.assign(window, { exportRoot });

void openStage(exportRoot, {
  ...stageSize,
  font: { name: 'Open Sans', url: openSans },
  pictures: import.meta.glob<string>('./images/*.svg', { eager: true, query: '?url', import: 'default' }),
});
