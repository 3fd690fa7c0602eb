/*
 * Checks how content documents are filtered, stored, renewed and dropped, using a fake server and
 * the real store. Two further tests read the documents shipped with the app, to make sure that the
 * start finds something to show and that the terms are old enough for the demo players.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { readRecord } from 'site/js/utils/common/records';
import { store } from 'site/js/utils/common/store';
import { publishedAt } from 'site/packages/player/utils/SectionsDocument';
import { fakeServer } from 'tests/fakeServer';
import { expect, it, vi } from 'vitest';
import { externalcontentmanager } from './ExternalContentManager';

const { cms } = mobileconfig;
const url = 'https://mock/content/tips.json';
/**
 * Only the first is active: a missing mark counts as inactive, and so does an end date in the
 * past.
 */
const items = [
  { name: 'shown', active: true },
  { name: 'switched off', active: false },
  { name: 'unmarked' },
  { name: 'over', active: true, endDate: Date.now() - 1000 },
];
const names = (list: readonly Record<string, unknown>[]) => list.map(({ name }) => name);
const read = (keepInactive?: boolean) => externalcontentmanager.getContent(url, names, keepInactive);

it('gives the active items, from the copy on the phone once there is one', async () => {
  const { requests } = fakeServer({ 'GET tips.json': { body: items } });
  expect(externalcontentmanager.getCachedContent(url, names)).toBeUndefined();
  expect(await read()).toEqual(['shown']);
  // The store holds the document unfiltered, so inactive items can still be had from it without a
  // second request.
  expect(await read(true)).toEqual(names(items));
  expect(externalcontentmanager.getCachedContent(url, names)).toEqual(['shown']);
  expect(requests).toHaveLength(1);
});

it('still gives an old copy, and renews it for the next reader', async () => {
  fakeServer({ 'GET tips.json': { body: items } });
  // An age of exactly cacheTTL is already expired, since a fresh copy must be younger than that.
  store.set(url, { data: [{ name: 'old', active: true }], cachedDate: Date.now() - cms.cacheTTL });
  expect(await read()).toEqual(['old']);
  // The renewal runs in the background, so reads give the old item until the new copy is stored.
  await vi.waitFor(async () => expect(await read()).toEqual(['shown']));
});

it('tries the second source, tells when there is nothing to show, and keeps only what can be read', async () => {
  const server = fakeServer();
  await expect(read()).rejects.toThrow('Unable to load content');
  server.replies = { 'GET second.json': { body: items } };
  // What the second source gives is stored under the first address, which is why the next read,
  // knowing only that one, succeeds.
  await externalcontentmanager.getContent({ url, fallbackUrl: 'https://mock/second.json' }, names);
  expect(await read()).toEqual(['shown']);

  server.replies = { 'GET second.json': { body: 'null' } };
  // With the copy still there no request would be made, and the unreadable reply would go
  // unnoticed.
  store.dropCopy(url);
  await expect(
    externalcontentmanager.getContent({ url, fallbackUrl: 'https://mock/second.json' }, names),
  ).rejects.toThrow();
  // The reader runs before the document is stored, so one that it rejects leaves no copy.
  expect(store.has(url)).toBe(false);

  // A copy without active items does not serve either. The read goes on to the first source, which
  // has no reply here.
  store.set(url, { data: [{ name: 'off', active: false }], cachedDate: Date.now() });
  await expect(read()).rejects.toThrow('Unable to load content');
});

it('drops old documents only while newer ones can be had', () => {
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  mobileconfig.externalServiceManagerMockEnabled = false;
  // Dated 1970, and so expired for any reader.
  const old = { data: items, cachedDate: 0 };
  const flushed = cms.endPoints.deviceBlackList.url;
  for (const key of [url, flushed, 'loginTime']) store.set(key, old);
  const left = () => {
    externalcontentmanager.verifyCache();
    externalcontentmanager.flushCache();
    // Both clean-ups have run by now, and what remains is listed in the order of the keys.
    return [url, flushed, 'loginTime'].filter(store.has);
  };
  // Offline nothing may go, however old it is.
  expect(left()).toEqual([url, flushed, 'loginTime']);
  isOnline.mockReturnValue(true);
  // The login time has the same old date but is no content document, so it stays.
  expect(left()).toEqual(['loginTime']);
});

it('finds every document of the start among the files of the app, with something to show', async () => {
  // These four are read whatever their preload mark says; of the others, only the marked ones.
  const { landingPageWidgets, gameCarouselOrder, appDynamicFlagConfig, featureTourContent, ...others } = cms.endPoints;
  const ahead = Object.values(others).filter(({ preload }) => preload);
  for (const endpoint of [landingPageWidgets, gameCarouselOrder, appDynamicFlagConfig, featureTourContent, ...ahead]) {
    // The leading slash reads the file of the app itself. A document without active items would
    // reject, not give an empty list.
    await expect(
      externalcontentmanager.getContent(`/${endpoint.url}`, Array.from),
      endpoint.url,
    ).resolves.not.toHaveLength(0);
  }
});

it('ships terms and policies that the demo players have accepted', async () => {
  // Each document must be strictly older than this moment.
  const accepted = Date.parse('2020-06-22T00:00:00Z');
  const { termsAndConditions, fullPrivacyPolicy, lightPrivacyPolicy } = cms.endPoints;
  for (const endpoint of [termsAndConditions, fullPrivacyPolicy, lightPrivacyPolicy]) {
    // Only the first active item is asked for its date.
    const published = await externalcontentmanager.getContent(`/${endpoint.url}`, ([item]) =>
      publishedAt(readRecord(item)),
    );
    expect(published, endpoint.url).toBeLessThan(accepted);
  }
});
