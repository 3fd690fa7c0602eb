/*
 * Runs a whole test on SdkView with a spied scan method and reads the resulting facts from the
 * page.
 */
import { ErrorCodes } from 'site/packages/barcodeScanner/sdk/ErrorCodes';
import { ScanError } from 'site/packages/barcodeScanner/sdk/ScanError';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { expect, it, vi } from 'vitest';
import { SdkView } from './SdkView';

it('counts how often a scanner reads the first code again', async () => {
  const view = new SdkView();
  view.handleChangePage('scanbot');
  const scan = vi.spyOn(BarcodeScannerPlugin, 'scan');
  // This scan sets the expected value and counts nothing; the next one reads the same code and
  // gives the one success.
  await view.setTest();
  await view.scan();
  // A cancel and a timeout have counters of their own, while ERROR falls to the failures.
  for (const code of [ErrorCodes.CANCELLED, ErrorCodes.TIMEOUT, ErrorCodes.ERROR]) {
    scan.mockRejectedValueOnce(new ScanError(code));
    await view.scan();
  }
  // A different code is the second failure, hence 2 under Bad.
  scan.mockResolvedValueOnce({ data: 'another', type: 'pdf417' });
  await view.scan();
  const facts = Object.fromEntries(
    view
      .$('.card .facts > div')
      .toArray()
      .map((fact) => [fact.querySelector('dt')?.textContent, fact.querySelector('dd')?.textContent]),
  );
  expect(facts).toEqual({
    'Barcode type:': 'pdf417',
    'Expected value:': 'W#WCH27#QJL74',
    'Current result:': 'another',
    'Good:': '1',
    'Bad:': '2',
    'Timeout:': '1',
    'Cancel:': '1',
  });
});
