import { BaseModel } from 'site/js/models/BaseModel';
import { parseXml } from 'site/js/utils/common/dom';
import { type LotteryTransaction, PlayerWagerModel } from './PlayerWagerModel';
import { boardsIn, dateIn, textIn } from './wagerBody';

interface KenoTransaction extends LotteryTransaction {
  transactions: Partial<LotteryTransaction>[];
  periodStartTime?: number;
}

/** A keno wager. What its document holds is read from its own, unless another is given. */
export class KenoDrawTicketModel extends BaseModel<KenoTransaction> {
  #body?: Document;

  override defaults(): Partial<KenoTransaction> {
    return { ...PlayerWagerModel.prototype.defaults(), transactions: [{}] };
  }

  get body() {
    this.#body ??= parseXml(this.get('body'));
    return this.#body;
  }

  /** "05 12 7" is "5 12 7". */
  getBoards(body = this.body) {
    return boardsIn(body).map(({ textContent }) => (textContent?.match(/\d+/g) ?? []).map(Number).join(' '));
  }

  getPrimarySelections(body = this.body) {
    return this.getBoards(body)[0]?.match(/\d+/g) ?? [];
  }

  getMultiplier(body = this.body) {
    return this.hasMultiplier(body) ? 'Yes' : 'No';
  }

  hasMultiplier(body = this.body) {
    return textIn(body, 'multiplier') === '1';
  }

  getDrawStartDate(body = this.body) {
    return dateIn(body, 'start-draw-date');
  }

  getDrawEndDate(body = this.body) {
    return dateIn(body, 'end-draw-date');
  }

  getNumberOfDraws(body = this.body) {
    return Number(textIn(body, 'number-of-draws'));
  }

  getBetType(body = this.body) {
    return boardsIn(body)[0]?.getAttribute('type') ?? undefined;
  }

  getQuickPick(body = this.body) {
    return boardsIn(body)[0]?.getAttribute('qp') ?? undefined;
  }

  isQuickPick(body = this.body) {
    return this.getQuickPick(body) === 'true';
  }

  /** Cents for one draw, with the multiplier. */
  getStake(body = this.body) {
    return this.get('transactionAmount') / (this.getNumberOfDraws(body) || 1);
  }

  /** Cents for one draw, without add-ons; of a ticket that was not paid for in money, too. */
  getAmountPerDraw(body = this.body) {
    const amount = Number(textIn(body, 'amount-per-simplebet'));
    return amount || this.getStake(body) / (this.hasMultiplier(body) ? 2 : 1);
  }

  getExtId(body = this.body) {
    return textIn(body, 'external-id');
  }

  /** The document of one of the record's `transactions`. */
  getComments(index: number) {
    return parseXml(this.get('transactions')[index]?.body);
  }
}
