/*
 * Runs the scripted terminal from both sides: once as a phone that offers a cart, and once as a
 * phone that connects and writes one. The first test needs a login and a filled cart, because the
 * terminal really checks that cart out on the offline platform; the second uses the test proof and
 * buys nothing.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import type { TerminalEvent } from 'site/js/native/bluetooth';
import { store } from 'site/js/utils/common/store';
import { session } from 'site/js/utils/session/Session';
import { startGames } from 'tests/games';
import { startOffline } from 'tests/offline';
import { expect, it, vi } from 'vitest';
import { cartWrite, endpointsOf, offerOf, type Proof, proofIn, resultIn, testProof } from '../frames';
import { startTerminal } from './ScriptedTerminal';

const testCart = 'adbcd13b-2524-48f9-805f-1b41a73965b4';

/** Offers a cart, and gives what the terminal does with it until it has gone. */
const offer = (cartId: string, proof: Proof) =>
  new Promise<TerminalEvent[]>((resolve) => {
    const events: TerminalEvent[] = [];
    startTerminal().peripheral.offer(offerOf(cartId, proof), (event) => {
      events.push(event);
      // The scripted visit tells this last, so the list is complete by then.
      if (event.type === 'disconnected') resolve(events);
    });
  });

it('buys the cart that a phone offers, once, and answers only who knows its checksum', async () => {
  mobileconfig.convenience = false;
  startOffline();
  startGames();
  await session.login('Demo', 'sunshine');
  const wager = new WagerModel({ gameName: 'pwrb', multiplier: false, rows: [] });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  await cart.add([wager]);
  await shoppingcartmanager.read();
  const { id = '' } = shoppingcartmanager;
  const proof = proofIn(store.get(`cartid_${id}`)) as Proof;

  // Sends the terminal's half where the phone's belongs. The terminal finds that it does not match
  // the stored checksum, so no acknowledgement comes between read and disconnected.
  const stranger = await offer(id, { ...proof, ofPhone: proof.ofTerminal });
  expect(stranger.map(({ type }) => type)).toEqual(['advertising', 'connected', 'read', 'disconnected']);
  const results = [];
  for (let tries = 0; tries < 2; tries += 1) {
    const answers = (await offer(id, proof)).filter((event) => 'bytes' in event);
    results.push(...answers.map(({ bytes }) => resultIn(bytes, proof)));
  }
  // The first offer buys the cart, which gives 0; the second checkout of the same cart fails,
  // which gives 1.
  expect(results).toEqual([0, 1]);
  await session.logout(true);
});

it('acknowledges a test cart that a phone writes to it', async () => {
  startOffline();
  const { central } = startTerminal();
  const [endpoint] = endpointsOf(await central.connect('venue-terminal'));
  if (!endpoint) throw new Error('It takes no carts.');
  const onBytes = vi.fn();
  // Must come before the write, or there is nobody to notify when the answer is ready.
  central.listen(endpoint, onBytes, () => undefined);
  await central.write(endpoint, cartWrite(testCart, testProof));
  // The write resolves before the terminal has worked out its answer, so the test has to wait for
  // it.
  await vi.waitFor(() => expect(onBytes).toHaveBeenCalledOnce());
  expect(resultIn(onBytes.mock.calls[0]?.[0], testProof)).toBe(0);
});
