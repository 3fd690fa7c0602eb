/*
 * Checks the bus by what subscribers hear: who is reached, how often, and what is kept for later.
 * The first test also reads the list of subscriptions that the bus writes to session storage.
 */
import { expect, test } from 'vitest';
import { messagebus } from './MessageBus';

test('two views hear one topic with the same method, and each stops for itself', async () => {
  class View {
    heard: unknown[] = [];
    update(value: unknown) {
      this.heard.push(value);
    }
  }
  const [one, two] = [new View(), new View()];
  messagebus.subscribe('topic', one, one.update);
  messagebus.subscribe('topic', one, one.update);
  messagebus.subscribe('topic', two, two.update);
  messagebus.publish('topic');
  // Both views share one function from the prototype, so only the context tells them apart;
  // without it the subscription of the first view would end.
  messagebus.unsubscribe('topic', two.update, two);
  messagebus.publish('topic');

  expect([one.heard.length, two.heard.length]).toEqual([2, 1]);
  // The list is written in a microtask, which runs before this await goes on.
  await Promise.resolve();
  expect(JSON.parse(sessionStorage.getItem('subscribedEvents') ?? '').at(-1)).toEqual({
    topic: 'topic',
    handler: 'update',
  });
});

test('a queued message comes at once and again with the next subscription to anything', () => {
  const heard: string[] = [];
  messagebus.subscribe('first', null, () => heard.push('first'));
  messagebus.publish('first', undefined, true);
  messagebus.subscribe('other', null, () => undefined);
  // The queue was emptied by the subscription before, so this one brings no third delivery.
  messagebus.subscribe('another', null, () => undefined);
  expect(heard).toEqual(['first', 'first']);
});
