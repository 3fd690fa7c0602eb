import { BaseModel } from 'site/js/models/BaseModel';
import { parseXml } from 'site/js/utils/common/dom';
import { boardsIn, dateIn, textIn } from './wagerBody';

/** What the central system keeps of a wager, a prize or a cancellation. Times in milliseconds, money in cents. */
export interface LotteryTransaction {
  id: number;
  /** The wager's id outside the central system: "I6-15122-1202389-1-8". */
  uuid: string;
  /** Shared by all transactions of one ticket. */
  globalTransId: string;
  lotteryTransactionType: 'WAGER' | 'VALIDATION' | 'CANCELLATION' | 'CLAIM';
  /** XML, where it was asked for. */
  body?: string;
  /** The game's product number. */
  product: number | null;
  serial: string;
  transactionTimeLocal: number;
  transactionTimeUTC: number;
  transactionAmount: number;
  transactionPointAmount: number;
  transactionDiscountAmount: number;
  /** 0 unless a subscription bought the ticket. */
  subscriptionId: number;
  startDrawNumber: number;
  endDrawNumber: number;
  playerId: number;
  insertTimestamp: number;
  type: string;
  forFun: boolean;
  cdc: number;
  jurisdiction: number;
  journalAddress: number;
  groupId: string;
  freeTicket: boolean;
  currency: string;
  boards?: object[];
  comment?: string | null;
  delay?: number;
  duration?: number;
}

/** How many numbers the platform has picked; a plain "true" does not say. */
const countIn = (board: Element, name: string) => {
  const text = board.getAttribute(name) ?? '';
  return Number(text) > 0 ? text : 0;
};

/** One lottery transaction. What its document holds is asked of the document that `getComments` gives. */
export class PlayerWagerModel extends BaseModel<LotteryTransaction> {
  override defaults(): Partial<LotteryTransaction> {
    return { boards: [], comment: null, delay: 0, duration: 1, product: null, type: 'NORMAL' };
  }

  getComments() {
    return parseXml(this.get('body'));
  }

  getBoards(body: Document) {
    return boardsIn(body).map(({ textContent }) => textContent ?? '');
  }

  isQP(body: Document) {
    return this.getQPValues(body)[0] ?? false;
  }

  getQPValues(body: Document) {
    return boardsIn(body).map((board) => board.getAttribute('qp') === 'true');
  }

  getPrimaryQPValues(body: Document) {
    return boardsIn(body).map((board) => countIn(board, 'qp'));
  }

  getPowerQPValues(body: Document) {
    return boardsIn(body).map((board) => countIn(board, 'pwrqp'));
  }

  /** Whether the add-on was played; undefined where nothing was. */
  getAddOnValues(body: Document) {
    const addOn = [...body.getElementsByTagName('wager-detail')].at(-1)?.getAttribute('addon');
    return addOn === undefined ? undefined : addOn === 'true';
  }

  getAddOnAmount(body: Document) {
    return textIn(body, 'amount-won') || undefined;
  }

  getDrawStartDate(body: Document) {
    return dateIn(body, 'start-draw-date');
  }

  getDrawEndDate(body: Document) {
    return dateIn(body, 'end-draw-date');
  }

  getMultipiler() {
    return textIn(this.getComments(), 'multiplier');
  }

  getBetType(body: Document) {
    return boardsIn(body)[0]?.getAttribute('type') ?? undefined;
  }

  getNumberOfDraws() {
    return textIn(this.getComments(), 'number-of-draws');
  }
}
