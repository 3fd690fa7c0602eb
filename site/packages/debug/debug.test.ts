import { mobileconfig } from 'site/config/MobileConfig';
import { MockServerInit } from 'site/js/bootstrap/MockServerInit';
import { interception } from 'site/js/mock/Interception';
import { native } from 'site/js/native/native';
import { store } from 'site/js/utils/common/store';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { send, startOffline } from 'tests/offline';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ApplicationManagementView } from './views/ApplicationManagementView';
import { DynamicConfigView } from './views/DynamicConfigView';
import { DynamicMockLoaderView } from './views/DynamicMockLoaderView';
import { PlmView } from './views/PlmView';

beforeEach(() => popupviewmanager.registerEvents());

it('leaves nothing stored for the next start, whatever was written meanwhile', async () => {
  native.app = { exitApp: vi.fn() };
  store.set('player', 'Ana');
  await new ApplicationManagementView().changePage();
  await page.getByRole('button', { name: 'Reset App State' }).click();
  await expect.element(page.getByText('Local storage cleared.')).toBeVisible();
  store.set('player', 'Ana');
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
  await vi.waitFor(() => expect(native.app?.exitApp).toHaveBeenCalledOnce());
  expect(store.has('player')).toBe(false);
});

it('has several instant games checked out at once when either way of buying asks for it', async () => {
  await new DynamicConfigView().changePage();
  const save = () => page.getByRole('button', { name: 'Save' }).click();
  const read = () => [mobileconfig.ageVerificationEnabled, mobileconfig.multipleEinstantsCheckout];
  await page.getByRole('switch', { name: 'Enable Mobile Play Retail Pay' }).click();
  await save();
  expect(read()).toEqual([false, true]);
  await page.getByRole('switch', { name: 'Enable Mobile Play Retail Pay' }).click();
  await page.getByRole('switch', { name: 'Enable BLE Peripheral Mode' }).click();
  await save();
  expect(read()).toEqual([true, false]);
});

it('makes the next purchase fail, also where a real platform answers', async () => {
  startOffline();
  interception.removeAll();
  mobileconfig.externalServiceManagerMockEnabled = false;
  messagebus.subscribe(EVENTS.APP_INITIALIZE_MOCK_SERVER, {}, () => MockServerInit.initialize());
  await new DynamicMockLoaderView().changePage();
  await page.getByText('Internal Server Error (Buy Wager)').click();
  await page.getByRole('button', { name: 'Save' }).click();
  expect((await send('POST', 'https://platform/v1/draw-games/wagers', {})).status).toBe(500);
});

it('follows the location service, and says why it does not start', async () => {
  const answers = [{ response: 'SERVICE_ALREADY_RUNNING' }, undefined];
  native.playerLocation = {
    startService: (_settings, done, failed) => {
      const failure = answers.shift();
      if (failure) failed(failure);
      else done({});
    },
    stopService: (done) => done({}),
    getStatus: (done) => done({ response: { isRunning: false } }),
  };
  onTestFinished(() => {
    native.playerLocation = undefined;
  });
  await new PlmView().changePage();
  const control = page.getByRole('switch', { name: 'Service enabled' });
  await control.click();
  await expect.element(page.getByText('Service is already running')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
  await expect.element(control).not.toBeChecked();
  await control.click();
  await expect.element(page.getByText('Service has been started')).toBeVisible();
  await expect.element(control).toBeChecked();
});
