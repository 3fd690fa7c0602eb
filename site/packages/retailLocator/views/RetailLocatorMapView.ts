/*
 * Shows the shop chosen from the list on its own map, with a panel that tells about either the
 * shop or the player's position. The shop comes from the stored search and the position is looked
 * up anew on each visit. Both must be there before the panel is filled and the map opened; pins
 * then switch what the panel tells.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { setHtml } from 'site/js/utils/common/dom';
import { html, type Markup } from 'site/js/utils/common/html';
import { locationservice } from 'site/js/utils/geo/GeoLocationService';
import { common } from 'site/nls/i18n';
import { type Place, placeOf } from '../js/RetailLocatorUtils';
import { RetailerListItemTmpl } from '../templates/RetailerListItemTmpl';
import { RetailLocatorMapTmpl, YouAreHereTmpl } from '../templates/RetailLocatorMapTmpl';
import { ShopMapPageView } from './ShopMapPageView';

/** One shop of the list on a map of its own, and where the player is. */
export class RetailLocatorMapView extends ShopMapPageView {
  override bodyClass = 'header-no-userbar';
  #player?: Place;

  override events() {
    return {
      ...super.events(),
      'click .map-pin': this.showShop,
      'click [data-qb-selector="youAreHere"]': this.showWhereYouAre,
    };
  }

  /**
   * `storeid` is a position in the list, and 0 is a valid one, hence the comparison with
   * undefined.
   */
  get #shop() {
    const search = mobileapp.models?.retailer;
    return search?.storeid === undefined ? undefined : search.location[search.storeid];
  }

  async handlePageChange() {
    await this.changePage();
    try {
      this.#player = (await this.during(locationservice.findLocation())).coords;
    } catch {
      // Without a position the page stops here, with neither panel nor map.
      this.showAlert(common.checkGPS);
      return;
    }
    // The panel comes first, so the shop can be read while the map is still being opened.
    this.showShop();
    await this.openMap();
  }

  override render() {
    this.renderPanels({ title: common.retailerLocator, backUrl: '#retailLocator/summary' });
    return this.renderTemplate(RetailLocatorMapTmpl());
  }

  showShop() {
    if (this.#shop && this.#player) this.#tell(RetailerListItemTmpl(this.#shop, this.#player));
  }

  showWhereYouAre() {
    this.#tell(html`<p>${common.yourCurrentLocation}</p>`);
  }

  protected override drawMap() {
    const shop = this.#shop;
    // The shop's place comes first, then the player's, then the configured centre.
    const centre = (shop && placeOf(shop)) ?? this.#player ?? mobileconfig.map.centre;
    this.map?.show(shop ? [shop] : [], centre, this.#player, YouAreHereTmpl());
  }

  #tell(markup: Markup) {
    const panel = this.$('.shop-panel').prop('hidden', false);
    setHtml(panel, markup);
  }
}
