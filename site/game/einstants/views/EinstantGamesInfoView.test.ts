/*
 * Drives the page of one instant game and reads the outcome from the text of `#pageContent`. Each
 * test gets its own switches from `startSelling`, and `open` settles once the tabs are drawn,
 * given up, or the page has led elsewhere.
 */
import $ from 'jquery';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { einstantspurchasemanager } from 'site/game/einstants/utils/einstantspurchasemanager';
import { startSelling } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { EinstantGamesInfoView } from './EinstantGamesInfoView';

const text = () => $('#pageContent').text();
const open = (id: string) => new EinstantGamesInfoView().handlePageChange(id);

let switches: ReturnType<typeof startSelling>;
beforeEach(() => {
  switches = startSelling();
});

it('opens the game that the address names, and plays that one whatever was chosen since', async () => {
  await open('124');
  $('[role="tab"]').last().trigger('click');
  expect(text()).toContain('There is a 1 in 9.00 overall chance');
  // Takes the choice away, so that only the tap on "try" can put this game back into the manager.
  RevealManager.resetManager();
  const play = vi.spyOn(einstantspurchasemanager, 'tryWager').mockResolvedValue();
  $('[data-qb-selector="try"]').trigger('click');
  expect(play).toHaveBeenCalledOnce();
  expect(RevealManager.getReveal()?.get('name')).toBe('Velvet Canyon');
});

it('can be played without its documents', async () => {
  // With this switch on, the tabs are given up, while the game and its buy button stay.
  switches['GET /einstant-games/reveal'] = true;
  await open('124');
  expect(text()).toContain('Velvet Canyon');
  expect($('[role="tab"]')).toHaveLength(0);
  expect($('[data-qb-selector="buy"]')).toHaveLength(1);
});

it('leads from an unknown game to the catalogue', async () => {
  await open('999');
  expect(location.hash).toBe('#game/einstants/catalog');
});
