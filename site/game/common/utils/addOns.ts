import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { ViewEvent } from 'site/js/views/CommonBaseView';

/** Each is a pair of "yes" and "no" on the page, beside the control that opens it in keno. */
const controls = {
  multiplier: { yes: '#multiplier', no: '#nomultiplier', toggle: '.kenomulti' },
  trevix: { yes: '#trevix', no: '#notrevix', toggle: '.kenotrevix' },
  doubleTrevix: { yes: '#doubleTrevix', no: '#nodoubleTrevix', toggle: '.kenodoubleTrevix' },
};
export type AddOn = keyof typeof controls;

/** What the control that the player has just changed stands for. */
export const isYes = ({ currentTarget }: ViewEvent) => (currentTarget as HTMLInputElement).value === 'true';

export const tick = (page: JQuery, addOn: AddOn, chosen: boolean) => {
  page.find(controls[addOn].yes).prop('checked', chosen);
  page.find(controls[addOn].no).prop('checked', !chosen);
};

/** A keno wager has one add-on at most: while one is chosen the others are off and cannot be. */
export const chooseAddOn = (page: JQuery, wager: WagerModel, addOn: AddOn, chosen: boolean, isKeno = false) => {
  tick(page, addOn, chosen);
  wager.set(addOn, chosen);
  for (const other of (Object.keys(controls) as AddOn[]).filter((name) => name !== addOn)) {
    tick(page, other, false);
    page.find(controls[other].toggle).toggleClass('btn--disabled', chosen).prop('disabled', chosen);
    if (isKeno && chosen) wager.set(other, false);
  }
};
