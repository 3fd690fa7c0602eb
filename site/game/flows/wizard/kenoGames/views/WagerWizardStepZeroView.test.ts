import Backbone from 'backbone';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { expect, it, vi } from 'vitest';
import { beginWager } from '../utils/beginWager';
import { WagerWizardStepZeroView } from './WagerWizardStepZeroView';

const draw = (id: string, closeTime: number, primary: string[]) => ({
  gameName: 'keno',
  id,
  closeTime,
  status: 'PAYABLE',
  results: [{ prizeTierId: 'Regular', primary }],
});

it.each([
  ['its numbers', { body: { draws: [draw('8', 2, ['5', '80']), draw('7', 1, ['1', '2'])] } }, 'Last Draw (#8): 5 80'],
  ['that they are not in', { body: { draws: [draw('8', 2, [])] } }, 'Last Draw (#8): Results not in'],
  ['as much when it cannot be read', { status: 500 }, 'Last Draw Results not in'],
])('tells of the last draw %s, and begins anew', async (_, reply, lastDraw) => {
  startGames();
  Backbone.history.start({ silent: true });
  fakeServer({ 'GET /draw-games/draws': reply });
  beginWager({ spot: 3 });
  const view = new WagerWizardStepZeroView();
  view.classname = 'keno';
  await view.handlePageChange();
  const text = () => view.$('[data-qb-selector="balls"]').text().replace(/\s+/g, ' ').trim();
  await vi.waitFor(() => expect(text()).toBe(lastDraw));
  expect(wagermanager.getWagerModel().get('spot')).toBeUndefined();
});
