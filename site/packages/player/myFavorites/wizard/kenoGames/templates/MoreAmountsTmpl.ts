import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/** Opens all amounts. */
export const MoreAmountsTmpl = () => html`
  <button type="button" class="choice" data-qb-selector="amountPerDrawPicker" aria-haspopup="dialog">
    ${icon('ellipsis', common.selectAmountPlayDraw)}
  </button>`;
