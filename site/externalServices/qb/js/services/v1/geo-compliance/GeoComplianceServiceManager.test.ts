/*
 * Checks how answers about place and consent are turned into results. The connection check reads
 * the reason code more than the HTTP status, and rejects for a denied place. Consent runs in a
 * fixed order: the phone number is stored first, and only then is the opt-in sent. Requests for
 * which the fake server has no reply fail, which the last test uses twice.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { OptinModel } from 'site/externalServices/qb/js/models/OptinModel';
import { native } from 'site/js/native/native';
import { messages } from 'site/nls/messages';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { GeoComplianceServiceManager } from './GeoComplianceServiceManager';

const { checkConnection, deleteOptinData, getOptIn, submitOptinData } = GeoComplianceServiceManager;

// The same code gives `MOBILE` under 200 and 403, so the status does not decide. An error without
// a code, such as the 500, counts as `NON_MOBILE`.
it.each([
  [200, { code: 'GEO_COMPLIANCE_OPT_IN_REQUIRED' }, 'MOBILE'],
  [403, { code: 'GEO_COMPLIANCE_OPT_IN_REQUIRED' }, 'MOBILE'],
  [401, { code: 'NO_OPTIN_REQUIRED' }, 'NON_MOBILE'],
  [500, '', 'NON_MOBILE'],
])('a check answered with %i %o finds %s', async (status, body, found) => {
  fakeServer({ 'GET /device-auth': { status, body } });
  expect((await checkConnection()).status).toBe(found);
});

it('a denied place is the only failure of the check', async () => {
  fakeServer({ 'GET /device-auth': { status: 403, body: { code: 'GEO_COMPLIANCE_DENIED' } } });
  await expect(checkConnection()).rejects.toThrow(messages['ERROR.KTS.Player.AUTH_CHECK.GEO_COMPLIANCE_DENIED']);
});

it('tells in which session the device was judged, if it was', async () => {
  fakeServer({ 'GET /device-auth': { body: {} } });
  // Allowing the check is not enough: without the native plugin there is still no session id.
  mobileconfig.allowTMX = true;
  expect((await checkConnection()).tmxSessionId).toBeUndefined();
  native.threatMetrix = { initialize: () => undefined, doProfileRequest: (done) => done('session-1') };
  expect((await checkConnection()).tmxSessionId).toBe('session-1');
});

it('a consent is given with a number, and taken back', async () => {
  const server = fakeServer({ 'POST /self/opt-in': { body: { status: 'OPTED_IN' } } });
  await expect(submitOptinData('7855550100')).rejects.toThrow(/./);
  // Storing the number failed, so no `POST opt-in` may follow it.
  expect(server.sent).toEqual(['PUT mobile-phone']);

  server.replies['PUT /mobile-phone'] = { body: {} };
  expect((await submitOptinData('7855550100')).model.isOptIn()).toBe(true);
  server.replies['DELETE /self/opt-in'] = { body: { status: 'OPTED_OUT' } };
  const consent = new OptinModel();
  expect(await deleteOptinData(consent)).toMatchObject({ model: consent, response: { status: 'OPTED_OUT' } });
  // No reply is set for this GET; the failure is read as not opted in instead of being thrown.
  expect((await getOptIn()).model.isOptIn()).toBe(false);
  // The first entry, from the failed attempt, is skipped.
  expect(server.sent.slice(1)).toEqual(['PUT mobile-phone', 'POST opt-in', 'DELETE opt-in', 'GET opt-in']);
});
