/*
 * Plays a terminal for both Bluetooth roles, so that a purchase can run without a device. Whether
 * the cart arrives through `write` or is read from an offer, `drops` may first break the
 * connection; otherwise `answerTo` checks the phone's half of the checksum, has `sell` check the
 * cart out and builds the acknowledgement. The script is read anew at each decision, so a change
 * of it takes effect in the middle of a run. Carts already dropped are remembered for both roles
 * together.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import type { BluetoothCentral, BluetoothPeripheral } from 'site/js/native/bluetooth';
import { inBackground } from 'site/js/utils/common/inBackground';
import { store } from 'site/js/utils/common/store';
import { quietly } from 'site/js/utils/loader/Loader';
import { pause } from 'site/js/utils/managers/TaskRetryManager';
import { bytesOf, dongleService, type Proof, proofIn, testProof } from '../frames';

/** Each step takes as long as a reply of the built-in platform. */
const step = (signal?: AbortSignal) => pause(mobileconfig.mockResponseTime, signal);

const device = 'venue-terminal';
const characteristic = 'cart';

const codes = { bought: 0, refused: 1 };
/** By the purchase limit that the player has reached. */
const limitCodes: Record<string, number | undefined> = { daily: 83, weekly: 84, monthly: 85 };

/** "absent", "silent", "foreign", "dropping", or a result code. */
const script = () => String(mobileconfig.dynamicMockLoader.terminal || '');

