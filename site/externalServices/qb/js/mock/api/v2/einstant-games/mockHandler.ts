import { buy } from 'site/externalServices/qb/js/mock/buying';
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { instantGameItem } from 'site/externalServices/qb/js/mock/purchases';
import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, failure, sale } from 'site/js/mock/MockHandler';
import { einstantGame, einstantGames } from './games';

/** The player's plays, newest first; one without a result waits to be played. */
const plays = new PlayerPart<EinstantWager[]>('einstants', () => []);

const isWaiting = ({ playResult }: EinstantWager) => !playResult;

const cells = () => Array.from({ length: 16 }, (_, index) => `${((index * 7) % 40) + 1}:${'ABCDEFH'[index % 7]}1`);

/** What has been drawn for a play before it begins: every third one wins twice its price. */
const scenarioFor = (wager: EinstantWager, number: number) => {
  const wins = number % 3 === 0;
  return {
    ...wager,
    playedDate: Date.now(),
    externalTransactionId: `I6-${Date.now()}-${number}-1-19`,
    scenario: `32,23,18|${cells().join(',')}`,
    playResult: null,
    prizeValue: wins ? 2 * Number(wager.amount) : 0,
    prizeDivision: wins ? 6 : null,
    gameSystem: 'drn',
    status: 'ACCEPTED',
  };
};

const purchase = (request: InterceptedRequest) => {
  const wager = bodyOf<EinstantWager>(request);
  const { revealName } = wager;
  buy({ items: [instantGameItem({ ...wager, amount: Number(wager.amount), revealName })] });
  const play = scenarioFor(wager, plays.of().length + 1);
  plays.put([play, ...plays.of()]);
  return { body: play };
};

const history = ({ query }: InterceptedRequest) => {
  const size = Number(query.get('size')) || undefined;
  if (!query.has('uniquely-played')) return { body: { wagers: plays.of().filter(isWaiting).slice(0, size) } };
  const known = new Set<number | ''>();
  const wagers = plays.of().filter((play) => {
    if (isWaiting(play) || known.has(play.revealId)) return false;
    return known.add(play.revealId);
  });
  return { body: { wagers: wagers.slice(0, size) } };
};

const catalogue = () => ({ body: { revealSummaries: einstantGames } });

const winner = () => {
  const [, , game] = einstantGames;
  const wagerDTO = {
    revealId: game?.id,
    revealVersionId: game?.versionId,
    revealName: game?.name,
    lotteryGridNumber: game?.lotteryGridNumber,
    amount: game?.price,
    wagerType: 'BUY',
    playResult: 'WIN',
    prizeValue: 250_000,
    playedDate: Date.now() - 3_600_000,
  };
  return {
    body: { winning: [{ wagerDTO, playerDTO: { nickName: 'p4418', firstName: null, lastName: null, city: null } }] },
  };
};

const reveal = ({ parameters }: InterceptedRequest) => {
  const game = einstantGame(Number(parameters.version));
  if (!game) throw new Refusal('REVEAL_NOT_FOUND', 404);
  return { body: game };
};

/** Instant games that are played on the phone. */
export const initialize = () => {
  const buyPath = '/einstant-games/wager/buy';
  answer({ verb: 'GET', path: '/einstant-games/catalog', reply: catalogue });
  answer({ verb: 'GET', path: '/einstant-games/reveal/:version', reply: reveal });
  answer({ verb: 'GET', path: '/einstant-games/reveal/:version/:grid', reply: reveal });
  answer({ verb: 'GET', path: '/einstant-games/wager/wager-history', reply: history });
  answer({ verb: 'GET', path: '/einstant-games/wager/winning-games', reply: winner });
  answer({
    verb: 'POST',
    path: '/einstant-games/wager/try',
    reply: (request) => ({ body: scenarioFor(bodyOf(request), 3) }),
  });
  sale({ verb: 'POST', path: buyPath, reply: purchase }, 'noResponseOnEinstantWagerSubmission');
  failure('einstantsBuyGeoError', {
    verb: 'POST',
    path: buyPath,
    reply() {
      throw new Refusal('GEO_COMPLIANCE_OPT_IN_REQUIRED', 401);
    },
  });
  for (const name of ['failureOfSubmittedEinstantWager', 'revealDataMismatch']) {
    failure(name, { verb: 'POST', path: buyPath });
  }
};
