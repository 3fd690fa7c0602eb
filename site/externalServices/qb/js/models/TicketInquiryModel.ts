import { BaseModel } from 'site/js/models/BaseModel';

/** What the platform says of a ticket that was scanned or typed. Money in cents. */
export interface TicketInquiry {
  /** "NOT_A_WINNER", "WINNING_TICKET", "WINNER" and others. */
  ticketStatus?: string;
  /** Of the wager: "ACCEPTED", "REJECTED". */
  status?: string;
  /** Of a scratcher "false" when it was not rejected. */
  rejectReason?: string;
  gameName?: string;
  serialNumber?: string;
  totalAmount?: number;
  cashAmount?: number;
  numberOfFreeTickets?: number;
  prizes?: { drawId: string; amount: number }[];
  /** Of a scratcher: "WINNER", "NOT_A_WINNER" and others. */
  winStatus?: string;
  /** Of a scratcher: "FREE_ONLINE_TICKET", "FREE_INSTANT_TICKET" and others. */
  prizeTypes?: string[];
  prizeValueAmount?: number;
  /** Where the platform has no answer. */
  error?: { code?: string };
}

export class TicketInquiryModel extends BaseModel<TicketInquiry> {}
