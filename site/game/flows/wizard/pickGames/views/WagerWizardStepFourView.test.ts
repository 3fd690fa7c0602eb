/*
 * Opens the fourth step of the pick wizard on a wager and reads what the page makes of it. `open`
 * puts the wager, and where asked a subscription that holds it, into the wager manager before the
 * view is made, then hands back the wager with small readers of the page. The tests tap inputs and
 * compare the total with the wager's attributes, or look only at the buttons that end the page.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { startGames } from 'tests/games';
import { beforeEach, expect, it } from 'vitest';
import { WagerWizardStepFourView } from './WagerWizardStepFourView';

const open = async (
  attributes: Partial<WagerModel['attributes']>,
  subscription?: { id: string; renewalStatus?: string },
) => {
  const wager = new WagerModel({
    gameName: 'pck3',
    rows: [],
    betType: 'Straight',
    drawNames: ['BOTH'],
    stake: 50,
    ...attributes,
  });
  wager.addRow([1, 2, 3]);
  wagermanager.putWagerModel(wager);
  if (subscription) wagermanager.putSubscriptionModel(new SubscriptionModel({ ...subscription, wager }));
  const view = new WagerWizardStepFourView();
  // In the app the dispatcher sets this before it opens a page; here the test has to.
  view.classname = 'pick3';
  await view.handlePageChange('handpicked', 'edit');
  return {
    wager,
    // Does nothing when the target isn't on the page.
    tap: (target: string) => view.$(target)[0]?.click(),
    total: () => view.$('[data-qb-selector="total"]').text(),
    buttons: () =>
      view
        .$('.bottom-bar button')
        .toArray()
        .map((button) => button.textContent?.trim()),
  };
};

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
});

it('prices the play by what it is played for, its draws and Vexa Match', async () => {
  // 50 cents for each of the two draws of a day, over a duration of 2: 50 × 2 × 2 = 200 cents. The
  // stake of 100 doubles that to $4.00, and the multiplier adds $2.00.
  const { tap, total, wager } = await open({ duration: 2 });
  expect(total()).toBe('$2.00');
  tap('#stake100');
  expect(total()).toBe('$4.00');
  tap('#multiplier');
  expect(total()).toBe('$6.00');
  expect(wager.get('addonWagers')).toEqual([{ boards: [{ selections: ['1'], stake: 100 }] }]);
  tap('#nomultiplier');
  expect([total(), wager.get('addonWagers')]).toEqual(['$4.00', []]);
});

it('keeps the dollar of a play type that costs no less', async () => {
  const { tap, total, wager } = await open({ betType: 'Straight/Box', stake: 100 });
  tap('#stake50');
  expect([total(), wager.get('stake')]).toEqual(['$2.00', 100]);
});

it.each([
  [{}, undefined, ['Add to Cart', 'Buy Now']],
  [{ id: 'w1' }, undefined, ['Save']],
  [{ playslipId: 7 }, undefined, ['Save']],
  [{}, { id: 's1' }, ['Save']],
  [{}, { id: 's1', renewalStatus: 'RENEWED' }, ['Add to Cart', 'Buy Now']],
])(
  'where the app sells, a wager with %j and the subscription %j ends with %j',
  async (attributes, subscription, ends) => {
    // Set before the page opens, as the buttons are drawn then.
    mobileconfig.allowWagering = true;
    const { buttons } = await open(attributes, subscription);
    expect(buttons()).toEqual(ends);
  },
);
