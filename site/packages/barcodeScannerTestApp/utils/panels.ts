/*
 * Panel settings shared by both views, with login, navigation and cart switched off.
 */
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { i18n } from '../nls/i18n';

export const panels: PanelSettings = { title: i18n.title, showLogin: false, showNav: false, showShoppingCart: false };
