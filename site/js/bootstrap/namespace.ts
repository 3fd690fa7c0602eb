import $ from 'jquery';

/**
 * What all modules share at run time. Each owner declares its member where it stands:
 * `declare module 'site/js/bootstrap/namespace' { interface MobileApp { keno?: … } }`
 */
export interface MobileApp {
  /** The layer that blocks the page while an action must not be interrupted. */
  readonly disablePageDiv: JQuery;
}

export const mobileapp = {
  get disablePageDiv() {
    return $('#disablePageDiv');
  },
} as MobileApp;
