/*
 * Answers the requests for instant games from a fixed list of games and from the orders in the
 * ledger. A purchase goes through the shared `buy`, and the history reads plays back out of the
 * ledger's orders, so this code keeps no list of its own. `initialize` ties each reply to its path
 * and adds the failures that can be switched on for buying.
 */
import { buy } from 'site/externalServices/qb/js/mock/buying';
import { playOf } from 'site/externalServices/qb/js/mock/instantPlays';
import { isInstantGame } from 'site/externalServices/qb/js/mock/instantTransactions';
import { ledger, type Order } from 'site/externalServices/qb/js/mock/ledger';
import { instantGameItem } from 'site/externalServices/qb/js/mock/purchases';
import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, failure, sale } from 'site/js/mock/MockHandler';
import { einstantContent, einstantGame, einstantGames } from './games';

/**
 * An order item carries its wager as JSON text, so each call gives a fresh object, and changing
 * that object doesn't change the order.
 */
const readPlay = ({ data }: Order['items'][number]): EinstantWager => JSON.parse(data);

const purchase = (request: InterceptedRequest) => {
  try {
    // One item goes in, so the first wager of the order is the one just bought.
    const { items } = buy({ items: [instantGameItem(bodyOf(request))] });
    return { body: items.map(readPlay)[0] };
  } catch (error) {
    // The game server has a code of its own.
    const isTooDear = error instanceof Refusal && error.code === 'NOT_ENOUGH_FUNDS';
    // Just this one refusal is renamed; any other error goes on as it came.
    throw isTooDear ? new Refusal('INSUFFICIENT_BALANCE') : error;
  }
};

/** The player's plays, newest first: those that were begun, those that wait, or the last one of each game that was played. */
const history = ({ query }: InterceptedRequest) => {
  // A play falls under exactly one key: with a result it is played, else with a status it is
  // begun, else it waits. The key's presence counts, not its value, and a request with two keys
  // gets both kinds.
  const isAskedFor = ({ playResult, revealStatus }: EinstantWager) =>
    query.has(playResult ? 'uniquely-played' : revealStatus ? 'unfinished-only' : 'unattempted-only');
  const plays = ledger
    .of()
    .orders.flatMap(({ items }) => items.filter(isInstantGame).map(readPlay))
    .filter(isAskedFor);
  // `findIndex` stops at the first play of a game, which is the newest. Of the reveal ids 480,
  // 445, 480 the first two stay and the third goes.
  const isLastOfGame = ({ revealId }: EinstantWager, index: number) =>
    plays.findIndex((play) => play.revealId === revealId) === index;
  const wagers = query.has('uniquely-played') ? plays.filter(isLastOfGame) : plays;
  // Without `size`, `Number(null)` is 0, which turns into undefined, and the slice then runs to
  // the end of the list.
  return { body: { wagers: wagers.slice(0, Number(query.get('size')) || undefined) } };
};

/** With how many plays a player may have that are not over, or not begun. */
const catalogue = () => ({
  body: { revealSummaries: einstantGames },
  headers: { 'x-unfinished-wager-count': '1', 'x-unattempted-wager-count': '5' },
});

const winner = () => {
  // Takes the third game of the list; with fewer games its fields would be undefined.
  const [, , game] = einstantGames;
  const wagerDTO = {
    revealId: game?.id,
    revealVersionId: game?.versionId,
    revealName: game?.name,
    lotteryGridNumber: game?.lotteryGridNumber,
    amount: game?.price,
    wagerType: 'BUY',
    playResult: 'WIN',
    prizeValue: 100,
    playedDate: Date.now() - 3_600_000,
  };
  return {
    body: {
      winning: [{ wagerDTO, playerDTO: { nickName: 'p4418270365', firstName: null, lastName: null, city: null } }],
    },
  };
};

const reveal = ({ parameters }: InterceptedRequest) => {
  // The version arrives as text. A grid in the path isn't looked at, so both reveal routes give
  // the same game.
  const game = einstantGame(Number(parameters.version));
  if (!game) throw new Refusal('REVEAL_NOT_FOUND', 404);
  return { body: game };
};

/** Instant games that are played on the phone. */
export const initialize = () => {
  // The sale and its three failures must name the same request, hence one constant for the path.
  const buyPath = '/einstant-games/wager/buy';
  answer({ verb: 'GET', path: '/einstant-games/catalog', reply: catalogue });
  answer({
    verb: 'GET',
    path: '/einstantgames/jcr:content/einstantscatalog-body/einstantscatalog.catalogContent.json',
    reply: () => ({ body: einstantContent }),
  });
  answer({ verb: 'GET', path: '/einstant-games/reveal/:version', reply: reveal });
  answer({ verb: 'GET', path: '/einstant-games/reveal/:version/:grid', reply: reveal });
  answer({ verb: 'GET', path: '/einstant-games/wager/wager-history', reply: history });
  answer({ verb: 'GET', path: '/einstant-games/wager/winning-games', reply: winner });
  answer({
    verb: 'POST',
    path: '/einstant-games/wager/try',
    // A trial is made from the request and the present time, without `buy`.
    reply: (request) => ({ body: playOf(bodyOf(request), Date.now()) }),
  });
  sale({ verb: 'POST', path: buyPath, reply: purchase }, 'noResponseOnEinstantWagerSubmission');
  failure('einstantsBuyGeoError', {
    verb: 'POST',
    path: buyPath,
    // This failure brings its own refusal; the two in the loop below are registered without a
    // reply.
    reply() {
      throw new Refusal('GEO_COMPLIANCE_OPT_IN_REQUIRED', 401);
    },
  });
  for (const name of ['failureOfSubmittedEinstantWager', 'revealDataMismatch']) {
    failure(name, { verb: 'POST', path: buyPath });
  }
};
