/*
 * Puts shops on an OpenLayers map as pins, marks the pin of a chosen shop and keeps a scale bar up
 * to date. `show` clears the overlays, sets a new view and fills `#pins`, which `select` then goes
 * through, so a shop can be marked only after `show`. Pins know their shops by number in the list
 * given to `show`, and `select` has to be given numbers from that same list.
 */
import { defaults } from 'ol/interaction/defaults.js';
import TileLayer from 'ol/layer/Tile.js';
import OlMap from 'ol/Map.js';
import Overlay from 'ol/Overlay.js';
import { fromLonLat, getPointResolution } from 'ol/proj.js';
import XYZ from 'ol/source/XYZ.js';
import View from 'ol/View.js';
import { mobileconfig } from 'site/config/MobileConfig';
import type { RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import { elementFrom } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { isMotionUnwanted } from 'site/js/utils/common/motion';
import { PinTmpl, pinPicture } from '../templates/PinTmpl';
import { type Place, placeOf } from './RetailLocatorUtils';
import { scaleOf } from './scale';

interface Pin {
  /** Those at this place, by their numbers in the list. */
  indexes: number[];
  shops: RetailerLocation[];
  overlay: Overlay;
  element: HTMLElement;
}

/**
 * In pixels; the bar is drawn at this length or shorter.
 */
const longestScale = 100;

/** Shops in one building share a pin. */
const byPlace = (shops: readonly RetailerLocation[]) => {
  // A `Map` keeps the order of insertion, so pins come in the order of the first shop at each
  // place.
  const places = new Map<string, { place: Place; indexes: number[] }>();
  for (const [index, shop] of shops.entries()) {
    const place = placeOf(shop);
    // A shop without a place gets no pin, but its number stays taken, so the other numbers still
    // fit the list.
    if (!place) continue;
    // Places equal to eight decimals fall together: 39.5 and -95.25 give the key `39.50000000
    // -95.25000000`.
    const key = `${place.latitude.toFixed(8)} ${place.longitude.toFixed(8)}`;
    const known = places.get(key);
    if (known) known.indexes.push(index);
    else places.set(key, { place, indexes: [index] });
  }
  return [...places.values()];
};

/** Shops on a map. Listens until its `dispose()`. */
export class ShopMap {
  readonly #map: OlMap;
  readonly #scale: HTMLElement | null;
  #pins: Pin[] = [];

  /** `element` is made by `MapTmpl`. */
  constructor(element: HTMLElement) {
    this.#scale = element.querySelector('.shop-map__scale');
    this.#map = new OlMap({
      target: element.querySelector<HTMLElement>('.shop-map__ground') ?? element,
      layers: [new TileLayer({ source: new XYZ({ url: mobileconfig.map.tiles }) })],
      controls: [],
      interactions: defaults({ altShiftDragRotate: false, pinchRotate: false }),
    });
    this.#map.on('moveend', () => this.#showScale());
  }

  /** In place of what the map shows. `here` stands where the player is. */
  show(shops: readonly RetailerLocation[], centre: Place, player?: Place, here?: Markup) {
    this.#map.getOverlays().clear();
    this.#map.setView(new View({ center: pointOf(centre), zoom: mobileconfig.zoomLevel }));
    // The player goes on first, so pins added later lie above this mark.
    if (player && here) this.#put(elementFrom(here), player, 'center-center');
    this.#pins = byPlace(shops).map(({ place, indexes }) => {
      const those = indexes.flatMap((index) => shops[index] ?? []);
      const element = elementFrom(PinTmpl({ shops: those, index: indexes[0] ?? 0 }));
      return { indexes, shops: those, element, overlay: this.#put(element, place, 'bottom-center') };
    });
  }

  /** Marks the pin of this shop, and no other. */
  select(index: number) {
    // Goes through all pins, not just the chosen one, so that the pin marked before loses its
    // mark.
    for (const { indexes, shops, element, overlay } of this.#pins) {
      const isSelected = indexes.includes(index);
      element.ariaPressed = String(isSelected);
      element.querySelector('img')?.setAttribute('src', pinPicture(shops[0], isSelected));
      if (isSelected) this.#reveal(overlay);
    }
  }

  dispose() {
    this.#map.dispose();
  }

  #put(element: HTMLElement, place: Place, positioning: 'bottom-center' | 'center-center') {
    const overlay = new Overlay({ element, position: pointOf(place), positioning, insertFirst: false });
    this.#map.addOverlay(overlay);
    return overlay;
  }

  /** What opens beside the map may have made it smaller. */
  #reveal(overlay: Overlay) {
    // The new size and a frame drawn at once come first, since panning measures where the pin now
    // stands.
    this.#map.updateSize();
    this.#map.renderSync();
    overlay.panIntoView({ animation: { duration: isMotionUnwanted() ? 0 : 250 } });
  }

  #showScale() {
    const view = this.#map.getView();
    const centre = view.getCenter();
    if (!centre || !this.#scale) return;
    // The projection stretches lengths away from the equator, so metres in a pixel are taken at
    // the centre of the view.
    const metres = getPointResolution(view.getProjection(), view.getResolution() ?? 1, centre);
    const { text, pixels } = scaleOf(metres, longestScale);
    this.#scale.textContent = text;
    this.#scale.style.width = `${pixels}px`;
  }
}

/**
 * OpenLayers wants the longitude first.
 */
const pointOf = ({ latitude, longitude }: Place) => fromLonLat([longitude, latitude]);