const hexOf = (bytes: Uint8Array) => [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('');
/**
 * Puts the dashes back that `bytesOf` leaves out, since the store and the platform know the cart
 * by its dashed id. It groups 32 digits as 8-4-4-4-12, and leaves other lengths as they are.
 */
const uuidOf = (bytes: Uint8Array) => hexOf(bytes).replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');

/** As a retailer's terminal has the cart bought, whatever the phone does meanwhile. */
const sell = async (cartId: string) => {
  try {
    await quietly(() => externalservicemanager.getShoppingCartItems(cartId));
    await quietly(() => externalservicemanager.checkoutCart(new OrderModel({ cartId })));
    return codes.bought;
  } catch (error) {
    // Only the first field error counts: a path of "daily" gives 83. Without a known path, or for
    // an error of another kind, the code is 1.
    const [field] = (error instanceof ServiceError && ResponseParser.getReason(error.request)?.fieldErrors) || [];
    return limitCodes[field?.fieldPath ?? ''] ?? codes.refused;
  }
};

const acknowledge = ({ ofTerminal }: Pick<Proof, 'ofTerminal'>, code: number) => Uint8Array.from([...ofTerminal, code]);

/** The cart as a phone has handed it over; a test cart comes without the half of a checksum, or with the one of tests. */
const answerTo = async (cart: Uint8Array, ofPhone: Uint8Array): Promise<Uint8Array | undefined> => {
  const isTest = !ofPhone.length || hexOf(ofPhone) === hexOf(testProof.ofPhone);
  const cartId = uuidOf(cart);
  const proof = isTest ? testProof : proofIn(store.get(`cartid_${cartId}`));
  // A phone that has another cart than it says gets no answer.
  if (!proof || (!isTest && hexOf(ofPhone) !== hexOf(proof.ofPhone))) return undefined;
  // "foreign" and a number answer without a checkout. "silent" has the cart bought first and then
  // keeps quiet, which is how a lost answer is played.
  const way = script();
  if (way === 'foreign') return acknowledge({ ofTerminal: bytesOf('00000000') }, codes.bought);
  if (/^\d+$/.test(way)) return acknowledge(proof, Number(way));
  const code = isTest ? codes.bought : await sell(cartId);
  return way === 'silent' ? undefined : acknowledge(proof, code);
};

/** Carts whose connection it has broken once. */
const dropped = new Set<string>();

/**
 * True once per cart: the first contact breaks, and the next one with the same cart goes through.
 */
const drops = (cart: Uint8Array) => {
  const id = hexOf(cart);
  if (script() !== 'dropping' || dropped.has(id)) return false;
  dropped.add(id);
  return true;
};

const startCentral = (): BluetoothCentral => {
  // Each connection is an object of its own, so a step that has waited can tell by identity
  // whether it still belongs to the current one.
  let connection: { isOpen: boolean; notify?: (bytes: Uint8Array) => void; onLost?: () => void } = { isOpen: false };

  return {
    switchOn: async () => undefined,
    async find(_service, onFound, signal) {
      const ended = new Promise((resolve) => signal.addEventListener('abort', resolve, { once: true }));
      while (!signal.aborted) {
        // The same device is reported in each round; the receiver has to drop repeats, as
        // `findDongles` does by id.
        if (script() !== 'absent') onFound({ id: device, rssi: -60 });
        await Promise.race([step(signal), ended]);
      }
    },
    async connect(id, onLost) {
      const current = { isOpen: false, onLost };
      connection = current;
      await step();
      if (id !== device) throw new Error('There is no such device.');
      // The phone has let it go meanwhile.
      if (connection !== current) throw new Error('The connection was given up.');
      current.isOpen = true;
      return { id, characteristics: [{ service: dongleService, characteristic }] };
    },
    isConnected: async () => connection.isOpen,
    async write(_to, bytes) {
      // Held across the wait, so that a write begun on one connection cannot end up on a later
      // one.
      const current = connection;
      await step();
      // The last 16 bytes are the cart's id, and what precedes them is the phone's half: 4 of the
      // 20 bytes that `cartWrite` makes.
      const cart = bytes.subarray(-16);
      if (drops(cart)) {
        current.isOpen = false;
        current.onLost?.();
      }
      if (!current.isOpen) throw new Error('The connection is lost.');
      const answer = async () => {
        const acknowledgement = await answerTo(cart, bytes.subarray(0, -16));
        if (acknowledgement && current.isOpen) current.notify?.(acknowledgement);
      };
      // The write is confirmed without waiting for the sale, which goes on even if the phone
      // disconnects; only the notification needs an open connection.
      inBackground('ScriptedTerminal', answer());
    },
    writeUnconfirmed: async () => undefined,
    listen(_to, onBytes) {
      connection.notify = onBytes;
    },
    async stopListening() {
      connection.notify = undefined;
    },
    async disconnect() {
      connection.isOpen = false;
      // A new object also makes a `connect` that is still waiting notice that it was given up.
      connection = { isOpen: false };
    },
  };
};

const startPeripheral = (): BluetoothPeripheral => {
  // Stands for no offer yet: withdrawing now aborts it with nobody listening.
  let offer = new AbortController();

  return {
    prepare: () => undefined,
    isSupported: async () => true,
    offer({ cartId, advertisement }, onEvent) {
      offer = new AbortController();
      const { signal } = offer;
      const tell: typeof onEvent = (event) => {
        if (!signal.aborted) onEvent(event);
      };
      // Goes past `tell`, which is mute once the signal is aborted.
      signal.addEventListener('abort', () => onEvent({ type: 'stopped' }));
      const visit = async () => {
        await step(signal);
        tell({ type: 'advertising' });
        if (script() === 'absent') return;
        await step(signal);
        tell({ type: 'connected', rssi: '-60' });
        await step(signal);
        tell({ type: 'read' });
        // The advertisement holds 4 bytes of marker, then the phone's half, then the id, so bytes
        // 4 to 7 are the half to check.
        if (!drops(cartId)) {
          // Once it has read the cart it goes on without the phone.
          const acknowledgement = await answerTo(cartId, advertisement.subarray(4, 8));
          await step(signal);
          if (acknowledgement) tell({ type: 'acknowledgement', bytes: acknowledgement });
        }
        tell({ type: 'disconnected' });
      };
      inBackground('ScriptedTerminal', visit());
    },
    async withdraw() {
      offer.abort();
    },
  };
};

/** A retailer's terminal, played by the app itself. `terminal` in `dynamicMockLoader` changes what it does. */
export const startTerminal = () => ({ central: startCentral(), peripheral: startPeripheral() });
