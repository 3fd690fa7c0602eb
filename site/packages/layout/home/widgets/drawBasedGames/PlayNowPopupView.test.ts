/*
 * Opens the popup the way a tap on a tile does, through `handleTargetModal`, and reads the offers
 * from the page. The content comes from the mock file, put into the store before each test. The
 * last test goes on to a real purchase in the test setup and compares the balance before and after
 * it.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import buyNowContent from 'site/packages/cms/mock/en/1.0.0/BuyNow/BuyNowContent.json';
import { popup, shows, startSelling, wealth } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { handleTargetModal } from './handleTargetModal';
import './PlayNowPopupView';

/**
 * The handler is given a button that is not on the page; the game's name on it is enough.
 */
const tapModal = (game: string) => {
  const control = document.createElement('button');
  control.dataset.qbGameName = game;
  return handleTargetModal(control);
};
/**
 * Without a popup this is an empty list.
 */
const offers = () => [...(popup()?.querySelectorAll<HTMLElement>('[data-qb-selector="quickPick"]') ?? [])];
const textsOf = (elements: HTMLElement[]) => elements.map((element) => element.textContent.replace(/\s+/g, ' ').trim());

beforeEach(() => {
  startSelling();
  store.set(mobileconfig.cms.endPoints.buyNowContent.url, { data: buyNowContent, cachedDate: Date.now() });
});

// Each price is the rows times the price of one: for powerball 3 × $2.00 = $6.00, for pick3 5 ×
// $0.50 = $2.50.
it.each([
  ['powerball', ['1 Rows QP $2.00', '3 Rows QP $6.00', '5 Rows QP $10.00']],
  ['lotto', ['1 Rows QP $2.00', '3 Rows QP $6.00', '5 Rows QP $10.00']],
  ['pick3', ['1 Rows QP $0.50', '3 Rows QP $1.50', '5 Rows QP $2.50']],
  ['keno', ['1 Rows QP $1.00']],
])('offers ready-made wagers of %s', async (game, texts) => {
  await tapModal(game);
  await shows(common.createYourOwn);
  expect(textsOf(offers())).toEqual(texts);
});

it('opens nothing for a game without offers, and says when they cannot be read', async () => {
  await tapModal('luckyforlife');
  expect(popup()).toBeNull();
  // The stored content has to go first, or the offers could still be taken from it.
  store.dropCopies();
  mobileconfig.dynamicMockLoader['GET BuyNowContent.json'] = true;
  await tapModal('powerball');
  await shows(common.errorWhenRetrievingQuickBuyContent);
});

it('buys once however often its offers are tapped, at the price that it shows', async () => {
  await session.login('Demo', 'sunshine');
  const [before] = await wealth();
  await tapModal('lotto');
  await shows(common.createYourOwn);
  // The list holds the three offers twice, so six taps follow one another within the two seconds
  // that count as one.
  for (const offer of [...offers(), ...offers()]) offer.click();
  await vi.waitFor(() => expect(location.hash).toBe('#game/games/receipt'));
  // The balance is in cents: only the first offer, one row at $2.00, is paid.
  expect((await wealth())[0]).toBe(Number(before) - 200);
  popupviewmanager.getCurrentPopup()?.close();
});
