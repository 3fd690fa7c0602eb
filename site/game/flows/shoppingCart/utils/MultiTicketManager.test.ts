/*
 * Checks how a playslip is added several times over, using a callback that takes a set number of
 * copies and notes the `playslipId` each arrives with. One helper returns those ids, the popups
 * opened and the route reached, so a test compares the whole outcome at once.
 */
import Backbone from 'backbone';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { beforeEach, expect, it, vi } from 'vitest';
import { MultiTicketManager } from './MultiTicketManager';

beforeEach(() => void Backbone.history.start({ silent: true }));

/** Adds copies of an edited playslip; `room` is how many fit. */
const add = async (copies: number, room: number = copies) => {
  const playslips: (number | undefined)[] = [];
  const alert = vi.fn();
  messagebus.subscribe(EVENTS.OPEN_POPUP, alert, alert);
  await MultiTicketManager.processMultipleTickets(
    new WagerModel({ playslipId: 7 }),
    new SubscriptionModel(),
    async (wager) => {
      if (playslips.length === room) throw new Error('The holder is full.');
      playslips.push(wager.get('playslipId'));
      return true;
    },
    copies - 1,
  );
  return { playslips, alerts: alert.mock.calls.length, route: location.hash };
};

it('replaces the edited playslip once and adds the other copies as new ones', async () => {
  expect(await add(3)).toEqual({ playslips: [7, undefined, undefined], alerts: 0, route: '#playslipHolder' });
});

it('stops at the first copy that is refused, and shows what was added', async () => {
  expect(await add(3, 1)).toEqual({ playslips: [7], alerts: 1, route: '#playslipHolder' });
  // The first call has left the route at the holder. Moving away shows that the player stays put
  // when no copy was added: `added` is 0, so nothing redirects.
  Backbone.history.navigate('game/powerball/wizard/3');
  expect(await add(2, 0)).toEqual({ playslips: [], alerts: 1, route: '#game/powerball/wizard/3' });
});
