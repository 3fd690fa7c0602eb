/*
 * Stores a player's orders to buy a wager once a rule is met, and lists, creates, changes and
 * switches them. Rules are kept as text and not evaluated here, so a trigger starts as NOT_RUN and
 * no purchase follows. Both ways of changing one go through `change`, which alters the stored
 * record itself; creating adds to the same list.
 */
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { wagerFor } from 'site/externalServices/qb/js/mock/demoPurchases';
import type { SentWager } from 'site/externalServices/qb/js/mock/lotteryTransactions';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import { inRange, pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { nextId, recordOf } from 'site/externalServices/qb/js/mock/records';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

/** What its player chooses: when the rule is met, the wager is to be bought. */
interface Order {
  rule: { name: string; definition: string };
  actions: {
    type: 'WIN_AGAIN_WAGER_TRIGGER' | 'JACKPOT_WAGER_TRIGGER';
    wager: SentWager;
    subscription?: null;
  }[];
}

interface Trigger extends Order {
  id: string;
  state: 'ENABLED' | 'DISABLED';
  status: 'NOT_RUN';
  creationTime: number;
  lastUpdateTime: number;
  expirationTime: number | null;
}

const triggerOf = (id: string, order: Order, state: Trigger['state'] = 'ENABLED'): Trigger => ({
  ...order,
  id,
  state,
  status: 'NOT_RUN',
  creationTime: Date.now(),
  lastUpdateTime: Date.now(),
  expirationTime: null,
});

/**
 * The jackpot in the rule is in cents: 10 million times 100 is the 1000000000 of the definition.
 */
const demoTriggers = () => [
  triggerOf('1', {
    rule: { name: 'pwrb prizeAmount >= 2000', definition: 'prizeAmount >= 2000' },
    actions: [{ type: 'WIN_AGAIN_WAGER_TRIGGER', wager: wagerFor('pwrb', { duration: 5 }) }],
  }),
  triggerOf(
    '2',
    {
      rule: { name: 'loto Jackpot >= 10 Millions', definition: 'jackpot >= 1000000000' },
      actions: [{ type: 'JACKPOT_WAGER_TRIGGER', wager: wagerFor('loto', { plays: 3 }) }],
    },
    'DISABLED',
  ),
];

/**
 * Demo starts with the two triggers above, the others with an empty list.
 */
const triggers = new PlayerPart('triggers', ({ profile }) => (profile.userName === 'Demo' ? demoTriggers() : []));

const triggerNamed = (id?: string) => recordOf(triggers.of(), id, 'TRIGGER_NOT_FOUND');

const list = (request: InterceptedRequest) => {
  // A filter that was not sent lets everything pass. A sent one is a comma-separated list:
  // `ENABLED,DISABLED` accepts both states, while `ENABLED` drops the disabled ones.
  const isWanted = (filter: string, value = '') => request.query.get(filter)?.split(',').includes(value) ?? true;
  const wanted = triggers
    .of()
    .filter(({ state }) => isWanted('states', state))
    .filter(({ actions }) => isWanted('types', actions[0]?.type))
    .filter(({ creationTime }) => inRange(request, creationTime));
  const { items, envelope } = pageOf(request, wanted);
  return { body: { ...envelope, triggers: items } };
};

const create = (request: InterceptedRequest) => {
  const { rule, actions } = bodyOf<Order>(request);
  if (!rule?.name || !rule.definition || !actions?.[0]?.type || !actions[0].wager) throw new Refusal('TRIGGER_INVALID');
  // Just the rule and the actions are taken from the body; the id, the state and the times are set
  // here, so a new trigger is ENABLED whatever was sent.
  const trigger = triggerOf(nextId(triggers.of()), { rule, actions });
  triggers.of().push(trigger);
  return { body: trigger };
};

/**
 * The time stands after the spread, so it wins over a `lastUpdateTime` in the body. An unknown id
 * is refused before anything is merged.
 */
const change = (id: string | undefined, changes: Partial<Trigger>) => ({
  body: merge(triggerNamed(id), { ...changes, lastUpdateTime: Date.now() }),
});

const update = (request: InterceptedRequest) => {
  const changes = bodyOf<Partial<Trigger>>(request);
  // This route has no id in its path, so the body has to name the trigger.
  return change(changes.id, changes);
};

const switchTo =
  (state: Trigger['state']) =>
  ({ parameters }: InterceptedRequest) => {
    // Only the state is passed on, so the rule and the wager survive being disabled and can be
    // enabled again.
    change(parameters.id, { state });
    return {};
  };

export const initialize = () => {
  answer({ verb: 'GET', path: '/triggers', reply: list });
  answer({ verb: 'POST', path: '/triggers', reply: create });
  answer({ verb: 'PUT', path: '/triggers', reply: update });
  // The app has documents in a folder "triggers" too.
  answer({ verb: 'GET', path: '/v1/triggers/:id', reply: ({ parameters }) => ({ body: triggerNamed(parameters.id) }) });
  answer({ verb: 'PUT', path: '/v1/triggers/:id', status: 204, reply: switchTo('ENABLED') });
  answer({ verb: 'DELETE', path: '/v1/triggers/:id', status: 204, reply: switchTo('DISABLED') });
};
