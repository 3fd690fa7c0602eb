/*
 * Walks one player through the question that comes before a page outside. Nothing opens until the
 * confirm button is pressed, a second press opens nothing more, and the back button loads the
 * current route again. The last part repeats the confirm step with the platform set to iOS, where
 * the address goes to the overlay plugin instead of `window.open`.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { BrowserOverlayPlugin } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { expect, it, onTestFinished, vi } from 'vitest';
import { ExternalRouter } from './main';

const appears = () => vi.waitFor(() => expect($('#dialogConfirm:visible')).toHaveLength(1));

it('opens the page outside once, and leads back to the page before', async () => {
  const showCurrent = vi.spyOn(Backbone.history, 'loadUrl').mockReturnValue(true);
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null);
  ExternalRouter.goToExternalUrl('https://partner.example/');
  await appears();
  expect(openWindow).not.toHaveBeenCalled();
  // The first click takes the target out of the view, so the second one finds nothing to open.
  $('#dialogConfirm').trigger('click').trigger('click');
  expect(openWindow.mock.calls).toEqual([['https://partner.example/', '_blank', 'location=yes']]);
  expect($('#dialogConfirm:visible')).toHaveLength(0);
  $('#dialogBack').trigger('click');
  expect(showCurrent).toHaveBeenCalledOnce();

  document.documentElement.dataset.platform = 'iOS';
  onTestFinished(() => {
    delete document.documentElement.dataset.platform;
  });
  const openOverlay = vi.spyOn(BrowserOverlayPlugin, 'open').mockReturnValue();
  ExternalRouter.goToExternalUrl('https://partner.example/');
  await appears();
  $('#dialogConfirm').trigger('click');
  expect(openOverlay.mock.calls.map(([url]) => url)).toEqual(['https://partner.example/']);
});
