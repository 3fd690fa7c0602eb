import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { session } from 'site/js/utils/session/Session';

/** How the app is sold; markup names the kinds that it is for. */
const appType = () => (mobileconfig.convenience ? 'convenience' : mobileconfig.venuo ? 'venuo' : 'default');

/** Removes the elements that have the attribute, a list of names, without this one among them. */
const keepOnly = (root: JQuery, attribute: string, name: string) => {
  root.find(`[${attribute}]:not([${attribute}=""])`).each((_, element) => {
    if (!element.getAttribute(attribute)?.split(/\s+/).includes(name)) $(element).remove();
  });
};

/** Removes what is not meant for the app type it runs as. */
export const checkAppTypeAccess = (root: JQuery) => keepOnly(root, 'data-qb-apptype', appType());

/** Removes what is not meant for the signed-in player's registration level; who is not signed in sees everything. */
export const checkRegistrationLevel = (root: JQuery) => {
  if (session.isAuthenticated()) {
    keepOnly(root, 'data-qb-levels', session.getPlayerData()?.registrationLevelName ?? '');
  }
};
