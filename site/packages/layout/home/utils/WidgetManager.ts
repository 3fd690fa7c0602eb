import { mobileconfig } from 'site/config/MobileConfig';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import type { BaseWidget } from '../widgets/BaseWidget';
import { drawBasedGamesWidget } from '../widgets/drawBasedGames/drawBasedGamesWidget';

interface KnownWidget {
  widget: BaseWidget;
  /** Why the widget is left out here. */
  excludedBy?: () => string | false;
}

/** By the names that the content service orders them with. */
const known: Record<string, KnownWidget | undefined> = {
  DbgWidget: { widget: drawBasedGamesWidget },
};

export const WidgetManager = {
  /** The widgets of the home page, from top to bottom. */
  async getWidgets(): Promise<BaseWidget[]> {
    const items = await externalcontentmanager.getContent(mobileconfig.cms.endPoints.landingPageWidgets.url);
    const { renderOrder = [] } = (items[0] ?? {}) as { renderOrder?: string[] };
    return renderOrder.flatMap((name) => {
      const entry = known[name];
      const reason = entry?.excludedBy?.();
      if (reason) console.log(`[WidgetManager] ${reason}`);
      return entry && !reason ? entry.widget : [];
    });
  },
};
