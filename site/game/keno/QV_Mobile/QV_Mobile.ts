/*
 * Starts the mobile draw show on a stage of the size that its scenes give, and puts two functions
 * on the window that pass the page's calls on to this one show.
 */
import cervo from '@fontsource/barlow-condensed/files/barlow-condensed-latin-700-normal.woff2?url';
import type { KenoStage } from '../PlinzoAnimationData';
import { openStage } from '../stage/openStage';
import { tileHit } from '../stage/tileHit';
import { DrawShow } from './DrawShow';
import { stageSize } from './scenes';

const show = new DrawShow(tileHit);
const stage: KenoStage = {
  drawDataReady: (data) => show.drawDataReady(data),
  skipToResults: () => show.skipToResults(),
};
Object.assign(window, stage);

void openStage(show, {
  ...stageSize,
  font: { name: 'Cervo', url: cervo },
  pictures: import.meta.glob<string>('./images/*.svg', { eager: true, query: '?url', import: 'default' }),
});
