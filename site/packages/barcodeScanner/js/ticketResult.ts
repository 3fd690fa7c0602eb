import type { TicketInquiry } from 'site/externalServices/qb/js/models/TicketInquiryModel';
import { serviceError } from 'site/externalServices/qb/js/utils/request';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { clean, type Markup, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** In cents: what is above it is paid by an office of the lottery. */
const mostPaidByRetailers = 60_000;
const freeTicketPrizes = ['FREE_ONLINE_TICKET', 'FREE_INSTANT_TICKET'];

const winText = (cents: number, freeTickets: number) => {
  if (!cents) return t(freeTickets > 1 ? common.winnerFreeTickets : common.winnerFreeTicket, freeTickets);
  const [cashOnly, withTicket, withTickets] =
    cents > mostPaidByRetailers
      ? [common.winnerHigh, common.winnerHighFreeTicket, common.winnerHighFreeTickets]
      : [common.winnerFullText, common.winnerFullTextFreeTicket, common.winnerFullTextFreeTickets];
  const withFreeTickets = freeTickets > 1 ? withTickets : withTicket;
  return t(freeTickets ? withFreeTickets : cashOnly, commonutils.ticketAmount(cents), freeTickets);
};

/** The platform names no amount to be paid now also for some that have won. Nothing when it does not say how a ticket did. */
const textWithoutAmount = ({ ticketStatus, totalAmount, prizes }: TicketInquiry) => {
  switch (ticketStatus) {
    case 'NOT_WINNER_DRAWS_REMAINING':
      return common.keepTicket;
    case 'CLAIM_AT_LOTTERY_LATER':
      return common.keno.claimAtLotteryLater;
    case 'PAID':
    case 'WINNER':
    case 'WINNING_TICKET':
    case 'WINNER_DRAWS_REMAINING':
    case 'CLAIM_AT_LOTTERY':
      return common.previousTicketWinningMsg;
    default:
      if (totalAmount || prizes?.some(({ amount }) => amount > 0)) return common.previousTicketWinningMsg;
      return !ticketStatus || ticketStatus === 'NOT_A_WINNER' ? common.winZero : undefined;
  }
};

const failureOf = ({ error }: TicketInquiry) =>
  serviceError('ERROR.KTS.getTicket', { request: { responseText: JSON.stringify({ code: error?.code }) } });

/** What the player reads of a draw ticket; nothing when the platform does not know it. Throws where the check has failed. */
export const drawTicketResult = (reply: TicketInquiry): Markup | undefined => {
  const { ticketStatus, status, rejectReason, cashAmount, numberOfFreeTickets, error } = reply;
  if (status === 'REJECTED' && rejectReason) return clean(rejectReason);
  if (error?.code) throw failureOf(reply);
  const isKnown = status ? status === 'ACCEPTED' : Boolean(ticketStatus);
  if (!isKnown) return undefined;
  if (cashAmount || numberOfFreeTickets) return winText(cashAmount ?? 0, numberOfFreeTickets ?? 0);
  const text = textWithoutAmount(reply);
  if (!text) throw failureOf(reply);
  return t(text);
};

/** As `drawTicketResult`, of a scratcher. */
export const scratcherResult = (reply: TicketInquiry): Markup | undefined => {
  const { winStatus, prizeTypes, rejectReason, prizeValueAmount } = reply;
  const hasFreeTicket = rejectReason === 'false' && prizeTypes?.some((type) => freeTicketPrizes.includes(type));
  if (hasFreeTicket) return winText(prizeValueAmount ?? 0, 1);
  if (winStatus !== 'WINNER') return winStatus ? clean(winStatus) : undefined;
  return prizeValueAmount ? winText(prizeValueAmount, 0) : t(common.previousTicketWinningMsg);
};
