import { mobileconfig } from 'site/config/MobileConfig';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import type { BaseWidget } from '../widgets/BaseWidget';
import { drawBasedGamesWidget } from '../widgets/drawBasedGames/drawBasedGamesWidget';

/** By the names with which the content service orders them. */
const widgets = new Map<string, BaseWidget>([['DbgWidget', drawBasedGamesWidget]]);

export const WidgetManager = {
  /** The widgets of the home page, from top to bottom. */
  async getWidgets() {
    const [list] = await externalcontentmanager.getContent<{ renderOrder?: string[] }>(
      mobileconfig.cms.endPoints.landingPageWidgets,
    );
    return (list?.renderOrder ?? []).flatMap((name) => widgets.get(name) ?? []);
  },
};
