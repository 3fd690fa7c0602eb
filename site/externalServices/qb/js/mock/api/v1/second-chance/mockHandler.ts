/*
 * Answers second chance: its draws, the codes that a player has entered and the sending of new
 * ones. A sent code goes through enter, which checks its form, looks for it among the player's
 * entries and otherwise puts a new entry in front, dated two seconds ahead. No timer completes it:
 * listEntries and submissionOf compare its date with the present each time they are asked. The
 * draw of an entry isn't stored either, but found by game and date.
 */
import { keptTickets } from 'site/externalServices/qb/js/mock/api/v1/ticket-store/draw-games/storedTickets';
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { gameOf } from 'site/externalServices/qb/js/mock/games';
import { inRange, pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import type { SecondChanceSubmission } from 'site/externalServices/qb/js/models/SecondChanceSubmissionModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';
import { secondChanceDraws } from './draws';

const day = 86_400_000;
/** So long second chance takes to accept a code. */
const delay = 2000;
const pageSize = 20;

/**
 * Codes are kept and compared in this form: "w#wch-27#qj-l74" becomes "W#WCH27#QJL74".
 */
const plain = (code: string) => code.replace(/-/g, '').toUpperCase();
/**
 * The 13 characters are counted once the dashes are gone, so these may stand anywhere.
 */
const isEntryCode = (code: string) => /^[0-9A-Z#%&]{13}$/.test(plain(code));

/**
 * Powerball is used when gameName is undefined, as it is for a code that belongs to no kept
 * ticket.
 */
const entryOf = (submissionId: number, entryCode: string, dateSubmitted: number, gameName = 'Powerball') => ({
  type: '13CHAR',
  submissionId,
  dateSubmitted,
  gameName,
  drawEntryCount: 1,
  inclusiveDrawEntryCount: 1,
  entryCode,
});

/**
 * Has no vowels, no 0 and no 1; each of the 29 is a character that isEntryCode allows.
 */
const letters = 'BCDFGHJKLMNPQRSTVWXYZ23456789';
/**
 * Reckoned, not random, so an index has the same code each time: index 0 moves on by 3 and begins
 * with BFJM. The first letters alone keep the codes apart for 29 indexes, because 7 and 29 share
 * no factor.
 */
const codeFor = (index: number) =>
  Array.from({ length: 13 }, (_, place) => letters[(index * 7 + place * (index + 3)) % letters.length]).join('');

/**
 * One entry from yesterday, then 24 at half-day steps from two days back: index 4 lies 4 / 2 + 2 =
 * 4 days back. Each fourth is for Lotto, which makes six.
 */
const demoEntries = (now = Date.now()) => [
  entryOf(13_000, '1111222223333', now - day, 'Fantasy 5'),
  ...Array.from({ length: 24 }, (_, index) => {
    return entryOf(13_001 + index, codeFor(index), now - (index / 2 + 2) * day, index % 4 ? 'Powerball' : 'Lotto');
  }),
];

/** The player's entries, newest first. One that was just accepted has a date to come. */
const entries = new PlayerPart<SecondChanceSubmission[]>('secondChance', ({ profile }) =>
  profile.userName === 'Demo' ? demoEntries() : [],
);

/** Lists are asked for by the app's keys: "slp" is Powerball, "fantasy5" is "Fantasy 5". */
const isOf = (type: string | null, gameName = '') => {
  const key = gameName.toLowerCase().replace(' ', '');
  // A missing type counts as "all".
  return !type || type === 'all' || type === key || (type === 'slp' && key === 'powerball');
};

/**
 * Both lists of draws end here. The game is filtered before the page is cut, so that pages count
 * wanted draws alone; a draw is judged by its first game.
 */
const listDraws = (request: InterceptedRequest, draws: readonly SecondChanceDraw[]) => {
  const wanted = draws.filter(({ drawGames }) => isOf(request.query.get('type'), drawGames[0]?.gameName));
  const { items, envelope } = pageOf(request, wanted, pageSize);
  return { body: { ...envelope, draws: items } };
};

const drawsWithWinners = (request: InterceptedRequest) => {
  // Without a start Number(null) gives 0, which lets in every draw that is already posted.
  const from = Number(request.query.get('winners-posted-date-start'));
  const isPosted = (time: number) => time >= from && time <= Date.now();
  return listDraws(
    request,
    secondChanceDraws().filter(({ winnersPostedBy }) => isPosted(Number(winnersPostedBy))),
  );
};

/** The draw that was open for the game when the code came. */
const drawOf = ({ gameName, dateSubmitted }: SecondChanceSubmission, draws = secondChanceDraws()) =>
  draws.find(
    ({ drawGames, openDate, entryDeadline }) =>
      drawGames[0]?.gameName === gameName &&
      Number(openDate) <= dateSubmitted &&
      dateSubmitted <= Number(entryDeadline),
  );

const playersDraws = (request: InterceptedRequest) => {
  // One array serves both the search and the count below, which compares draws by identity. A
  // second call would make new objects, and each count would be 0.
  const draws = secondChanceDraws();
  // The first draw that was open at the time is taken: a Powerball entry from four days ago falls
  // to draw 103, one from today to 105.
  const entered = entries.of().map((entry) => drawOf(entry, draws));
  return listDraws(
    request,
    draws
      .filter(({ entryDeadline }) => request.query.get('state') !== 'open' || Number(entryDeadline) > Date.now())
      .map((draw) => ({ ...draw, playerNumEntries: entered.filter((one) => one === draw).length })),
  );
};

const listEntries = (request: InterceptedRequest) => {
  const wanted = entries
    .of()
    .filter(({ gameName }) => isOf(request.query.get('game-type'), gameName))
    .filter(({ dateSubmitted }) => inRange(request, dateSubmitted) && dateSubmitted <= Date.now());
  const { items, envelope } = pageOf(request, wanted, pageSize);
  return { body: { ...envelope, submissions: items } };
};

const drawsOfEntry = (request: InterceptedRequest) => {
  // The id in the path is text, so the number is made text for the comparison.
  const entry = entries.of().find(({ submissionId }) => String(submissionId) === request.parameters.id);
  if (!entry) throw new Refusal('SUBMISSION_NOT_FOUND', 404);
  const draw = drawOf(entry);
  // numEntries is 1 here, for this entry, in place of the number for all players. An entry without
  // a draw gets an empty page, not a refusal.
  const { items, envelope } = pageOf(request, draw ? [{ ...draw, numEntries: 1 }] : [], pageSize);
  return { body: { ...envelope, draws: items } };
};

const accepted = (destinationSystem: string, destinationId: number) => ({
  [destinationSystem]: { state: 'SUCCEEDED', destinationSystem, destinationId },
});

/**
 * The date of an entry includes the delay that enter has added, so created takes it off again to
 * tell when the code was sent.
 */
const submissionOf = ({ submissionId, entryCode, dateSubmitted }: SecondChanceSubmission) => {
  const isThere = dateSubmitted <= Date.now();
  return {
    code: entryCode,
    submissionId,
    submissionState: isThere ? 'PROCESSED' : 'AWAITING_PROCESSING',
    type: 'Webcode13',
    valid: true,
    duplicate: false,
    created: dateSubmitted - delay,
    forwardingResults: isThere ? { ...accepted('Loyalty', 1), ...accepted('SecondChance', 2) } : {},
  };
};

/** That of a ticket which the player keeps. */
const gameWith = (code: string) => {
  // Both codes go through plain, so dashes on either side don't matter. The game's title is used
  // because drawOf and isOf compare with names such as "Lotto".
  const ticket = keptTickets().find(({ wager }) => plain(wager.webCode ?? '') === plain(code));
  return ticket && gameOf(ticket.wager.gameName).title;
};

const enter = (code: string) => {
  const known = entries.of();
  // Comes before the search, so a malformed code is neither kept nor called a duplicate.
  if (!isEntryCode(code))
    return { code, submissionState: 'PROCESSED', type: 'UNKNOWN', valid: false, duplicate: false };
  const earlier = known.find(({ entryCode }) => entryCode === plain(code));
  // A repeat reports the state of the earlier entry but gets no id, as nothing new was submitted.
  if (earlier) return { ...submissionOf(earlier), submissionId: undefined, duplicate: true };
  // The floor of 13,000 gives a player without entries the id 13,001; Demo, whose highest is
  // 13,024 at first, gets 13,025.
  const submissionId = Math.max(13_000, ...known.map((entry) => entry.submissionId)) + 1;
  const entry = entryOf(submissionId, plain(code), Date.now() + delay, gameWith(code));
  // In front, because lists and pages take the stored order as newest first.
  entries.put([entry, ...known]);
  return submissionOf(entry);
};

const submit = (request: InterceptedRequest) => {
  const codes = bodyOf<{ code: string }[]>(request);
  // The codes are entered one after another, so one that comes twice in a request finds its first
  // occurrence as a duplicate. The reply is keyed by the code as it was typed, not by its plain
  // form.
  return { body: Object.fromEntries(codes.map(({ code }) => [code, { dto: enter(code), accountDisabled: false }])) };
};

const readSubmission = ({ parameters }: InterceptedRequest) => {
  const entry = entries.of().find(({ submissionId }) => String(submissionId) === parameters.id);
  if (!entry) throw new Refusal('SUBMISSION_NOT_FOUND', 404);
  // Finds an entry that still waits as well, though listEntries leaves it out until its date.
  return { body: { submissionDtos: { [entry.submissionId]: submissionOf(entry) } } };
};

/** Draws among losing tickets, and the codes with which players take part. */
export const initialize = () => {
  answer({ verb: 'GET', path: '/second-chance/players/self/draws', reply: playersDraws });
  answer({ verb: 'GET', path: '/second-chance/draws', reply: drawsWithWinners });
  answer({ verb: 'GET', path: '/second-chance/players/self/submissions', reply: listEntries });
  answer({ verb: 'GET', path: '/second-chance/players/self/submissions/:id/draws', reply: drawsOfEntry });
  answer({ verb: 'POST', path: '/v1/players/self/submissions', reply: submit });
  answer({ verb: 'GET', path: '/v1/players/self/submissions/:id', reply: readSubmission });
};
