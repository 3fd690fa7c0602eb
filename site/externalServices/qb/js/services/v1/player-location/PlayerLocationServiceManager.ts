import { mobileconfig } from 'site/config/MobileConfig';
import { write } from 'site/externalServices/qb/js/utils/request';
import { BaseModel } from 'site/js/models/BaseModel';

export const PlayerLocationServiceManager = {
  /** By its push id the platform knows where the phone is. */
  registerDeviceByPushId: (pushIdType: 'IOS' | 'ANDROID', pushId: string) =>
    write(new BaseModel({ pushIdType, pushId }), 'ERROR.KTS.PlayerLocation.registerDevice', {
      url: `${mobileconfig.serviceHostExact}/api/v1/player-location/register`,
      headers: { 'x-site-id': mobileconfig.siteId },
    }),
};
