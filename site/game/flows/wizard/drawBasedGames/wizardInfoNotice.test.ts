/*
 * Checks when the wizard's notice is due, with flags served by a fake server and read through the
 * real reader. Each test publishes a document and then asks for the notice by game, so the calls
 * within a test build on what earlier ones have stored.
 */
import { readDynamicFlags } from 'site/game/common/utils/dynamicFlags';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { takeWizardNotice } from './wizardInfoNotice';

const flags = {
  gameListForDeletion: ['lotto'],
  showWizardInfoPopup: true,
  wizardMultiInfoPopup: false,
  wizardInfoPopupReset: '2026-01-15T06:00:00Z',
  wizardInfoPopupMessage: 'Lotto retires in May.',
};

/** The document as the lottery last edited it, read by a phone that keeps no copy. */
const publish = (changes: Partial<typeof flags> = {}) => {
  // Drops the kept flags, so that the next read fetches the new document. The record of the notice
  // already told has another key and stays.
  for (const key of Object.keys(localStorage)) if (key.includes('appDynamicFlagConfig')) localStorage.removeItem(key);
  fakeServer({ 'GET /appDynamicFlagConfig.json': { body: [{ active: true, content: { ...flags, ...changes } }] } });
};

const notice = async (classname: string) => takeWizardNotice(await readDynamicFlags(), classname);

it('comes once, and again when its date moves on', async () => {
  publish();
  // A game off the list gets nothing and stores nothing, so the notice is still due for lotto.
  expect(await notice('powerball')).toBeUndefined();
  expect(await notice('lotto')).toBe(flags.wizardInfoPopupMessage);
  expect(await notice('lotto')).toBeUndefined();
  publish({ wizardInfoPopupReset: '2026-02-01T06:00:00Z' });
  expect(await notice('lotto')).toBe(flags.wizardInfoPopupMessage);
});

it('comes at every visit where that is wanted, and never while it is switched off', async () => {
  publish({ wizardMultiInfoPopup: true });
  expect(await notice('lotto')).toBe(flags.wizardInfoPopupMessage);
  expect(await notice('lotto')).toBe(flags.wizardInfoPopupMessage);
  publish({ wizardMultiInfoPopup: true, showWizardInfoPopup: false });
  expect(await notice('lotto')).toBeUndefined();
});
