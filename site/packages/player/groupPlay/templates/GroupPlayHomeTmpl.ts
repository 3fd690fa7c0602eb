/*
 * Lays out the frame of the group play home: a heading with the button that adds a group, and
 * below it an empty tabs-container that other code has to fill.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/group.css';

const texts = common.groupPlay;

export const GroupPlayHomeTmpl = () => html`
  <div class="page">
    <div class="card__head">
      <h1 class="page__title">${texts.groupPlay}</h1>
      <div data-qb-levels="full">
        <button type="button" class="btn btn--light btn--small" data-qb-selector="addGroupBtn">${icon('plus')}<span>${t(texts.createAGroupHeaderText)}</span></button>
      </div>
    </div>
    <div class="group-tabs" data-qb-selector="tabs-container"></div>
  </div>`;
