/*
 * Serves draws that are computed on request. A query becomes a list of slots, which is filtered,
 * put in order and cut to a page; a slot is made into a full draw only when it is on the page or
 * its numbers are searched. Answers also carry the system time and an offset, from which the
 * client gets the lottery's clock.
 */
import dayjs from 'dayjs';
import { deployment } from 'deployment';
import { rulesNamed } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { inRange, pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { type InterceptedReply, type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, failure } from 'site/js/mock/MockHandler';
import { type Draw, drawList, drawOf } from './drawList';
import { slotOf } from './schedule';

const hour = 3_600_000;
/**
 * Local hours; the pause includes 1:00 and ends just before 6:00.
 */
const kenoPauses = { from: 1, to: 6 };

/** While keno pauses the clock of the offline platform stands at midday, so that it can be shown at any hour. */
const gmtOffset = (now: number) => {
  // At 07:30 UTC in summer it is 02:30 in Chicago: -5 hours less 12 + 2 gives -19, which is 12:30
  // of the day before. The minutes are kept, so the clock still moves.
  const local = dayjs(now).tz(deployment.timeZone);
  const isPause = local.hour() >= kenoPauses.from && local.hour() < kenoPauses.to;
  // West of Greenwich, as the lottery is: by another day's midday.
  return String(local.utcOffset() * 60_000 - (isPause ? (12 + local.hour()) * hour : 0));
};

const withClock = (body: unknown): InterceptedReply => {
  // Read once, so that both headers speak of the same moment.
  const now = Date.now();
  return { body, headers: { 'X-System-Date': new Date(now).toISOString(), 'X-System-GMT-Offset': gmtOffset(now) } };
};

/** Whether one of the numbers was drawn, also as a bonus number; in pick games it is one of the digits. */
const hasDrawn = ({ results }: Draw, numbers: readonly number[]) =>
  results.some(({ primary, secondary = [] }) => {
    // A pick result is one string: "407" is spread into 4, 0 and 7. Other games already have one
    // entry for each ball.
    const drawn = [...(primary.length === 1 ? String(primary[0]) : primary), ...secondary];
    return drawn.some((number) => numbers.includes(Number(number)));
  });

const asked = (request: InterceptedRequest) => {
  const { query } = request;
  // A missing parameter has to stay undefined for the defaults of `drawList` to apply;
  // `Number(null)` would ask for 0 draws.
  const numberIn = (name: string) => (query.has(name) ? Number(query.get(name)) : undefined);
  // Without names the draws of all games are listed; an unknown name adds none.
  const names = query.get('game-names')?.split(',');
  const previous = numberIn('previous-draws');
  const draws = drawList({
    games: names?.flatMap((name) => rulesNamed(name) ?? []),
    previous,
    next: numberIn('next-draws'),
    // Without past draws the next ones are those after that date.
    from: previous ? undefined : numberIn('date-from'),
  });
  const status = query.get('status');
  const selections = query.get('selections')?.split(',').map(Number);
  // The search by numbers comes last because it has to make the draw. Open draws have no results,
  // so they never match it.
  const found = draws.filter(
    ({ time, at }) =>
      inRange(request, time) &&
      (!status || status === (time > Date.now() ? 'OPEN' : 'PAYABLE')) &&
      (!selections || hasDrawn(at(), selections)),
  );
  return query.get('order') === 'desc' ? found.reverse() : found;
};

/**
 * `change` is applied after the filter: a query for open draws still finds them when they are then
 * shown as closed.
 */
const list =
  (change: (draw: Draw) => Draw = (draw) => draw) =>
  (request: InterceptedRequest) => {
    const draws = asked(request);
    const { items, envelope } = pageOf(request, draws, draws.length || 1);
    return withClock({ ...envelope, draws: items.map(({ at }) => change(at())) });
  };

const one = ({ parameters }: InterceptedRequest) => {
  const rules = rulesNamed(parameters.game);
  const number = Number(parameters.id);
  // Text that isn't a number, fractions and 0 are refused. A number still to come is answered as
  // an open draw.
  if (!rules || !Number.isInteger(number) || number < 1) throw new Refusal('DRAW_NOT_FOUND', 404);
  return withClock(drawOf(rules, slotOf(rules.gameId, number)));
};

const isClosed = (draw: Draw): Draw => ({ ...draw, status: draw.status === 'OPEN' ? 'CLOSED' : draw.status });

export const initialize = () => {
  for (const path of ['/draw-games/draws', '/draw-games/draws/page', '/draw-games/draws.json']) {
    answer({ verb: 'GET', path, reply: list() });
    failure('PlinzoWageringClosed', { verb: 'GET', path, reply: list(isClosed) });
  }
  answer({ verb: 'GET', path: '/draw-games/draws/:game/:id', reply: one });
};
