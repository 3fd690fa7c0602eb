/*
 * Builds the popup with real wager state and clicks through its buttons. The first test covers
 * labels, preselection and the order of effects after a choice; the second covers what is left out
 * for vouchers.
 */
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { DrawOption } from 'site/game/common/utils/drawOptions';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { expect, it } from 'vitest';
import { DrawsPickerPopupView } from './DrawsPickerPopupView';

const options = (...durations: number[]): DrawOption[] =>
  durations.map((duration) => ({ duration, value: duration, type: 'wager' }));

it('sets the duration and is gone before it tells what was chosen', () => {
  const wager = new WagerModel({ gameName: 'pwrb' });
  wagermanager.putWagerModel(wager);
  const subscription: DrawOption = { duration: 8, value: '8 Draws', type: 'subscription', subscriptionWeek: '4 Weeks' };
  const told: unknown[] = [];
  const popup = new DrawsPickerPopupView({
    createElTemplateParams: {
      extendedPlaySelections: options(1, 2, 4),
      subscriptionsSelections: [subscription],
      selectedValue: 2,
    },
    // Records the state at the moment of the call, so the order inside the popup shows: the
    // duration must be set and the popup closed by then.
    closeCallback: (option) => told.push(option, wager.get('duration'), popup.isOpen),
  });
  popup.createEl();
  popup.open();
  const choices = popup.$('button');
  expect(choices.toArray().map((choice) => choice.textContent.replace(/\s+/g, ' ').trim())).toEqual([
    '1 DRAW',
    '2 DRAWS',
    '4 DRAWS',
    '8 Draws 4 Weeks',
  ]);
  expect(choices.filter('[aria-pressed="true"]').attr('data-value')).toBe('2');
  // The last button stands at index 3, just after the three extended plays, so it must lead to the
  // first subscription.
  choices.last().trigger('click');
  expect(told).toEqual([subscription, 8, false]);
});

it('offers no subscriptions to voucher players', () => {
  const popup = new DrawsPickerPopupView({
    createElTemplateParams: {
      extendedPlaySelections: options(1),
      subscriptionsSelections: options(9),
      isVoucher: true,
    },
    closeCallback: () => undefined,
  });
  popup.createEl();
  // Of the two options passed in, the one for 9 draws must not get a button.
  expect(popup.$('button')).toHaveLength(1);
});
