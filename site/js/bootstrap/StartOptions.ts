import type { BasePanelView } from 'site/js/views/BasePanelView';

/** What the start gives to every router, and routers to their pages. */
export interface StartOptions {
  panels: readonly BasePanelView[];
}
