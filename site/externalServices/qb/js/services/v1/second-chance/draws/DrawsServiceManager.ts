/*
 * Reads second-chance draws, winners and entries, and the draws of one entry. The three list
 * methods share a pattern: without `page` they build an address from the filters, and with it they
 * follow the address given by the page before. Each call reads into a new collection or model, so
 * pages are not joined here.
 */
import { SecondChanceDrawsCollection } from 'site/externalServices/qb/js/models/SecondChanceDrawsCollection';
import { SecondChanceSubmissionDetailModel } from 'site/externalServices/qb/js/models/SecondChanceSubmissionDetailModel';
import { SecondChanceSubmissionsCollection } from 'site/externalServices/qb/js/models/SecondChanceSubmissionsCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { read } from 'site/externalServices/qb/js/utils/request';

const key = 'ERROR.KTS.SYSTEM_ERROR';
/**
 * Taken off their object, so both functions must work without `this`.
 */
const { buildUrl, pageUrl } = ExternalServiceUrlBuilder;

/** How far a list reaches back. A day that the month before lacks runs on into the next. */
export type SecondChancePeriod = 'lastweek' | 'lastmonth' | 'lastyear';

/**
 * Gives milliseconds at the present time of day, not at midnight. No period counts as a year. From
 * 29 February 2028 a year back is 1 March 2027, as 2027 lacks that day.
 */
const startOf = (period?: SecondChancePeriod) => {
  const start = new Date();
  if (period === 'lastweek') start.setDate(start.getDate() - 7);
  else if (period === 'lastmonth') start.setMonth(start.getMonth() - 1);
  else start.setFullYear(start.getFullYear() - 1);
  return start.getTime();
};

/** Draws, winners and entries of second chance. `page` is the `nextPageUrl` of the page before. */
export const DrawsServiceManager = {
  getSecondChanceDraws(type = 'all', state = 'all', page?: string | null) {
    const draws = new SecondChanceDrawsCollection();
    // `type` and `state` count for the first page only; afterwards the given page address decides.
    return read(draws, key, { url: page ? pageUrl(page, draws.url()) : buildUrl(draws.url(), { type, state }) });
  },

  getSecondChanceWinners(type = 'all', period?: SecondChancePeriod, page?: string | null) {
    const draws = new SecondChanceDrawsCollection(true);
    // Worked out on each call but used just for the first page, so later pages do not shift with
    // the clock.
    const query = { type, 'winners-posted-date-start': startOf(period) };
    return read(draws, key, { url: page ? pageUrl(page, draws.url()) : buildUrl(draws.url(), query) });
  },

  getSecondChanceSubmissions(type = 'all', period?: SecondChancePeriod, page?: string | null) {
    const entries = new SecondChanceSubmissionsCollection();
    // The range ends at the moment of the call, so entries are bounded on both sides, unlike
    // winners, which have a start alone.
    const query = { 'game-type': type, 'date-from': startOf(period), 'date-to': Date.now() };
    return read(entries, key, { url: page ? pageUrl(page, entries.url()) : buildUrl(entries.url(), query) });
  },

  getSecondChanceSubmissionDraws(submissionId: number | string) {
    const entry = new SecondChanceSubmissionDetailModel();
    // The id is escaped to stay one segment of the path: 'a/b' becomes 'a%2Fb'.
    return read(entry, key, { url: `${entry.urlRoot()}/${encodeURIComponent(submissionId)}/draws` });
  },
};
