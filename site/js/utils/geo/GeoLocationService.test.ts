/*
 * Pins how the location service uses the browser's geolocation: one lookup shared by all callers,
 * a second try after the first failure, none without a network, and repeated lookups between start
 * and stop. A spy stands in for the real lookup, so the tests can choose its outcome and count its
 * calls.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { GeoLocationService } from './GeoLocationService';

const here = { coords: { latitude: 41.5, longitude: -87.25, accuracy: 12 } } as GeolocationPosition;
let fails = false;
let lookUp: { mock: { calls: unknown[] } };

beforeEach(() => {
  fails = false;
  lookUp = vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockImplementation((found, failed) => {
    // `fails` is read at each call, so a test can change the outcome midway.
    if (fails) failed?.({ message: 'no signal' } as GeolocationPositionError);
    else found(here);
  });
});
const lookups = () => lookUp.mock.calls.length;

it('looks the position up once for all who ask, and answers with it from then on', async () => {
  const service = new GeoLocationService();
  expect(await Promise.all([service.findLocation(), service.findLocation()])).toEqual([here, here]);
  // Any new lookup would now be rejected, so the next answer can only be the position already
  // held.
  fails = true;
  expect(await service.findLocation()).toBe(here);
  expect(lookups()).toBe(1);
});

it('tries again after the first failure only', async () => {
  fails = true;
  const service = new GeoLocationService();
  await expect(service.findLocation()).rejects.toMatchObject({ message: 'no signal' });
  // The first call looks up twice; the second adds just one, which makes three.
  expect(lookups()).toBe(2);
  await expect(service.findLocation()).rejects.toMatchObject({ message: 'no signal' });
  expect(lookups()).toBe(3);
});

it('does not try without a network', async () => {
  mobileconfig.externalServiceManagerMockEnabled = false;
  native.connection = { type: 'none' };
  await expect(new GeoLocationService().findLocation()).rejects.toThrow();
  expect(lookups()).toBe(0);
});

it('keeps the position fresh until it is stopped, unless Android refuses', async () => {
  vi.useFakeTimers();
  const service = new GeoLocationService();
  await service.start();
  await vi.advanceTimersByTimeAsync(250_000);
  // The count runs from the start of the test, so the same stretch of time after `stop` must leave
  // it at three.
  expect(lookups()).toBe(3);
  service.stop();
  await vi.advanceTimersByTimeAsync(250_000);
  expect(lookups()).toBe(3);

  document.documentElement.dataset.platform = 'Android';
  // Registered before the expectations that follow, so the platform mark is removed even if one of
  // them fails.
  onTestFinished(() => {
    delete document.documentElement.dataset.platform;
  });
  native.permissions = { requestPermissions: (_names, done) => done({ hasPermission: false }) };
  await service.start();
  await vi.advanceTimersByTimeAsync(250_000);
  expect(lookups()).toBe(3);
});
