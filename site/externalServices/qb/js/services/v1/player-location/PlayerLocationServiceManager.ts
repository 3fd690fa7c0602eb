/*
 * Registers the phone for location by sending its push platform and push id, with the site id in a
 * header.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { pushId } from 'site/externalServices/qb/js/utils/pushHeaders';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { write } from 'site/externalServices/qb/js/utils/request';
import { BaseModel } from 'site/js/models/BaseModel';
import { pushPlatform } from 'site/js/native/push';

export const PlayerLocationServiceManager = {
  /** By its push id the platform knows where the phone is. A browser has none. */
  async registerDeviceByPushId() {
    // A missing push id is sent as null, since JSON would drop an undefined field.
    const device = new BaseModel({ pushIdType: pushPlatform(), pushId: pushId() ?? null });
    // Stops before the request. As the method is async, the caller gets a rejection, with the
    // unsent model attached.
    if (!device.get('pushIdType')) throw new ServiceError('Error message', { model: device });
    return write(device, 'ERROR.KTS.PlayerLocation.registerDevice', {
      url: `${mobileconfig.serviceHostExact}/api/v1/player-location/register`,
      headers: { 'x-site-id': mobileconfig.siteId },
    });
  },
};
