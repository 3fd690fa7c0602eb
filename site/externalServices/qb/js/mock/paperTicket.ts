import { Refusal } from 'site/js/mock/Interception';

export interface PaperTicket {
  /** Cents. */
  cash: number;
  freeTickets: number;
  rejectReason?: string;
}

const wins: Record<string, PaperTicket | undefined> = {
  2: { cash: 2500, freeTickets: 0 },
  4: { cash: 100_000, freeTickets: 0 },
  6: { cash: 0, freeTickets: 1 },
  8: { cash: 500, freeTickets: 1 },
  9: { cash: 0, freeTickets: 0, rejectReason: 'WINNER ALREADY PAID' },
};

/** What a ticket of a retailer has won, by one digit of its number. */
export const paperTicket = (digit?: string): PaperTicket => {
  if (digit === '0') throw new Refusal('DRAW_NOT_CLOSED');
  return wins[digit ?? ''] ?? { cash: 0, freeTickets: 0 };
};
