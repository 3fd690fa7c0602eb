/*
 * Asks the retailer locator for shops and unwraps the `locations` list of its reply, so that each
 * record becomes a RetailerLocationModel.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type RetailerLocation, RetailerLocationModel } from './RetailerLocationModel';

export class RetailerLocationCollection extends BaseCollection<RetailerLocationModel> {
  override get model() {
    return RetailerLocationModel;
  }

  override url() {
    // No slash stands before "v1", so the configured host has to end in one.
    return `${mobileconfig.retailerLocatorHost}v1/locations`;
  }

  override parse(reply: { locations?: RetailerLocation[] }) {
    return readRecords<RetailerLocation>(reply.locations);
  }
}
