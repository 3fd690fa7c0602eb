import { mobileconfig } from 'site/config/MobileConfig';
import { readOrder } from 'site/packages/cms/js/readOrder';
import type { BaseWidget } from '../widgets/BaseWidget';
import { drawBasedGamesWidget } from '../widgets/drawBasedGames/drawBasedGamesWidget';

/** By the names with which the content service orders them. */
const widgets = new Map<string, BaseWidget>([['DbgWidget', drawBasedGamesWidget]]);

export const WidgetManager = {
  /** The widgets of the home page, from top to bottom. */
  async getWidgets() {
    const names = await readOrder(mobileconfig.cms.endPoints.landingPageWidgets, [...widgets.keys()]);
    return names.flatMap((name) => widgets.get(name) ?? []);
  },
};
