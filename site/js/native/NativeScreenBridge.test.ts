/*
 * Hands shell events to `processMessage` and checks which accounts reach the message bus.
 */
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { expect, it, vi } from 'vitest';
import { NativeScreenBridge } from './NativeScreenBridge';

const registered = EVENTS.NATIVE_REGISTRATION_SUCCESSFUL;

// An absent payload is read as `{}` and still published, whereas one cut short parses to nothing
// and is dropped.
it.each([
  [
    'a new account',
    registered,
    '{"username":"alex","password":"Secret-4711"}',
    [{ username: 'alex', password: 'Secret-4711' }],
  ],
  ['no payload', registered, undefined, [{}]],
  ['a broken payload', registered, '{"password":"Secret-4711"', []],
  ['an event of another kind', 'SOMETHING', '{"password":"Secret-4711"}', []],
])('passes on %s and logs none of it', (_, eventName, payload, expected) => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  const accounts: unknown[] = [];
  messagebus.subscribe(registered, accounts, (account) => accounts.push(account));
  NativeScreenBridge.processMessage(eventName, payload);
  expect(accounts).toEqual(expected);
  // Looks through all logged arguments, including those for the unknown event.
  expect(JSON.stringify(log.mock.calls)).not.toContain('Secret-4711');
});
