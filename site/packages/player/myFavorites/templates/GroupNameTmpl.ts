import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/** In the header, with the way to another name. */
export const GroupNameTmpl = (name: string) => html`
  ${name}
  <button type="button" class="header__button" data-qb-selector="headerTitleEditButton" aria-label="${common.editGroupNameLabel}">${icon('pencil')}</button>`;
