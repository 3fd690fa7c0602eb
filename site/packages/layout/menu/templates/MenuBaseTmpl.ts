import { html } from 'site/js/utils/common/html';
import { menuTmpl } from './menuTmpl';
import { quickMenuTmpl } from './quickMenuTmpl';

/** Decides about the entries, together with the configuration. */
export interface MenuData {
  isAuthenticated: boolean;
  voucherLogin: boolean;
}

export const MenuBaseTmpl = (data: MenuData) => html`
  <div class="menu">
    <nav aria-label="Quick menu" data-qb-selector="quickMenu">${quickMenuTmpl(data)}</nav>
    <nav aria-label="Main menu" data-qb-selector="menuContent">${menuTmpl(data)}</nav>
  </div>`;
