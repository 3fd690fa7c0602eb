/*
 * Sells a cart with the phone as the Bluetooth central: it finds and reserves a terminal's device,
 * connects, writes the cart and returns the code that comes back. The scan, the reservation, the
 * connecting and the write each run through the sale's `tries`, while `note` collects their times.
 * The endpoint that `connect` finds is shared with `write` and with the cleanup, which disconnects
 * first and releases the device last.
 */
import type { BluetoothCentral, Endpoint } from 'site/js/native/bluetooth';
import { loader } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { bleLog, logFailure } from './bleLog';
import type { CartSale } from './CartSale';
import { disconnectDongle, findDongles, releaseDongle, reserveDongle } from './dongles';
import { cartWrite, endpointsOf, resultCodes, resultIn } from './frames';
import { answered, within } from './within';

const answerTime = 3000;

const say = (caption: keyof typeof common.bleMessages) => loader('show', common.bleMessages[caption]);

const findTerminal = async (central: BluetoothCentral, { tries, cartId, note }: CartSale) => {
  say('scanning');
  const { found, stop } = await tries.run('SCAN', () => findDongles(central));
  try {
    say('reserving');
    note({ reserveDongleStartTime: Date.now() });
    const dongle = await tries.run('RESERVE_DONGLE', () => reserveDongle(cartId, found));
    note({ reserveDongleEndTime: Date.now() });
    return dongle;
  } finally {
    // The scan ends even where no device could be reserved.
    await stop();
  }
};

/** The phone looks for a terminal, and gives its answer. However that ends, the terminal's device is free again. */
export const searchForTerminal = async (central: BluetoothCentral, sale: CartSale): Promise<number> => {
  const { tries, cartId, note } = sale;
  const dongle = await findTerminal(central, sale);
  let endpoint: Endpoint | undefined;

  const connect = async () => {
    say('connecting');
    const device = await tries.run('CONNECT', () => answered(central.connect(dongle)));
    note({ connectedTime: Date.now() });
    endpoint = endpointsOf(device).at(-1);
    if (!endpoint) throw new UserError(common.bluetoothDeviceFoundNotService);
    return endpoint;
  };

  let take = (_code: number) => {};
  // `hear` settles this through `take`. Only the first code counts, as a promise settles once; a
  // later one changes nothing.
  const answer = new Promise<number>((resolve) => {
    take = resolve;
  });
  const hear = (bytes: Uint8Array) => {
    const code = resultIn(bytes, sale.proof);
    if (code === undefined) bleLog('an answer about another cart');
    else take(code);
  };

  const write = async () => {
    // A repeated write keeps a connection that still stands, and connects anew only where it was
    // lost.
    const to = endpoint && (await central.isConnected(dongle)) ? endpoint : await connect();
    say('writing');
    const frame = cartWrite(cartId, sale.renewProof());
    // Listening starts before the write, so that an answer arriving while the write is pending is
    // heard.
    central.listen(to, hear, logFailure);
    // Set before the write, since one that fails or takes too long may still have reached the
    // terminal.
    sale.mayBeSold = true;
    // A terminal can have answered what the phone believes not to have written.
    await Promise.race([answer, answered(central.write(to, frame))]);
  };

  try {
    await connect();
    await sale.complete();
    await tries.run('WRITE', write);
    note({ cartReadTime: Date.now() });
    say('reading');
    const code = await within(answerTime, answer);
    // Silence is a result and not an error: the caller gets this code, and no answer is noted.
    if (code === undefined) return resultCodes.unanswered;
    sale.noteAnswer('CENTRAL');
    return code;
  } finally {
    say('disconnecting');
    await disconnectDongle(central, dongle, endpoint);
    await releaseDongle(cartId, dongle);
  }
};
