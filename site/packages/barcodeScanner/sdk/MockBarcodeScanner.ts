/*
 * Answers scans with fixed data, without camera or plugin. A licence scan gets the sample licence
 * already parsed, so no decoding takes place; a call without options gets the ticket code.
 */
import type { DriversLicense } from 'site/js/utils/common/DriversLicenseParser';
import { ScanModes } from './ScanModes';
import type { Scanner } from './scanner';

const sampleName = { last: 'SAMPLE', first: 'ALEX', middle: 'LEE' };

/**
 * The name is given both as an object and as flat fields, all taken from `sampleName` so that they
 * agree.
 */
const sampleLicense = {
  address: '100 LOTTERY PLAZA',
  city: 'TOPEKA',
  state: 'KS',
  postal_code: '66603',
  name: sampleName,
  last_name: sampleName.last,
  first_name: sampleName.first,
  middle_name: sampleName.middle,
  sex: 'MALE',
  birthday: '19800101',
} satisfies Partial<DriversLicense> & Record<string, unknown>;

/** Stands in for the camera where there is none: every scan reads the same code at once. */
export const MockBarcodeScanner = {
  // Nothing here asks for a permission, so there is nothing to announce.
  initialPermissionRequests: async () => false,

  scan: async (options?: { scanMode?: string }) =>
    options?.scanMode === ScanModes.DRIVERS_LICENSE
      ? { data: '', type: 'pdf417', driversLicenseData: sampleLicense }
      : { data: 'W#WCH27#QJL74', type: 'pdf417' },
} as Scanner;
