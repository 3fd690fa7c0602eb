import type { TicketInquiry } from 'site/externalServices/qb/js/models/TicketInquiryModel';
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

/** The platform names no amount to be paid now also for some that have won. */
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
      return totalAmount || prizes?.some(({ amount }) => amount > 0) ? common.previousTicketWinningMsg : common.winZero;
  }
};

/** What the player reads of a draw ticket; nothing when the platform does not know it. */
export const drawTicketResult = (reply: TicketInquiry): Markup | undefined => {
  const { status, rejectReason, cashAmount, numberOfFreeTickets } = reply;
  if (status === 'REJECTED' && rejectReason) return clean(rejectReason);
  if (status !== 'ACCEPTED') return undefined;
  if (cashAmount || numberOfFreeTickets) return winText(cashAmount ?? 0, numberOfFreeTickets ?? 0);
  return t(textWithoutAmount(reply));
};

/** As `drawTicketResult`, of a scratcher. */
export const scratcherResult = (reply: TicketInquiry): Markup | undefined => {
  const { winStatus, prizeTypes, rejectReason, prizeValueAmount } = reply;
  const hasFreeTicket = rejectReason === 'false' && prizeTypes?.some((type) => freeTicketPrizes.includes(type));
  if (hasFreeTicket) return winText(prizeValueAmount ?? 0, 1);
  if (winStatus !== 'WINNER') return winStatus ? clean(winStatus) : undefined;
  return prizeValueAmount ? winText(prizeValueAmount, 0) : t(common.previousTicketWinningMsg);
};
