/*
 * Checks how the catalogue is put together from three sources: the games of a laid-over service,
 * the device's list of refused games and the content service's entries. The last two come from a
 * fake server. Further tests cover the match by id and version, and the picture address that a
 * game or plain record resolves to.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { EinstantRevealCatalogCollection } from 'site/externalServices/qb/js/models/EinstantRevealCatalogCollection';
import { type EinstantGame, EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { layOverServices } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { beforeEach, expect, it, onTestFinished } from 'vitest';
import { EinstantImageURLResourceResolver } from './EinstantImageURLResourceResolver';
import { EinstantsCatalogUtils } from './EinstantsCatalogUtils';

const games = [
  { id: 480, versionId: 498, name: 'One' },
  { id: 124, versionId: 142, name: 'Two' },
  { id: 309, versionId: 327, name: 'Three' },
] as EinstantGame[];

beforeEach(() => {
  // Made anew for each test, because `getCatalogItems` removes games from the very collection it
  // is given. The value returned by `layOverServices` is run when the test ends.
  const model = new EinstantRevealCatalogCollection(games, { parse: false });
  onTestFinished(layOverServices(() => ({ getEinstants: async () => ({ model, response: {}, options: {} }) })));
});

/**
 * Ids are texts here and numbers in the catalogue, so the entry is merged only if the match
 * ignores that difference.
 */
const content: FakeReply = {
  body: [{ id: '480', versionId: '498', active: 'true', imageLargeURL_v2: '/one.png' }],
};
/**
 * Names a game by id and version joined with a hyphen, so "124-142" refuses the game Two.
 */
const refusing: FakeReply = { body: [{ active: true, devices: [{ games: ['124-142'] }] }] };

it.each([
  ['without those that the device cannot run', refusing, 0, ['One', 'Three']],
  ['whole when the list of devices cannot be read', { status: 500 }, 0, ['One', 'Two', 'Three']],
  ['cut where only some are wanted', refusing, 1, ['One']],
])('the catalogue comes %s', async (_name, blackList, max, expected) => {
  const server = fakeServer({ 'GET deviceBlackList.json': blackList, 'GET catalogContent.json': content });
  // The limit counts what is left after the refusal: One and Three remain, and a `max` of 1 keeps
  // One. A `max` of 0 cuts nothing.
  const shown = await EinstantsCatalogUtils.getCatalogItems(false, max);
  expect(shown.models.map((game) => game.get('name'))).toEqual(expected);
  // The entry is laid over the game, which is why the id is now the text "480" and no longer a
  // number.
  expect(shown.at(0)?.attributes).toMatchObject({ id: '480', imageLargeURL_v2: '/one.png' });
  // All three keys are asked for, the refused one too, since they are gathered before any game is
  // removed.
  expect(server.requests.at(-1)?.url).toMatch(/\?gameIds=480-498,124-142,309-327$/);
});

it('a game counts as sold by its version, whether ids are texts or numbers', async () => {
  fakeServer({ 'GET deviceBlackList.json': refusing, 'GET catalogContent.json': content });
  const isSold = (versionId: number) =>
    EinstantsCatalogUtils.isUnfinishedInCatalog(new EinstantRevealSummary({ id: 480, versionId }));
  expect([await isSold(498), await isSold(499)]).toEqual([true, false]);
});

const folder = '/content/dam/einstants/reveals';
// A model's own picture wins, while a plain record with the same field gets the folder's path.
// `revealId` and `revealVersionId` go before `id` and `versionId`, and without a version there is
// no address at all.
it.each([
  [new EinstantRevealSummary({ id: 1, versionId: 2, imageLargeURL_v2: '/own.png' }), '/own.png'],
  [{ id: 1, versionId: 2, imageLargeURL_v2: '/own.png' }, `${folder}/1-2/en_us/game-image.png`],
  [{ revealId: 309, revealVersionId: 327, id: 1, versionId: 2 }, `${folder}/309-327/en_us/game-image.png`],
  [{ revealId: 309 }, undefined],
])('%j has the picture %s', (source, path) => {
  const address = EinstantImageURLResourceResolver.getGameImage(source);
  expect(address).toBe(path ? mobileconfig.cms.einstants + path : '');
});
