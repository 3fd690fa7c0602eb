import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import { recordOf } from 'site/externalServices/qb/js/mock/records';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';
import { consents } from './consents';

interface Choice {
  id: string;
  version: number;
  /** A newer version of the text waits for the player's decision. */
  nextVersion: number | null;
  enabled: boolean;
  updateDate: number;
  new: boolean;
}

const choices = new PlayerPart('consents', () =>
  consents.map(({ id, descriptions }): Choice => {
    const isNew = descriptions.length > 1;
    return { id, version: 1, nextVersion: isNew ? 2 : null, enabled: id !== '3', updateDate: Date.now(), new: isNew };
  }),
);

const take = (choice: Choice, changes: Partial<Choice>) => {
  merge(choice, { ...changes, updateDate: Date.now() });
  if (choice.version === choice.nextVersion) Object.assign(choice, { nextVersion: null, new: false });
  return choice;
};

const chosen = (id?: string) => recordOf(choices.of(), id, 'CONSENT_NOT_FOUND');

const changeAll = (request: InterceptedRequest) => {
  for (const change of bodyOf<Choice[]>(request)) take(chosen(change.id), change);
  return { body: choices.of() };
};

interface DataRequest {
  id: string;
  transactionId: string;
  /** "2" while it is worked on, then "3". */
  status: '2' | '3';
  requestDate: number;
  completionDate: number | null;
}

const timeToCollect = 120_000;
const dataRequests = new PlayerPart<DataRequest[]>('dataRequests', () => []);

const currentRequests = () =>
  dataRequests.put(
    dataRequests.of().map((request) => {
      const completionDate = request.requestDate + timeToCollect;
      return completionDate > Date.now() ? request : { ...request, status: '3', completionDate };
    }),
  );

const requestData = () => {
  const id = String(dataRequests.of().length + 1);
  const request = {
    id,
    transactionId: crypto.randomUUID(),
    status: '2',
    requestDate: Date.now(),
    completionDate: null,
  };
  dataRequests.put([...dataRequests.of(), request as DataRequest]);
  return { body: currentRequests() };
};

/** What the player allows to be done with personal data, and the requests for a copy of it. */
export const initialize = () => {
  answer({ verb: 'GET', path: '/players/consents', reply: () => ({ body: consents }) });
  answer({
    verb: 'GET',
    path: '/players/consents/:id',
    reply: ({ parameters }) => ({ body: recordOf(consents, parameters.id, 'CONSENT_NOT_FOUND') }),
  });
  answer({ verb: 'GET', path: '/players/self/consents', reply: () => ({ body: choices.of() }) });
  answer({ verb: 'PUT', path: '/players/self/consents', reply: changeAll });
  answer({
    verb: 'GET',
    path: '/players/self/consents/:id',
    reply: ({ parameters }) => ({ body: chosen(parameters.id) }),
  });
  answer({
    verb: 'PUT',
    path: '/players/self/consents/:id',
    reply: (request) => ({ body: take(chosen(request.parameters.id), bodyOf(request)) }),
  });
  answer({ verb: 'GET', path: '/players/self/export/data', reply: () => ({ body: currentRequests() }) });
  answer({ verb: 'POST', path: '/players/self/export/data', reply: requestData });
  const accuracy = { accuracyConfirmationNeeded: false, lastDataAccuracyCheckTime: 1_545_129_222_403 };
  answer({ verb: 'GET', path: '/players/self/data/accuracy', reply: () => ({ body: accuracy }) });
  answer({ verb: 'PUT', path: '/players/self/data/accuracy', reply: () => ({ body: accuracy }) });
};
