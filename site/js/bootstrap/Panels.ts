import type { BasePanelView } from 'site/js/views/BasePanelView';
import { HeaderView } from 'site/packages/layout/header/views/HeaderView';

/** The regions that stay on screen around the pages. */
export const Panels = {
  init: (): BasePanelView[] => [new HeaderView()],
};
