import { orderOf } from 'site/game/common/utils/buying/orders';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { store } from 'site/js/utils/common/store';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { type Proof, proofIn } from './frames';
import { purchaseLog, type TestRecord, testStatus } from './purchaseLog';
import { Tries } from './Tries';

/** A cart on its way to a terminal, whichever side begins. */
export class CartSale {
  /** A terminal has it, or may have it. */
  mayBeSold = false;
  readonly tries = new Tries();
  /** What the terminal gets, and answers with. */
  proof: Proof;
  #filling?: Promise<void>;
  readonly #record: (changes: Partial<TestRecord>) => void;

  constructor(
    readonly cartId: string,
    readonly fillCart?: () => Promise<void>,
  ) {
    this.proof = this.#readProof();
    this.#record = purchaseLog.begin(cartId);
  }

  /** Before a terminal gets the cart. */
  async complete() {
    // Once, whatever comes of it: a second time would put the same in again.
    this.#filling ??= this.fillCart?.();
    await this.#filling;
    // Signing out forgets the cart: it is not for the next player to pay.
    if (shoppingcartmanager.id !== this.cartId) throw new UserError(common.sessionTimeout);
    // Marked for its player now: who knows who is here when a terminal gets it.
    shoppingcartmanager.handOver(this.cartId);
  }

  /** Each time that the cart goes out: the platform may change its checksum whenever it is read. */
  renewProof() {
    this.proof = this.#readProof();
    return this.proof;
  }

  /** Rejects when nobody can say it. */
  async isSold() {
    return this.mayBeSold && (await orderOf(this.cartId)) !== undefined;
  }

  /** For testers. */
  readonly note = (changes: Partial<TestRecord>) => this.#record({ ...changes, retryCount: this.tries.made.SCAN });

  noteAnswer(sucessMode: 'PERIPHERAL' | 'CENTRAL') {
    const acknowledgementReceivedTime = Date.now();
    const wagerMessage = `${sucessMode} Success`;
    this.note({ testStatus: testStatus.success, sucessMode, acknowledgementReceivedTime, wagerMessage });
  }

  noteAbort(wagerMessage: string) {
    this.note({ testStatus: testStatus.aborted, wagerMessage, testEndTime: Date.now() });
  }

  #readProof() {
    const proof = proofIn(store.get(`cartid_${this.cartId}`));
    if (!proof) throw new UserError(common.problemPlacingWager);
    return proof;
  }
}
