import { html } from 'site/js/utils/common/html';

/** The elements of the wide stage's page, for a page of the app that holds the stage itself. */
export const KenoAnimationTmpl = () => html`
  <div id="animation_container">
    <canvas id="canvas" width="1280" height="1024"></canvas>
    <div id="dom_overlay_container"></div>
  </div>`;
