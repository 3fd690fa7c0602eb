import { DriversLicenseParser } from 'site/js/utils/common/DriversLicenseParser';
import { ErrorCodes } from './ErrorCodes';
import { ScanError } from './ScanError';
import type { Barcode } from './scanner';

/** The barcode of a driver's licence, with what it says. */
export const readLicense = async (barcode: Barcode) => {
  try {
    return { ...barcode, driversLicenseData: await DriversLicenseParser.decode(barcode.data) };
  } catch {
    throw new ScanError(ErrorCodes.DRIVERS_LICENSE_PARSE_ERROR);
  }
};
