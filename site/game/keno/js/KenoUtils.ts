import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';
import type { DrawInfo } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

dayjs.extend(utc);
dayjs.extend(customParseFormat);

const { keno } = common;

/** What is asked about a ticket by hand: its day, and numbers that it has. */
interface TicketLookup {
  date: Date | number;
  numbers: readonly string[];
  /** The draws of that day in which one of the numbers was drawn. */
  matches?: DrawInfo[];
}

const dayOf = (date: Date | number | 'N/A') => commonutils.formatDate(date, 'YYYY-MM-DD');

/** The draws on the ticket's day, each once for every result with one of its numbers. */
const matchesOf = ({ date, numbers }: TicketLookup, draws: readonly DrawInfo[]) => {
  const wanted = new Set(numbers.map(Number));
  return draws
    .filter(({ drawTime }) => dayOf(drawTime) === dayOf(date))
    .flatMap((draw) =>
      draw.results.filter(({ primary = [] }) => primary.some((number) => wanted.has(Number(number)))).map(() => draw),
    );
};

const errorTexts: Record<string, string> = {
  GENERAL_ERROR: keno.scanGeneralError,
  LOOKUP_FAILED: keno.scanLookupFailed,
};
const statusTexts: Record<string, string> = {
  NOT_A_WINNER: keno.scanResultLoser,
  WINNING_TICKET: keno.scanResultWinner,
};

/** Looking up keno tickets that were bought at a retailer. */
export const KenoUtils = {
  /** Shows a time as tickets bear it, "2024-05-01-13:04", in another pattern. */
  formatDate: (date: string, pattern: string) =>
    commonutils.formatDate(dayjs.utc(date, common.dateFormats.kenoUtilsDateFormat).toDate(), pattern, 'UTC'),

  /** Gives the records with their `matches`; rejects with the text for the player when there are none at all. */
  async findManualTicketMatches(lookups: readonly TicketLookup[], draws: readonly DrawInfo[]) {
    if (!draws.length) throw new UserError(keno.lookupNoDrawsFound);
    const found = lookups.map((lookup) => ({ ...lookup, matches: matchesOf(lookup, draws) }));
    if (!found.some(({ matches }) => matches.length)) throw new UserError(keno.noMatchesExist);
    return found;
  },

  translateErrorDTO: (error: string) => errorTexts[error] ?? 'Unexpected error',

  getTicketStatus: (status: string) => statusTexts[status] ?? keno.scanResultGeneric,
};
