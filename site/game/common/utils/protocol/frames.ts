import type { CartOffer, Endpoint } from 'site/js/native/bluetooth';
import { cartService } from 'site/js/native/bluetoothPlugins';
import type { ConnectedDevice } from 'site/js/native/shell';

/** What phone and terminal send each other about a cart, byte by byte. */

/** Of a terminal's device that takes carts. */
export const dongleService = 'e20a39f4-73f5-4bc4-a12f-17d1ad07a961';

/** Dashes are left out, and so is a single digit at the end. */
export const bytesOf = (hex: string) =>
  Uint8Array.from(hex.replaceAll('-', '').match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));

const join = (...parts: Uint8Array[]) => Uint8Array.from(parts.flatMap((part) => [...part]));

/** By which terminals know what the app advertises. */
const marker = bytesOf(cartService.slice(0, 8));

/** The two halves of a cart's checksum, four bytes each: the phone sends the first, and the terminal answers with the second. */
export interface Proof {
  ofPhone: Uint8Array;
  ofTerminal: Uint8Array;
}

/** Nothing for a checksum that is too short: any terminal's answer could pass. */
export const proofIn = (checksum = ''): Proof | undefined => {
  if (!/^[\da-f]{16}/i.test(checksum)) return undefined;
  return { ofPhone: bytesOf(checksum.slice(0, 8)), ofTerminal: bytesOf(checksum.slice(8, 16)) };
};

/** Of carts that only test the way: terminals take them, and buy nothing. */
export const testProof: Proof = { ofPhone: bytesOf('4c505431'), ofTerminal: bytesOf('5445524d') };

/** A phone that offers a cart. */
export const offerOf = (cartId: string, { ofPhone }: Proof): CartOffer => {
  const id = bytesOf(cartId);
  return { cartId: id, advertisement: join(marker, ofPhone, id) };
};

/** A phone that has found a terminal. */
export const cartWrite = (cartId: string, { ofPhone }: Proof) => join(ofPhone, bytesOf(cartId));

/** Before the phone disconnects. */
export const disconnectRequest = new TextEncoder().encode('disconnect\0');

const startsWith = (bytes: Uint8Array, expected: Uint8Array) => expected.every((byte, index) => bytes[index] === byte);

/** Answers after which the order tells what became of the cart. */
export const resultCodes = {
  sold: 0,
  /** Also stands for no answer at all. */
  unanswered: 68,
} as const;

/** How a terminal answers, from 0 to 255; nothing where the answer is about another cart. */
export const resultIn = (acknowledgement: Uint8Array, { ofTerminal }: Proof) =>
  startsWith(acknowledgement, ofTerminal) ? acknowledgement[ofTerminal.length] : undefined;

/** Whether it comes from the cart's terminal, wherever in the bytes that stands. */
export const provesTerminal = (bytes: Uint8Array, { ofTerminal }: Proof) =>
  bytes.some((_, start) => startsWith(bytes.subarray(start), ofTerminal));

/** Where a connected device takes carts, and answers. */
export const endpointsOf = ({ id, characteristics }: ConnectedDevice, service = dongleService): Endpoint[] =>
  characteristics
    .filter((one) => one.service.toLowerCase() === service)
    .map((one) => ({ device: id, service: one.service, characteristic: one.characteristic }));
