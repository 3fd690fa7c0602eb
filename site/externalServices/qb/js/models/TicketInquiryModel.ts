import { BaseModel } from 'site/js/models/BaseModel';

/** What the platform says of a ticket that was scanned or typed. Money in cents. */
export interface TicketInquiry {
  /** "NOT_A_WINNER", "WINNING_TICKET", "WINNER" and others. */
  ticketStatus?: string;
  /** Of the wager: "ACCEPTED", "REJECTED". */
  status?: string;
  rejectReason?: string;
  gameName?: string;
  serialNumber?: string;
  totalAmount?: number;
  cashAmount?: number;
  numberOfFreeTickets?: number;
  prizes?: { drawId: string; amount: number }[];
  /** Where the platform has no answer. */
  error?: { code?: string };
}

export class TicketInquiryModel extends BaseModel<TicketInquiry> {}
