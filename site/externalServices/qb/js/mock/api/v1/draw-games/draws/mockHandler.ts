import { answer, failure } from 'site/js/mock/MockHandler';
import { drawList } from './drawList';

/** Every address below the draws: also one page of them, or one game's. */
const url = /\/api\/v1\/draw-games\/draws?/;

const page = {
  nextPageUrl: '/v1/draw-games/draws/page?previous-draws=180&next-draws=1&status=CLOSED&page=1&size=1',
  nextItems: 1,
  previousItems: 0,
};

const closed = () =>
  drawList().map((draw) =>
    draw.status === 'OPEN' || draw.gameName === 'Zuzez Ivur' ? { ...draw, status: 'CLOSED' } : draw,
  );

export const initialize = () => {
  answer({ verb: 'GET', url, reply: () => ({ body: { ...page, draws: drawList() } }) });
  failure('PlinzoWageringClosed', { verb: 'GET', url, reply: () => ({ body: { ...page, draws: closed() } }) });
};
