/*
 * Calls entries of the event table directly and compares the complete command lists they return,
 * with no plugin or network involved. Each row holds an event name, the data passed in and the
 * commands expected, so a changed separator, field name or text conversion fails the row of that
 * name.
 */
import { expect, it } from 'vitest';
import { type Command, CommonCommands, type EventData } from './CommonCommands';

it.each<[name: string, data: EventData, commands: Command[] | undefined]>([
  ['store_locator-around_me', {}, [['send', 'event', 'store locator', 'around me']]],
  ['games-buy_now', { game: 'The "Big" \\ One' }, [['send', 'event', 'games', 'buy now', 'The "Big" \\ One']]],
  ['games-quick_pick_shake', {}, [['send', 'event', 'games', 'quick pick', '']]],
  [
    'purchase_limits-update',
    { daily: 10, weekly: 50, monthly: 200 },
    [['send', 'event', 'purchase limits', 'update', '10-50-200']],
  ],
  [
    'scanner-result',
    { result: 'ok', platform: 'iOS', model: 'iPhone', os: 17 },
    [['send', 'event', 'scanner', 'result', 'ok | iOS | iPhone | 17']],
  ],
  [
    'collect_winnings-mail_check-confirm',
    { amtToTransfer: 12.5 },
    [['send', 'event', 'collect winnings', 'mail check', 'confirm', '12.5']],
  ],
  ['navigation-open_menu', {}, [['send', 'event', 'navigation', 'open menu', { nonInteraction: 1 }]]],
  [
    'ecommerce-addTransaction',
    { transactionId: 'o-1', price: null },
    [['ecommerce:addTransaction', { id: 'o-1', affiliation: 'Sorvel vAdorure', revenue: '' }]],
  ],
  [
    'ecommerce-addItem',
    { transactionId: 'o-1', sku: 7, category: 'cart', gameName: 'Keno', item_price: 0, item_quantity: 2 },
    [['ecommerce:addItem', { id: 'o-1', sku: '7', category: 'cart', name: 'Keno', price: '0', quantity: '2' }]],
  ],
  ['scanner-apprating', {}, undefined],
])('%s', (name, data, commands) => {
  // The optional call lets a name without an entry give undefined, which the last row,
  // 'scanner-apprating', expects.
  expect(CommonCommands[name]?.(data)).toEqual(commands);
});
