/*
 * Renders the frame in which the page that plays the draws runs.
 */
import { isIos } from 'site/js/native/platform';
import { html } from 'site/js/utils/common/html';

export const KenoStageFrameTmpl = () => html`
  <iframe id="html5game" name="html5game" class="live-draw__frame" title="Keno draw"
    src="site/game/keno/QV_Mobile/QV_Mobile.html" ${isIos() && html`scrolling="no"`}></iframe>`;
