/*
 * Gives pages a map that is loaded on demand and thrown away with the page. `openMap` imports the
 * map's code, builds the map in the `.shop-map` element and then hands over to the subclass
 * through `drawMap`; on failure it goes to `onMapMissing` instead.
 */
import { openOutside } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import type { ShopMap } from '../js/ShopMap';

/** A page with a map, whose code comes when the page is there. One map serves a visit. */
export abstract class ShopMapPageView extends BaseView {
  /**
   * Undefined until `openMap` has built it, and again once the view is removed.
   */
  protected map?: ShopMap;
  /** Its code could not be loaded. */
  protected isMapMissing = false;

  override events(): Record<string, (event: ViewEvent) => unknown> {
    return { 'click [data-qb-selector="outside"]': this.openLink };
  }

  override onViewRemove() {
    super.onViewRemove();
    // The page may go before its map was built, hence the `?.`.
    this.map?.dispose();
    this.map = undefined;
  }

  openLink(event: ViewEvent) {
    event.preventDefault();
    openOutside((event.currentTarget as HTMLAnchorElement).href);
  }

  protected abstract drawMap(): void;

  protected async openMap() {
    try {
      const { ShopMap } = await this.during(import('../js/ShopMap'));
      const [element] = this.$('.shop-map');
      // Without a place for the map there is neither a map nor an alert.
      if (!element) return;
      this.isMapMissing = false;
      this.map = new ShopMap(element);
      this.drawMap();
    } catch (error) {
      // Errors thrown by the constructor or by `drawMap` land here too, not only a failed import.
      console.log('[RetailLocator] the map could not be loaded', error);
      this.isMapMissing = true;
      this.onMapMissing();
    }
  }

  protected onMapMissing() {
    this.showAlert(common.noNetworkConnection);
  }
}
