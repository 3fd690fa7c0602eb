import { answer } from 'site/js/mock/MockHandler';

const makeId = () => [crypto.randomUUID(), crypto.randomUUID()].join('').replaceAll('-', '');

/** Each purchase is sent with an id of its own. */
export const initialize = () =>
  answer({ verb: 'POST', path: '/gaming-system/uid', reply: () => ({ body: { uid: makeId() } }) });
