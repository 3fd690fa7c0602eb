/*
 * Plays the slide show on a stage of its scenes' size, and puts the show itself on the window as
 * exportRoot for the page to call.
 */
import openSans from '@fontsource/open-sans/files/open-sans-latin-700-normal.woff2?url';
import { openStage } from '../stage/openStage';
import { tileHit } from '../stage/tileHit';
import { SlideShow } from './SlideShow';
import { stageSize } from './scenes';

const exportRoot = new SlideShow(tileHit);
Object.assign(window, { exportRoot });

void openStage(exportRoot, {
  ...stageSize,
  font: { name: 'Open Sans', url: openSans },
  pictures: import.meta.glob<string>('./images/*.svg', { eager: true, query: '?url', import: 'default' }),
});
