/*
 * Answers the placing and listing of draw-game wagers. A POST turns the one wager in its body into
 * a purchase and replies with the wager read back from the order; a GET collects the wagers from
 * the orders in the ledger and narrows them by the query.
 */
import { buy } from 'site/externalServices/qb/js/mock/buying';
import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import type { SentWager } from 'site/externalServices/qb/js/mock/lotteryTransactions';
import { inRange } from 'site/externalServices/qb/js/mock/pageOf';
import { wagerItem } from 'site/externalServices/qb/js/mock/purchases';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, passingFailure, sale } from 'site/js/mock/MockHandler';

const path = '/v1/draw-games/wagers';

const place = (request: InterceptedRequest) => {
  const [wager] = bodyOf<[SentWager]>(request);
  const order = buy({ requestId: wager.requestId, items: [wagerItem(wager)] });
  // The order holds the wager as JSON text, so it is parsed here; the reply is a list of one, as
  // the request was.
  return { body: [JSON.parse(order.items[0]?.data ?? '')] };
};

/** Of those that the platform has taken it says "PLACED" when it is asked for them. */
const isWanted = (wanted: string | null, { status }: SentWager) =>
  !wanted || wanted === status || (wanted === 'PLACED' && status === 'ACCEPTED');

const list = (request: InterceptedRequest) => {
  const { query } = request;
  const game = query.get('game-name');
  // The size is applied last, so that it counts matches only; a missing or zero size becomes
  // undefined, with which slice keeps the whole list.
  const wagers = ledger
    .of()
    .orders.flatMap(({ items }) => items)
    .filter(({ type }) => type === 'WAGER')
    .map(({ data }) => JSON.parse(data) as SentWager)
    .filter(({ gameName }) => !game || gameName === game)
    .filter((wager) => isWanted(query.get('status'), wager))
    .filter(({ transactionTime = 0 }) => inRange(request, transactionTime))
    .slice(0, Number(query.get('size')) || undefined);
  return { body: { wagers } };
};

/**
 * Gives back a function that throws when it is called, so registering it in initialize refuses
 * nothing yet.
 */
const failing = (code: string) => () => {
  throw new Refusal(code, 500);
};

export const initialize = () => {
  answer({ verb: 'GET', path, reply: list });
  sale({ verb: 'POST', path, reply: place });
  passingFailure('internalServerErrorOnWagerSubmission', {
    verb: 'POST',
    path,
    reply: failing('INTERNAL_SERVER_ERRROR'),
  });
};
