/*
 * Puts the quick menu above the main menu and hands the same data to both, so that tiles and lines
 * agree about the sign-in.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { menuTmpl } from './menuTmpl';
import { quickMenuTmpl } from './quickMenuTmpl';
import 'site/skin/menu.css';

/** Decides about the entries, together with the configuration. */
export interface MenuData {
  isAuthenticated: boolean;
  /**
   * Counts only together with isAuthenticated, for the line that upgrades the token.
   */
  voucherLogin: boolean;
}

export const MenuBaseTmpl = (data: MenuData) => html`
  <div class="menu">
    <h1 class="sr-only">${common.menu}</h1>
    <nav aria-label="Quick menu" data-qb-selector="quickMenu">${quickMenuTmpl(data)}</nav>
    <nav aria-label="Main menu" data-qb-selector="menuContent">${menuTmpl(data)}</nav>
  </div>`;
