/*
 * Feeds the parser made-up barcodes and stripes and checks the fields it gives back. The barcode
 * cases share address lines and expected values, so they differ in what each version of the
 * standard lays out in its own way.
 */
import { expect, it, vi } from 'vitest';
import { DriversLicenseParser } from './DriversLicenseParser';

/**
 * The first element follows the header's last 'DL' without a line break, so the parser has to
 * split it off itself.
 */
const barcode = (version: string, ...elements: string[]) =>
  `@\n\x1e\rANSI 636022${version}0002DL00410278ZC03190008DL${elements.join('\n')}\r`;

/**
 * The postal code is cut to 66603, and the `id` loses its hyphens.
 */
const address = ['DAG100 MAIN ST', 'DAITOPEKA', 'DAJKS', 'DAK666030000', 'DAQK00-12-3456'];

const where = { address: '100 MAIN ST', city: 'TOPEKA', state: 'KS', postal_code: '66603', id: 'K00123456' };

// Version 01 has the whole name in DAA and writes dates as 20300814; the later ones here write
// 08142030, and both must give 20300814.
it.each([
  [
    'the first version',
    barcode('01', 'DAQK00-12-3456', 'DAAFAMILY,GIVEN,MIDDLE', ...address, 'DARC', 'DBA20300814', 'DBB19700715', 'DBCM'),
    'MIDDLE',
  ],
  ['the second', barcode('02', 'DCAC', 'DCSFAMILY', 'DCTGIVEN', 'DBA08142030', 'DBB07151970', 'DBC1', ...address), ''],
  [
    'the third, its number first',
    barcode(
      '03',
      ...[...address].reverse(),
      'DCAC',
      'DCSFAMILY',
      'DCTGIVEN,MIDDLE',
      'DBA08142030',
      'DBB07151970',
      'DBC1',
    ),
    'MIDDLE',
  ],
  [
    'the newest',
    barcode('07', 'DCAC', 'DCSFAMILY', 'DACGIVEN', 'DADMIDDLE', 'DBA08142030', 'DBB07151970', 'DBC1', ...address),
    'MIDDLE',
  ],
])('reads a barcode of %s', async (_, text, middle) => {
  // The day before the 54th birthday, so the age must be 53.
  vi.useFakeTimers({ now: new Date(2024, 6, 14), toFake: ['Date'] });
  expect(await DriversLicenseParser.decode(text)).toMatchObject({
    ...where,
    name: { last: 'FAMILY', first: 'GIVEN', middle },
    birthday: '19700715',
    expiration_date: '20300814',
    sex: 'MALE',
    class: 'C',
    age: 53,
  });
});

it('leaves empty what a card does not say', async () => {
  const license = await DriversLicenseParser.decode(barcode('07', 'DBC9', 'DAK66603-1234'));
  expect(license).toMatchObject({ sex: 'MISSING/INVALID', postal_code: '66603-1234', birthday: '', age: -1 });
});

it('reads a magnetic stripe', async () => {
  // The birth date 19809915 has 99 for its month, so 06 is taken from the expiry 2506. The leading
  // 01 of the number becomes A, and the overflow digit 9 goes to its end.
  const stripe =
    '%FLMIAMI^FAMILY$GIVEN$MIDDLE^100 MAIN ST^?;63601001234567=250619809915' +
    '9=?#!033101      E               1510175BROBLU?';
  const license = await DriversLicenseParser.decode(stripe);
  expect(license).toMatchObject({
    state: 'FL',
    city: 'MIAMI',
    name: { last: 'FAMILY', first: 'GIVEN', middle: 'MIDDLE' },
    id: 'A2345679',
    expiration_date: '2506',
    birthday: '19800615',
  });
});

it.each(['', 'W#WCH27#QJL74', barcode('04', 'DCSFAMILY'), barcode('09', 'DCSFAMILY'), '%FL?;1?'])(
  'refuses %j',
  async (text) => {
    await expect(DriversLicenseParser.decode(text)).rejects.toThrow();
  },
);
