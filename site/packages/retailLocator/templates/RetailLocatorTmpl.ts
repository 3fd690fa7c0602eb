/*
 * Builds the main page of the retail locator and the panel beside its map. The page is drawn once
 * with an empty panel, which the view then fills with `RetailerPanelTmpl` again and again as the
 * player searches, filters or picks a shop. What the panel shows follows from its data alone, and
 * the ids of its buttons are what the view listens to.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import { html } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import { noRetailersText, type Place } from '../js/RetailLocatorUtils';
import { MapTmpl } from './MapTmpl';
import { RetailerCardTmpl } from './RetailerCardTmpl';

const texts = common.retailLocators;

/**
 * The status line stands outside the panel, so redrawing the panel doesn't replace it and the view
 * can announce shops through it.
 */
export const RetailLocatorTmpl = () => html`
  <div class="shop-page">
    <h1 class="sr-only">${common.retailerLocator}</h1>
    ${MapTmpl(html`
      <button type="button" id="retailerCurrentLocation" class="btn btn--icon shop-map__locate" data-feature-name="retaillocator" aria-label="${common.currentLocation}">${icon('locate-fixed')}</button>`)}
    <section class="shop-panel" aria-label="${texts.retailers}"></section>
    <p class="sr-only" role="status"></p>
  </div>`;

/**
 * `info` shows the place and the legend, `filter` puts the kinds of shop in their stead, and
 * `cards` is `info` with a carousel below.
 */
export type PanelPart = 'info' | 'filter' | 'cards';

export interface PanelData {
  shops: readonly RetailerLocation[];
  place: string;
  part: PanelPart;
  /** The kind of shop that is looked for. */
  type?: string;
  player?: Place;
}

const SearchButton = () => html`
  <button type="button" id="retailerSearch" class="btn btn--light btn--icon" aria-label="${texts.openSearchOptions}">${icon('search')}</button>`;

export const RetailerPanelTmpl = (data: PanelData) => {
  // Without shops `part` doesn't matter: the search button and a line naming the place are all
  // that is drawn.
  if (!data.shops.length) {
    return html`
      <div class="shop-panel__head">
        ${SearchButton()}
        <p class="shop-panel__none">${icon('info')}<span>${noRetailersText(data.place)}</span></p>
      </div>`;
  }
  // The search button is in each form of the panel, and the view relies on this when it has to put
  // the focus somewhere. The legend's box also holds the arrows of the carousel.
  return html`
    <div class="shop-panel__head">${SearchButton()}${data.part === 'filter' ? FilterHead() : Info(data.place, data.type)}</div>
    ${data.part === 'filter' ? Filter(data.type) : html`<div class="shop-panel__legend carousel__arrows">${Legend()}</div>`}
    ${
      data.part === 'cards' &&
      CarouselTmpl({
        slides: data.shops.map((shop) => RetailerCardTmpl(shop, data.player)),
        label: texts.retailers,
      })
    }`;
};

/** With a kind chosen the button says so: not all shops are on the map. */
const Info = (place: string, type?: string) => html`
  <h2 class="shop-panel__place"><small>${texts.retailersNear}:</small> ${place}</h2>
  <button type="button" id="retailerFilter" class="btn btn--text btn--small">${icon('sliders-horizontal')} Filter${type !== undefined && ' (1)'}</button>`;

/**
 * The pictures are those `pinPicture` gives to pins that aren't selected, so the two have to stay
 * in step.
 */
const Legend = () => html`
  <ul class="shop-panel__kinds">
    <li><img src="${image('retailer-pin-keno')}" alt=""> Tormak Keno</li>
    <li><img src="${image('retailer-pin')}" alt=""> All Games</li>
  </ul>`;

const FilterHead = () => html`
  <h2 class="shop-panel__place">${texts.selectRetailerType}</h2>
  <button type="button" id="retailerFilterClose" class="btn btn--text btn--icon" aria-label="${texts.closeFilter}">${icon('x')}</button>`;

/**
 * `data-type` carries the name that the view compares with the kind of each shop. The numbered ids
 * stay the same between drawings, so a pressed button can get the focus back.
 */
const Filter = (selected: string | undefined) => html`
  <div class="shop-panel__filter">
    ${mobileconfig.RetailerGamesFilters.games.map(
      ({ name, className }, index) => html`
        <button type="button" id="retailerType${index}" class="shop-type ${className}" data-type="${name}" aria-pressed="${String(name === selected)}">${name}</button>`,
    )}
    <button type="button" id="retailerFilterClear" class="btn btn--text btn--small">${icon('x')} ${texts.clearAll}</button>
  </div>`;
