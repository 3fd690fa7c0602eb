/*
 * Offers the cart from the phone until a terminal answers, the time runs out or the phone proves
 * unable to offer. `offerOnce` runs a single offer, in which `handle` turns events into captions,
 * notes and an end. `offerToTerminal` repeats it through the sale's tries: a plain error asks for
 * another offer, while undefined sends the caller on to search.
 */
import type { BluetoothPeripheral, TerminalEvent } from 'site/js/native/bluetooth';
import { isIos } from 'site/js/native/platform';
import { loader } from 'site/js/utils/loader/Loader';
import { pause } from 'site/js/utils/managers/TaskRetryManager';
import { common } from 'site/nls/i18n';
import { bleLog, logFailure } from './bleLog';
import type { CartSale } from './CartSale';
import { offerOf, provesTerminal, resultCodes, resultIn } from './frames';
import { times } from './purchaseLog';
import { answered, within } from './within';

const offerTime = () => (isIos() ? 30_000 : 10_000);
const noticeTime = 2000;

/** A terminal's answer; or the next offer may begin; or the phone cannot offer anything, which the player may be told. */
type OfferEnd = number | 'over' | 'failed' | 'unsupported';

type Caption = keyof typeof common.blePeripheralMessages;

const say = (caption: Caption) => loader('show', common.blePeripheralMessages[caption]);

const captions: Partial<Record<TerminalEvent['type'], Caption>> = {
  offered: 'discovering',
  advertising: 'advertising',
  connected: 'connected',
  read: 'terminalread',
  unreadable: 'moveToOrderVerify',
};

/** One offer; its time ends with it. */
const offerOnce = async (peripheral: BluetoothPeripheral, sale: CartSale): Promise<OfferEnd> => {
  // After the end, late events still have their times noted but change nothing else.
  let isOpen = true;
  let wasRead = false;
  let end = (_end: OfferEnd) => {};
  const ended = new Promise<OfferEnd>((resolve) => {
    end = (how) => {
      isOpen = false;
      resolve(how);
    };
  });

  // Kept so that a disconnection and the `finally` below share one withdrawal.
  let withdrawal: Promise<void> | undefined;
  const withdraw = () => {
    withdrawal ??= answered(peripheral.withdraw()).catch((reason: Error) => {
      logFailure(reason);
      say('unableToStop');
    });
    return withdrawal;
  };

  const handle = (event: TerminalEvent) => {
    const time = times[event.type];
    if (time) sale.note({ [time]: Date.now() });
    if (!isOpen) return;
    const caption = captions[event.type];
    if (caption) say(caption);
    switch (event.type) {
      case 'read':
        wasRead = true;
        sale.mayBeSold = true;
        break;
      case 'validation':
        if (!provesTerminal(event.bytes, sale.proof)) end('over');
        break;
      case 'acknowledgement': {
        const code = resultIn(event.bytes, sale.proof);
        // The offer stays open, as the right answer may still come.
        if (code === undefined) return bleLog('an answer about another cart');
        say('acknowledgereceived');
        sale.noteAnswer('PERIPHERAL');
        end(code);
        break;
      }
      case 'disconnected':
        // Before a read, the offer goes on for other terminals. After it, the phone stops
        // advertising but still waits for the acknowledgement until the time is over.
        if (!wasRead) break;
        say('timeoutafterconnect');
        void withdraw();
        break;
      case 'unsupported':
      case 'unableToStart':
        end('unsupported');
        break;
      case 'failed':
        end('failed');
        break;
    }
  };

  if (isIos()) loader('show', common.bleMessages.scanning);
  else say('starting');
  try {
    peripheral.offer(offerOf(sale.cartId, sale.renewProof()), handle);
    return (await within(offerTime(), ended)) ?? 'over';
  } finally {
    isOpen = false;
    // Awaited so that the next offer does not begin while this one is being withdrawn.
    await withdraw();
  }
};

/** The phone offers the cart to terminals, and gives the answer of one; nothing where it has to search instead. */
export const offerToTerminal = async (peripheral: BluetoothPeripheral, sale: CartSale): Promise<number | undefined> => {
  const offer = async () => {
    // Runs before each offer, though the filling happens once; its `UserError` for a forgotten
    // cart ends the tries.
    await sale.complete();
    const end = await offerOnce(peripheral, sale);
    if (typeof end === 'number') return end;
    // One that has read the cart may have sold it, and then have lost the phone.
    if (await sale.isSold().catch(() => false)) return resultCodes.unanswered;
    // Counts as a failed try, so up to 5 offers are made. "failed" and "unsupported" are not
    // repeated.
    if (end === 'over') throw new Error('No terminal has answered.');
    if (end === 'unsupported') {
      sale.noteAbort('Unable to start Advertising.Stopping tests.');
      say('unsupported');
      await pause(noticeTime);
    }
    return undefined;
  };
  return sale.tries.run('SCAN', offer);
};
