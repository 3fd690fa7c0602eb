/*
 * Opens a tooltip through the popup manager and checks its pictures, its cleaned text and its
 * close button.
 */
import $ from 'jquery';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { expect, it, vi } from 'vitest';
import './ToolTipPopupView';

it('opens with its pictures in place, also when one of them fails', async () => {
  const picture = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="40" height="30"/>')}`;
  const tipInfo = `Look here <img src="${picture}"> and <img src="/missing.png"><img src=x onerror="alert(1)">`;
  const decode = vi.spyOn(HTMLImageElement.prototype, 'decode');
  popupviewmanager.openPopup({ popupClass: 'toolTip', tipTitle: 'Power Play', tipInfo });
  await vi.waitFor(() => expect($('#tooltipTitle').text()).toBe('Power Play'));
  // The picture declares a height of 30, so this holds only if it was already loaded when the
  // title appeared.
  expect($('#tooltipInfo img').first().height()).toBe(30);
  // The picture was waited for, not given up at once.
  await expect(decode.mock.results[0]?.value).resolves.toBeUndefined();
  // The third picture brings an event attribute, which must not reach the page.
  expect($('#tooltipInfo [onerror]')).toHaveLength(0);
  $('#toolTipCloseButton').trigger('click');
  expect(popupviewmanager.isPopupOpen()).toBe(false);
});
