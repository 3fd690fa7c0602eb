import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { password } from 'site/externalServices/qb/js/mock/demo.json';
import { externalservicemanager, layOverServices } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { startGameKit } from 'site/js/bootstrap/gameKit';
import { MockServerInit } from 'site/js/bootstrap/MockServerInit';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { interception } from 'site/js/mock/Interception';
import { onTestFinished } from 'vitest';

/** The platform that is built into the app answers until the test is over. */
export const startOffline = () => {
  mobileconfig.mockResponseTime = 0;
  mobileapp.mock = undefined;
  MockServerInit.initialize();
  startGameKit();
  onTestFinished(() => {
    interception.removeAll();
    externalservicemanager.oAuthLogout();
    const takeOff = layOverServices(() => ({}));
    takeOff();
  });
};

export const signInAs = (userName: string, secret = password) => externalservicemanager.login(userName, secret);

/** The status and the body of a reply, whether it succeeds or not. */
export const send = async (type: string, url: string, body?: object) => {
  const request = $.ajax({
    type,
    url,
    data: body && JSON.stringify(body),
    contentType: 'application/json',
    dataType: 'json',
  });
  await request.then(null, () => $.Deferred().resolve());
  return { status: request.status, body: request.responseJSON };
};
