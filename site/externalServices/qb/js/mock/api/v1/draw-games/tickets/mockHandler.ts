/*
 * Tells whether a lottery ticket won or can be paid. A ticket among the signed-in player's
 * transactions is judged by those entries; any other gets an outcome chosen by one digit of its
 * serial number. Both ways build their answer with `result`, whose last argument overrides the
 * values it works out itself.
 */
import { payTimeOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/drawList';
import { mockstate } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { gameNameOf } from 'site/externalServices/qb/js/mock/games';
import type { LotteryTransaction } from 'site/externalServices/qb/js/mock/lotteryTransactions';
import { type PaperTicket, paperTicket } from 'site/externalServices/qb/js/mock/paperTicket';
import { ticketsOf } from 'site/externalServices/qb/js/mock/ticketsOf';
import type { TicketInquiry } from 'site/externalServices/qb/js/models/TicketInquiryModel';
import { dollars } from 'site/game/common/utils/costLabels';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

/** One record for who asks whether a ticket can be paid, and for who asks which of its draws won. */
const result = (
  serialNumber: string,
  { cash, freeTickets, rejectReason }: PaperTicket,
  more: Partial<TicketInquiry> = {},
): TicketInquiry => ({
  serialNumber,
  status: rejectReason ? 'REJECTED' : 'ACCEPTED',
  rejectReason,
  ticketStatus: cash || freeTickets ? 'WINNER' : 'NOT_A_WINNER',
  totalAmount: cash,
  cashAmount: cash,
  numberOfFreeTickets: freeTickets,
  prizes: [],
  ...more,
});

const sumOf = (entries: readonly LotteryTransaction[]) =>
  entries.reduce((sum, { transactionAmount }) => sum + transactionAmount, 0);

/** A ticket that the player holds: what its history says. */
const ownTicket = (serial: string, entries: readonly LotteryTransaction[], sale: LotteryTransaction) => {
  const gameName = gameNameOf(sale.product);
  const nothing = { cash: 0, freeTickets: 0 };
  const ofType = (type: string) => entries.filter((entry) => entry.lotteryTransactionType === type);
  // Comes before the draw check, so a cancelled ticket is reported as cancelled even while its
  // first draw is still ahead.
  if (ofType('CANCELLATION').length) {
    return result(serial, { ...nothing, rejectReason: 'TICKET CANCELLED' }, { gameName });
  }
  // A draw counts as out once its pay time is reached. The first draw decides whether there is an
  // answer at all, the last one whether more may follow.
  const isOut = (draw: number) => payTimeOf(gameName, draw) <= Date.now();
  if (!isOut(sale.startDrawNumber)) throw new Refusal('DRAW_NOT_CLOSED');

  const [paid, claims] = [ofType('VALIDATION'), ofType('CLAIM')];
  const prizes = [...paid, ...claims].map(({ startDrawNumber, transactionAmount: amount }) => ({
    drawId: String(startDrawNumber),
    amount,
  }));
  // With draws 101 to 103 of which only 101 is out, the ticket has draws remaining; once 103 is
  // out too, it is no winner.
  if (!prizes.length) {
    const ticketStatus = isOut(sale.endDrawNumber) ? 'NOT_A_WINNER' : 'NOT_WINNER_DRAWS_REMAINING';
    return result(serial, nothing, { gameName, ticketStatus });
  }
  const totalAmount = sumOf([...paid, ...claims]);
  // An open claim outweighs prizes already paid. With 500 paid and 9,000 claimed, the cash amount
  // is 9,000 and the total 9,500.
  if (claims.length) {
    const prize = { cash: sumOf(claims), freeTickets: 0 };
    return result(serial, prize, { gameName, ticketStatus: 'CLAIM_AT_LOTTERY', prizes, totalAmount });
  }
  // Prizes that sum to 0 can only be free tickets here, hence the other wording. Having a reason
  // at all is what turns the status to REJECTED.
  const rejectReason = `WINNER ALREADY PAID: ${totalAmount ? dollars(totalAmount) : 'FREE TICKET'}`;
  return result(serial, { ...nothing, rejectReason }, { gameName, ticketStatus: 'PAID', prizes, totalAmount });
};

const reply = (request: InterceptedRequest) => {
  // The body may be one ticket or a list; `flat` makes both a list, of which the first is
  // answered.
  const [ticket] = [bodyOf<{ ticketSerialNumber: string }>(request)].flat();
  const serial = String(ticket?.ticketSerialNumber);
  // '922-59300096-8' gives the middle part; a serial without dashes is used whole. Both sides are
  // compared as numbers, so leading zeros make no difference.
  const [, number = serial] = serial.split('-');
  const entries = mockstate().regUser ? ticketsOf().filter((entry) => Number(entry.serial) === Number(number)) : [];
  const sale = entries.find(({ lotteryTransactionType }) => lotteryTransactionType === 'WAGER');
  if (sale) return { body: [ownTicket(serial, entries, sale)] };
  // The site's two digits follow the one that tells.
  const [, digit] = /^\d{16}(\d)\d{2,3}$/.exec(serial.replaceAll('-', '')) ?? [];
  // Without dashes, a serial that is not 19 or 20 digits long leaves `digit` undefined, so
  // `paperTicket` has to take that too.
  return { body: [result(serial, paperTicket(digit))] };
};

export const initialize = () => answer({ verb: 'POST', path: '/draw-games/tickets/inquire', reply });
