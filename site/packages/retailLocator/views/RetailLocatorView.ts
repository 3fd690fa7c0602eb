/*
 * Runs the main page of the retail locator: it searches for shops, stores the result in
 * `mobileapp.models.retailer` and shows it as pins and cards. The stored search outlives the view,
 * so a later visit starts from it. Pins and cards are both drawn from `locations`, the result
 * narrowed to the chosen kind, and refer to shops by their number in it. A change of search or
 * kind therefore has to redraw both, which `#showLocations` does.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { locationservice } from 'site/js/utils/geo/GeoLocationService';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { createCarousel, type Swiper } from 'site/js/widgets/Carousel';
import { common } from 'site/nls/i18n';
import { currentLocation, kindOf, noRetailersText, placeOf } from '../js/RetailLocatorUtils';
import { HereTmpl } from '../templates/HereTmpl';
import { type PanelPart, RetailerPanelTmpl, RetailLocatorTmpl } from '../templates/RetailLocatorTmpl';
import { ShopMapPageView } from './ShopMapPageView';

/** Metres around a ZIP code. */
const radius = 15_000;

/** Finds shops around the player or a place, and shows them on a map with a card for each. */
export class RetailLocatorView extends ShopMapPageView {
  /** The only kind of shop that is shown. */
  #type?: string;
  /** The shop whose card the player saw last, since the last search. */
  #seen?: RetailerLocation;
  /**
   * Belongs to the panel's present content, so it is destroyed before that is replaced.
   */
  #carousel?: Swiper;

  override events() {
    return {
      ...super.events(),
      'click #retailerCurrentLocation': this.searchAround,
      'click #retailerSearch': this.openPopUp,
      'click #retailerFilter': this.showFilter,
      'click #retailerFilterClose': this.closeFilter,
      'click #retailerFilterClear': this.resetFilter,
      'click [data-type]': this.toggleType,
      'click .map-pin': this.showCardOfPin,
    };
  }

