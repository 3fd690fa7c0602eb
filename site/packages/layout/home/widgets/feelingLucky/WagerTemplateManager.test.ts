/*
 * Follows an amount from feelingLuckyWidget through WagerTemplateManager into the cart. Some tests
 * let the simulated platform propose the games, others put their own templates in its place or
 * build a single wager directly. Failures are checked by the alert that the player sees and by a
 * cart that stays empty.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerTemplate } from 'site/externalServices/qb/js/models/GeneratedGamesModel';
import { DrawGamesGeneratorServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/generator/games/DrawGamesGeneratorServiceManager';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { askedPopups } from 'tests/popups';
import { shows, startSelling } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { feelingLuckyWidget } from './feelingLuckyWidget';
import { WagerTemplateManager } from './WagerTemplateManager';

const template = (gameName: string, fields: Partial<WagerTemplate> = {}): WagerTemplate => ({
  gameName,
  betType: 'Regular',
  numberOfBoards: 1,
  ...fields,
});
const propose = (...templates: WagerTemplate[]) =>
  vi.spyOn(DrawGamesGeneratorServiceManager, 'getGameTemplates').mockResolvedValue(templates);
/**
 * Cents; an item without a wager or a price counts as 0.
 */
const totalInCart = async () =>
  (await shoppingcartmanager.read())
    .get('items')
    .reduce((sum, { attributes }) => sum + (attributes.wager?.get('price') ?? 0), 0);

let switches: ReturnType<typeof startSelling>;

beforeEach(() => {
  // The last test turns this on, and the configuration is shared, so each test starts by turning
  // it off.
  mobileconfig.convenience = false;
  switches = startSelling();
});

// The underscore only groups digits: 115_00 is 11,500 cents. The prices of all wagers together
// must come to the amount exactly.
it.each([1000, 250, 115_00])('spends %i cents as a whole', async (amount) => {
  await feelingLuckyWidget.addWagersToCart(amount);
  await shows('Wagers have been added to the cart. Good Luck!');
  expect(await totalInCart()).toBe(amount);
});

// One board of Lotto becomes 2 rows for 200, whereas 2 boards of Powerball are 2 rows for 400. The
// space in "Str " is trimmed before the label is looked up, and a bet type that is not found as
// written is compared without its final digits.
it.each([
  ['two plays of a game by the name that players read', template('Powerball', { numberOfBoards: 2 }), 2, 400],
  ['a play of Lotto, which is a pair', template('loto'), 2, 200],
  ['a pick game with its bet type and draw', template('pck3', { betType: 'Str ', drawName: 'EVENING' }), 1, 50],
  ['a bet type that depends on the digits', template('pck3', { betType: 'Frn2' }), 1, 50],
  ['Vexa Match', template('csh5', { addonWagerTemplates: [{}] }), 1, 200],
])('makes %s', async (_, proposal, rows, price) => {
  const wager = await WagerTemplateManager.generateWagerModel(proposal);
  expect([wager.get('rows')?.length, wager.get('price')]).toEqual([rows, price]);
  expect(
    wager
      .get('rows')
      ?.flatMap(({ primary }) => primary)
      .every(({ quickPick }) => quickPick),
  ).toBe(true);
  await cart.add([wager]);
  expect(await cart.count()).toBe(1);
});

it('asks for no more wagers than there are places, and for none when the cart is full', async () => {
  const asked = propose(template('pwrb'));
  // With 48 items there is room for 2 wagers, hence the call with 1000 and 2. With 50 the room is
  // 0 and the error comes before the platform is asked, so no second call is recorded.
  const count = vi.spyOn(cart, 'count').mockResolvedValue(48);
  await feelingLuckyWidget.addWagersToCart(1000);
  count.mockResolvedValue(50);
  await feelingLuckyWidget.addWagersToCart(1000);
  await shows(common.shoppingCartMaxReached);
  expect(asked.mock.calls).toEqual([[1000, 2]]);
});

// In the second case the first template is good and the second fails. Nothing is added, because
// the cart is filled only after every wager has been made.
it.each([
  ['there are no templates', () => propose()],
  ['a game is not on sale here', () => propose(template('pwrb'), template('Bingo'))],
  [
    'no numbers can be drawn',
    () => {
      switches['POST /random/quickpicks'] = true;
    },
  ],
])('tells the player and adds nothing when %s', async (_, fail) => {
  fail();
  await feelingLuckyWidget.addWagersToCart(1000);
  await shows('Feeling Lucky');
  expect(await cart.count()).toBe(0);
});

// With convenience on, the tap goes through whenSignedIn: the visitor is asked to sign in, and the
// popup for the amount does not open.
it('makes playslips for players only: a visitor could not open them', () => {
  mobileconfig.convenience = true;
  const asked = vi.fn();
  messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, asked, asked);
  const popups = askedPopups();
  const section = document.createElement('section');
  feelingLuckyWidget.render(section);
  section.querySelector('button')?.click();
  expect(asked).toHaveBeenCalledOnce();
  expect(popups).toEqual([]);
});
