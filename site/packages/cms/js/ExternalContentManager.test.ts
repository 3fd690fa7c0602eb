import { cms } from 'site/config/contentEndpoints';
import { mobileconfig } from 'site/config/MobileConfig';
import { interception } from 'site/js/mock/Interception';
import { store } from 'site/js/utils/common/store';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { externalcontentmanager } from './ExternalContentManager';

const url = 'https://mock/content/tips.json';
const items = [
  { name: 'shown', active: true },
  { name: 'switched off', active: false },
  { name: 'unmarked' },
  { name: 'over', active: true, endDate: Date.now() - 1000 },
];
const names = (list: { name: string }[]) => list.map(({ name }) => name);
const read = (keepInactive?: boolean) => externalcontentmanager.getContent<{ name: string }>(url, keepInactive);

let body: unknown;
let requests: string[];

const serve = (address: string | RegExp, status = 200) =>
  interception.register({
    latency: 0,
    verb: 'GET',
    url: address,
    status,
    reply: (request) => {
      requests.push(request.url);
      return { body };
    },
  });

beforeEach(() => {
  body = items;
  requests = [];
});
afterEach(() => interception.removeAll());

it('gives the active items, from the copy on the phone once there is one', async () => {
  serve(url);
  expect(externalcontentmanager.getCachedContent(url)).toEqual([]);
  expect(names(await read())).toEqual(['shown']);
  expect(names(await read(true))).toEqual(names(items as { name: string }[]));
  expect(names(externalcontentmanager.getCachedContent<{ name: string }>(url))).toEqual(['shown']);
  expect(requests).toHaveLength(1);
});

it('still gives an old copy, and renews it for the next reader', async () => {
  serve(url);
  store.set(url, { data: [{ name: 'old', active: true }], cachedDate: Date.now() - cms.cacheTTL });
  expect(names(await read())).toEqual(['old']);
  await vi.waitFor(async () => expect(names(await read())).toEqual(['shown']));
});

it('tries the second source, and tells when there is nothing to show', async () => {
  serve(url, 500);
  await expect(read()).rejects.toThrow('Unable to load content');
  serve(/second/);
  await externalcontentmanager.getContent({ url, fallbackUrl: 'https://mock/second.json' });
  expect(names(await read())).toEqual(['shown']);

  store.set(url, { data: [{ name: 'off', active: false }], cachedDate: Date.now() });
  await expect(read()).rejects.toThrow('Unable to load content');
});

it('drops old documents only while newer ones can be had', () => {
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  mobileconfig.externalServiceManagerMockEnabled = false;
  const old = { data: items, cachedDate: 0 };
  const flushed = cms.endPoints.deviceBlackList.url;
  for (const key of [url, flushed, 'loginTime']) store.set(key, old);
  const left = () => {
    externalcontentmanager.verifyCache();
    externalcontentmanager.flushCache();
    return [url, flushed, 'loginTime'].filter(store.has);
  };
  expect(left()).toEqual([url, flushed, 'loginTime']);
  isOnline.mockReturnValue(true);
  expect(left()).toEqual(['loginTime']);
});

it('finds every document of the start among the files of the app, with something to show', async () => {
  const { landingPageWidgets, gameCarouselOrder, appDynamicFlagConfig, featureTourContent, ...others } = cms.endPoints;
  const ahead = Object.values(others).filter(({ preload }) => preload);
  for (const endpoint of [landingPageWidgets, gameCarouselOrder, appDynamicFlagConfig, featureTourContent, ...ahead]) {
    await expect(externalcontentmanager.getContent(`/${endpoint.url}`), endpoint.url).resolves.not.toHaveLength(0);
  }
});

it('ships terms and policies that the demo players have accepted', async () => {
  const accepted = Date.parse('2020-06-22T00:00:00Z');
  const { termsAndConditions, fullPrivacyPolicy, lightPrivacyPolicy } = cms.endPoints;
  for (const endpoint of [termsAndConditions, fullPrivacyPolicy, lightPrivacyPolicy]) {
    const [item] = await externalcontentmanager.getContent<{ lastUpdatedTime: string }>(`/${endpoint.url}`);
    expect(Date.parse(item?.lastUpdatedTime ?? ''), endpoint.url).toBeLessThan(accepted);
  }
});
