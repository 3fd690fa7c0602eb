/*
 * Changes, creates and disables triggers over the mock's routes and reads them back, to show that
 * changes are stored and that DELETE disables a trigger without removing it.
 */
import { send, signInAs, startOffline } from 'tests/offline';
import { expect, it } from 'vitest';

const url = 'https://mock/api/v1/triggers';

it('a trigger keeps its state and what was not sent, and takes a new wager whole', async () => {
  startOffline();
  await signInAs('Demo');
  const [known] = (await send('GET', `${url}?types=JACKPOT_WAGER_TRIGGER`)).body.triggers;
  // Two boards replace the demo order's three, so boards left over from the old wager would make
  // the comparison fail.
  const wager = { gameName: 'loto', price: 200, boards: known.actions[0].wager.boards.slice(0, 2) };
  const action = { type: 'JACKPOT_WAGER_TRIGGER', wager };
  await send('PUT', url, { id: known.id, actions: [action] });
  const changed = { state: 'DISABLED', rule: known.rule, actions: [action] };
  expect((await send('GET', `${url}/${known.id}`)).body).toMatchObject(changed);

  const { body: made } = await send('POST', url, { rule: known.rule, actions: [action] });
  await send('DELETE', `${url}/${made.id}`);
  const { body: list } = await send('GET', `${url}?types=JACKPOT_WAGER_TRIGGER`);
  expect(list.triggers).toMatchObject([changed, { id: made.id, state: 'DISABLED' }]);
  expect((await send('PUT', `${url}/99`)).status).toBe(400);
});