  get #search() {
    return mobileapp.models?.retailer;
  }

  /** What the last search found, of the kind that is looked for. */
  get locations() {
    const found = this.#search?.location ?? [];
    return this.#type === undefined ? found : found.filter((shop) => kindOf(shop) === this.#type);
  }

  async handlePageChange() {
    // Reset before the page is drawn, since `render` already reads `locations`.
    this.#type = undefined;
    await this.changePage();
    if (!commonutils.hasNetworkAccess()) {
      console.log('[RetailLocatorView] No internet connection');
      messagebus.publish(EVENTS.NETWORK_NO_CONNECTION_MODE_ON);
      return;
    }
    // Map and position don't wait for each other, so a slow position doesn't hold up the map.
    await Promise.all([this.openMap(), this.#lookForPlayer()]);
  }

  override render() {
    this.renderPanels({ showNav: true });
    this.renderTemplate(RetailLocatorTmpl());
    this.#drawPanel('info');
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#endCarousel();
  }

  async openPopUp() {
    const answer = await this.during(ask('retailLocator', {}));
    // No answer means no search, while an answer without `near` searches around the player.
    if (answer) await this.storeLocator(answer.near);
  }

  searchAround() {
    return this.storeLocator();
  }

  /** Near a ZIP code or a city, or around the player. Either takes the player's position. */
  async storeLocator(near?: string) {
    this.#setSearching(true);
    try {
      await this.during(DevicePermissionsPlugin.requestPermissions('position'));
      SiteAnalyticsManager.execute('store_locator-around_me');
      const playerLocation = await this.during(findPlayer());
      // Back is blocked only while the request runs, and `finally` frees it whether that succeeds
      // or fails.
      mobileapp.disablebackbutton = true;
      // An empty `near` counts as none, both here and where the postcode is stored below.
      const reply = near
        ? externalservicemanager.getRetailerLocationsByZipCode(near, radius)
        : externalservicemanager.getRetailerLocations(playerLocation);
      const { model } = await this.during(reply).finally(() => {
        mobileapp.disablebackbutton = false;
      });
      const location = model.models.map((shop) => shop.attributes);
      mobileapp.models ??= {};
      mobileapp.models.retailer = { postcode: near || currentLocation, location, playerLocation };
      // Kind and last card belong to the old result and must go before the new one is drawn, or
      // the old kind would still narrow it.
      this.#type = undefined;
      this.#seen = undefined;
      this.#showLocations('info');
    } catch (error) {
      this.showError(error);
    }
    // Stands after the `catch`, so a failed search also ends the loading state.
    this.#setSearching(false);
  }

  showFilter() {
    this.#drawPanel('filter');
  }

  closeFilter() {
    // Goes back to the cards if one has been looked at since the last search.
    this.#drawPanel(this.#seen === undefined ? 'info' : 'cards');
  }

  toggleType({ currentTarget }: ViewEvent) {
    const { type } = currentTarget.dataset;
    // Pressing the chosen kind again takes the choice back.
    if (type === this.#type) {
      this.resetFilter();
      return;
    }
    this.#type = type;
    this.#showLocations('filter');
  }

  resetFilter() {
    if (this.#type === undefined) return;
    this.#type = undefined;
    this.#showLocations('info');
  }

  showCardOfPin({ currentTarget }: ViewEvent) {
    // The pin's number counts in the narrowed list, the one the pins were made from.
    this.#seen = this.locations[Number(currentTarget.dataset.index)];
    this.#drawPanel('cards');
  }

  protected override drawMap() {
    const { locations } = this;
    const player = this.#search?.playerLocation.coords;
    // After a search around the player the map centres there; after a search for a place, on the
    // first shop whose position is known.
    const around = this.#search?.postcode === currentLocation ? player : locations.map(placeOf).find(Boolean);
    // Without shops the map shows the configured centre, even where the player's position is
    // known.
    const centre = (locations.length > 0 && (around ?? player)) || mobileconfig.map.centre;
    this.map?.show(locations, centre, player, HereTmpl());
  }

  /**
   * Without pins to tap, the cards are the way to the shops, so they are shown at once.
   */
  protected override onMapMissing() {
    super.onMapMissing();
    this.#drawPanel('cards');
  }

  /** A missing position is told now, not only when the player has asked for something. */
  async #lookForPlayer() {
    try {
      await this.during(findPlayer());
    } catch (error) {
      // An alert here would come over a popup that is already open, so it is left out then.
      if (!mobileapp.currentPopup) this.showError(error);
    }
  }

  #setSearching(isSearching: boolean) {
    this.$('#retailerCurrentLocation, #retailerSearch')
      .toggleClass('is-loading', isSearching)
      .attr('aria-busy', String(isSearching));
  }

  #showLocations(part: PanelPart) {
    const { length } = this.locations;
    // `info` counts on the map to show the shops; where that is missing the cards take its place.
    this.#drawPanel(this.isMapMissing && part === 'info' ? 'cards' : part);
    this.drawMap();
    this.#tell(length ? `${length} ${common.retailLocators.retailers}` : noRetailersText(this.#place));
  }

  get #place() {
    return this.#search?.postcode ?? currentLocation;
  }

  #drawPanel(part: PanelPart) {
    this.#endCarousel();
    const { locations } = this;
    const panel = this.$('.shop-panel');
    // Replacing the panel's content drops the focus, so the id of the focused button is kept to
    // find its successor.
    const focused = panel.find(':focus').attr('id');
    const player = this.#search?.playerLocation.coords;
    setHtml(panel, RetailerPanelTmpl({ shops: locations, place: this.#place, part, type: this.#type, player }));
    // The button may be gone, as the one that closes the filter is after its use; the search
    // button then takes the focus.
    if (focused) (document.getElementById(focused) ?? document.getElementById('retailerSearch'))?.focus();
    if (part === 'cards' && locations.length) this.#startCarousel();
  }

  #startCarousel() {
    const [element] = this.$('.shop-panel .carousel');
    if (!element) return;
    // The last shop seen may not be in the narrowed list; `indexOf` then gives -1, which becomes
    // the first card.
    const index = this.#seen ? Math.max(0, this.locations.indexOf(this.#seen)) : 0;
    const carousel = createCarousel(element, {
      dots: false,
      arrows: this.$('.shop-panel__legend')[0],
      initialSlide: index,
      spaceBetween: 12,
      a11y: { nextSlideMessage: 'Next', prevSlideMessage: 'Previous' },
    });
    carousel.on('slideChange', () => this.#mark(carousel.activeIndex));
    this.#carousel = carousel;
    // The first card is marked by hand, as the listener above only hears of later changes.
    this.#mark(index);
  }

  #endCarousel() {
    this.#carousel?.destroy();
    this.#carousel = undefined;
  }

  /** Pin and card follow each other. */
  #mark(index: number) {
    // An index outside the list gives no shop: `#seen` is then cleared and nothing is announced.
    const shop = this.locations[index];
    this.#seen = shop;
    this.map?.select(index);
    if (shop) this.#tell(shop.name);
  }

  #tell(text: string) {
    this.$('[role="status"]').text(text);
  }
}

/**
 * Turns any failure to find the position into one error with a text for the player, for the search
 * and the first look alike.
 */
const findPlayer = () =>
  locationservice.findLocation().catch(() => {
    throw new UserError(common.checkGPS);
  });
