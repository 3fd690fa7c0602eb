import $ from 'jquery';

/**
 * What all modules share at run time. Each owner declares its member where it stands:
 * `declare module 'site/js/bootstrap/namespace' { interface MobileApp { keno?: … } }`
 */
export interface MobileApp {
  /** The layer that blocks the page while an action must not be interrupted. */
  readonly disablePageDiv: JQuery;

  // Shared by pages that are still to come; each package takes its members with it.
  /** The history keeps its tab when the player comes back from an entry; where its strip of tabs stood. */
  details?: boolean;
  clickedTabId?: string;
  tabOffset?: number;
  /** Where the page for adding a favourite leads back to, and where it was opened from. */
  backUrlForFavorites?: string;
  fromCart?: boolean;
  fromDrawReceipt?: boolean;
  addToFavoriteGroupFromCart?: boolean;
}

export const mobileapp = {
  get disablePageDiv() {
    return $('#disablePageDiv');
  },
} as MobileApp;
