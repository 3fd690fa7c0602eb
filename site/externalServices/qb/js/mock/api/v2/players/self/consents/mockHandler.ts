/*
 * Serves the consent texts, each player's answers to them, and the requests for a copy of personal
 * data. Answers go through one function, whether they come singly or as a list, and it adds to or
 * changes the player's kept list in place. Data requests have no timer: their status is brought up
 * to date whenever they are read or added to.
 */
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import { nextId, recordOf } from 'site/externalServices/qb/js/mock/records';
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

/**
 * The defaults describe a consent given just now; what is passed in others replaces them.
 */
const given = (id: string, others?: Partial<Choice>): Choice => ({
  id,
  version: 1,
  nextVersion: null,
  enabled: true,
  updateDate: Date.now(),
  new: false,
  ...others,
});

/** One has a newer text, one was withdrawn, one is asked for no more; "7" was never answered. */
const demoChoices = () => [
  given('1'),
  given('2', { nextVersion: 2, new: true }),
  given('3', { enabled: false }),
  given('4'),
  given('5'),
];

const choices = new PlayerPart('consents', ({ profile }) => (profile.userName === 'Demo' ? demoChoices() : []));

const refusal = 'CONSENT_NOT_FOUND';

/** Keeps what the player has chosen, also where it is the first answer to a consent. */
export const choose = ({ id, ...changes }: Partial<Choice> & { id: string }) => {
  const all = choices.of();
  let choice = all.find((one) => one.id === id);
  if (!choice) {
    // The id is looked up among the consent texts, so a first answer can be made only for a
    // consent that exists.
    choice = given(recordOf(consents, id, refusal).id);
    all.push(choice);
  }
  // The time comes last, so a date sent by the app does not win. If a choice with nextVersion 2
  // gets version "2" here, the two match below and the newer text stops waiting.
  merge(choice, { ...changes, updateDate: Date.now() });
  // The app sends versions as texts too.
  if (String(choice.version) === String(choice.nextVersion)) Object.assign(choice, { nextVersion: null, new: false });
  return choice;
};

/**
 * Choices that the request leaves out stay as they are, and the answer holds the whole list.
 */
const changeAll = (request: InterceptedRequest) => {
  bodyOf<Choice[]>(request).forEach(choose);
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

/**
 * In milliseconds: a request is worked on for two minutes.
 */
const timeToCollect = 120_000;

const requestOf = (id: string, requestDate = Date.now()): DataRequest => ({
  id,
  transactionId: crypto.randomUUID(),
  status: '2',
  requestDate,
  completionDate: null,
});

/**
 * The demo player's request is thirty days old, so the first read already turns it into a finished
 * one.
 */
const dataRequests = new PlayerPart('dataRequests', ({ profile }) =>
  profile.userName === 'Demo' ? [requestOf('1', Date.now() - 30 * 86_400_000)] : [],
);

/**
 * A request is returned as it is after 119 seconds; from 120 seconds on it gets status "3". Its
 * completion date is counted from the request and not from the read, so doing this again gives the
 * same result.
 */
const currentRequests = () =>
  dataRequests.put(
    dataRequests.of().map((request) => {
      const completionDate = request.requestDate + timeToCollect;
      return completionDate > Date.now() ? request : { ...request, status: '3', completionDate };
    }),
  );

const requestData = () => {
  dataRequests.of().push(requestOf(nextId(dataRequests.of())));
  return { body: currentRequests() };
};

/** What the player allows to be done with personal data, and the requests for a copy of it. */
export const initialize = () => {
  answer({ verb: 'GET', path: '/players/consents', reply: () => ({ body: consents }) });
  answer({
    verb: 'GET',
    path: '/players/consents/:id',
    reply: ({ parameters }) => ({ body: recordOf(consents, parameters.id, refusal) }),
  });
  answer({ verb: 'GET', path: '/players/self/consents', reply: () => ({ body: choices.of() }) });
  answer({ verb: 'PUT', path: '/players/self/consents', reply: changeAll });
  answer({
    verb: 'GET',
    path: '/players/self/consents/:id',
    // Looks among the player's answers, not among the texts: a consent that was never answered is
    // not found here.
    reply: ({ parameters }) => ({ body: recordOf(choices.of(), parameters.id, refusal) }),
  });
  answer({
    verb: 'PUT',
    path: '/players/self/consents/:id',
    // The id of the path is set after the body, so it wins over an id in the body.
    reply: (request) => ({ body: choose({ ...bodyOf<Choice>(request), id: request.parameters.id ?? '' }) }),
  });
  answer({ verb: 'GET', path: '/players/self/export/data', reply: () => ({ body: currentRequests() }) });
  answer({ verb: 'POST', path: '/players/self/export/data', reply: requestData });
  const accuracy = { accuracyConfirmationNeeded: false, lastDataAccuracyCheckTime: 1_545_129_222_403 };
  answer({ verb: 'GET', path: '/players/self/data/accuracy', reply: () => ({ body: accuracy }) });
  answer({ verb: 'PUT', path: '/players/self/data/accuracy', reply: () => ({ body: accuracy }) });
};
