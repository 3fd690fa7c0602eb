import { mobileconfig } from 'site/config/MobileConfig';
import { startTerminal } from 'site/game/common/utils/protocol/mock/ScriptedTerminal';
import { DebugManager } from 'site/js/debugManager/DebugManager';
import { native } from 'site/js/native/native';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { startOffline } from 'tests/offline';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { BlePeripheralHybridView } from './BlePeripheralHybridView';

const tap = (name: string) => page.getByRole('button', { name }).click();
const startButton = page.getByRole('button', { name: 'Start Test' });

beforeEach(async () => {
  popupviewmanager.registerEvents();
  startOffline();
  native.bluetooth = startTerminal();
  await new BlePeripheralHybridView('PERIPHERAL_MODE').changePage();
});

it('shares what a test has given as a file, or says why it cannot', async () => {
  await page.getByLabelText('Iterations').fill('1');
  await tap('Start Test');
  await expect.element(page.getByText(/isValidChecksum = true/)).toBeVisible();
  await expect.element(startButton).toBeEnabled();

  const files = new Map<string, string>();
  const shareWithOptions = vi.fn();
  native.socialSharing = { shareWithOptions };
  native.fileStore = {
    write(name, text, done) {
      files.set(`file:///${name}`, text);
      done(`file:///${name}`);
    },
  };
  await tap('Get Logs');
  await vi.waitFor(() => expect(shareWithOptions).toHaveBeenCalledOnce());
  const [url = '', text] = [...files].flat();
  expect(url).toMatch(/blePeripheral_log_\d+\.log$/);
  expect(text).toMatch(/isValidChecksum = true.*"wagerMessage":"PERIPHERAL Success".*PeripheralMode Success\t: 1/s);
  expect(shareWithOptions.mock.calls[0]?.[0]).toMatchObject({ files: [url] });

  native.fileStore = { write: (_name, _text, _done, failed) => failed('The disk is full.') };
  await tap('Get Logs');
  await expect.element(page.getByText('unable to create file')).toBeVisible();
  await vi.waitFor(() => expect(document.querySelector('[data-qb-selector="loader"]')).toBeNull());
});

it('ends the test when its page is left', async () => {
  mobileconfig.dynamicMockLoader = { terminal: 'silent' };
  const withdraw = vi.spyOn(native.bluetooth?.peripheral ?? startTerminal().peripheral, 'withdraw');
  await tap('Start Test');
  await expect.element(startButton).toBeDisabled();
  await new BlePeripheralHybridView('CENTRAL_MODE').changePage();
  await vi.waitFor(() => expect([withdraw.mock.calls.length, mobileconfig.debugManager]).toEqual([1, false]));
  expect(DebugManager.messagesOf('ble')).not.toEqual([]);
});
