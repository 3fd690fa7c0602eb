/*
 * Builds the empty overlay that a tour fills and positions through the ids given here. The title
 * also names the dialog for screen readers, so a tip needs one.
 */
import { html } from 'site/js/utils/common/html';
import 'site/skin/feature-tour.css';

export const FeatureTourManagerTmpl = () => html`
  <div id="featureTour" class="feature-tour" role="dialog" aria-modal="true" aria-labelledby="featureTourTitle">
    <div id="featureTourTip" class="feature-tour__tip">
      <span id="featureTourTipArrow" class="feature-tour__arrow"></span>
      <h2 id="featureTourTitle" class="feature-tour__title"></h2>
      <div id="featureTourBody"></div>
      <button type="button" id="featureTourCloseButton" class="btn btn--text" data-qb-selector="featureTourClose"></button>
    </div>
  </div>`;
