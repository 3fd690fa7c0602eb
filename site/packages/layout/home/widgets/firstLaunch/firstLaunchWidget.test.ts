import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it } from 'vitest';
import { FirstLaunchPopupView } from './FirstLaunchPopupView';
import { firstLaunchWidget } from './firstLaunchWidget';

const visitHome = () => {
  Backbone.history.navigate('');
  void firstLaunchWidget.render(document.createElement('section'));
  return location.hash;
};

beforeEach(() => {
  Backbone.history.start({ silent: true });
  Object.assign(mobileconfig, { redirectToEIHome: true, showVenuoFirstLaunchInstructions: true });
});

it('does nothing outside a venue', () => {
  const popups = askedPopups();
  expect([visitHome(), popups.length]).toEqual(['', 0]);
});

it('welcomes a player once, and then begins each run with the instant games', () => {
  mobileconfig.venuo = true;
  const popups = askedPopups();
  expect([visitHome(), popups[0]?.popupClass]).toEqual(['', 'firstLaunch']);
  const popup = new FirstLaunchPopupView();
  popup.createEl();
  popup.open();
  popup.close();
  expect([visitHome(), visitHome(), popups.length]).toEqual(['#game/einstants/home', '', 1]);
});
