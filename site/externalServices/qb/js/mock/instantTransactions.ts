import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { html } from 'site/js/utils/common/html';
import type { Order } from './ledger';
import type { LotteryTransaction } from './lotteryTransactions';

const product = 19;

const bodyOf = ({ lotteryGridNumber, revealName, revealId, revealVersionId }: Partial<EinstantWager>) =>
  String(html`<balance:transaction xmlns:balance="urn:lottery:instant"
><balance:grid-id>${lotteryGridNumber ?? 1}</balance:grid-id><balance:reveal>${revealName}</balance:reveal
><balance:skin-id>${revealId}</balance:skin-id><balance:skin-ver>${revealVersionId}</balance:skin-ver></balance:transaction>`);

const saleOf = (order: Order, data: string): LotteryTransaction => {
  const play: Partial<EinstantWager> = JSON.parse(data);
  const uuid = play.externalTransactionId ?? '';
  const [, , number = ''] = uuid.split('-');
  const { id: globalTransId, timestampCreate: time } = order;
  return {
    playerId: 1,
    // Above the ids of all tickets.
    id: 100_000_000 + Number(number.slice(-8)),
    uuid,
    insertTimestamp: time,
    type: 'application/lotterytransaction-v1',
    body: bodyOf(play),
    forFun: false,
    cdc: Math.floor(time / 86_400_000),
    serial: number,
    product,
    jurisdiction: 25,
    journalAddress: 0,
    transactionTimeLocal: time,
    transactionTimeUTC: time,
    transactionAmount: Number(play.amount),
    subscriptionId: 0,
    lotteryTransactionType: 'WAGER',
    startDrawNumber: 0,
    endDrawNumber: 0,
    globalTransId,
    groupId: '0',
    transactionDiscountAmount: 0,
    freeTicket: false,
    transactionPointAmount: 0,
    currency: 'USD',
  };
};

/** What the central system keeps of the instant games among the orders. */
export const instantTransactions = (orders: readonly Order[]) =>
  orders.flatMap((order) =>
    order.items
      .filter(({ type, status }) => type === 'EINSTANT_WAGER' && status === 'SUCCESS')
      .map(({ data }) => saleOf(order, data)),
  );
