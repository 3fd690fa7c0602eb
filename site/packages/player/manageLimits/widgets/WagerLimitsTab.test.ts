/*
 * Drives the deposit limits tab through its form and checks the list it sends to a fake server.
 * Before each test the popup channel is subscribed to: questions are recorded and answered with
 * yes at once, other popups with data land in the alerts. open() then shows the tab with a given
 * list and hands back the means to save and to look at what was sent. Amounts are typed in dollars
 * and sent in cents.
 */
import type { WagerLimit } from 'site/externalServices/qb/js/models/WagerLimitsModel';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { fakeServer } from 'tests/fakeServer';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { WagerLimitsTab } from './WagerLimitsTab';

const limit = (type: string, value: number, status: WagerLimit['status'] = 'ACTIVE') => ({ type, value, status });
/**
 * The daily limit of 0 counts as none, so its field shows the maximum of 50,000 cents. That is
 * above the weekly 40,000, so a save from this list fails until the daily amount is lowered. The
 * monthly limit has a second, inactive entry that is waiting.
 */
const limits = [
  limit('Daily Deposit', 0),
  limit('Weekly Deposit', 40_000),
  limit('Monthly Deposit', 100_000),
  limit('Max Daily Deposit', 50_000),
  limit('Max Weekly Deposit', 100_000),
  limit('Max Monthly Deposit', 200_000),
  limit('Monthly Deposit', 150_000, 'INACTIVE'),
];

/** All of them the player's own, and none that waits. */
const inForce = [limit('Daily Deposit', 30_000), ...limits.slice(1, 6)];

let alerts: unknown[];
let questions: string[];

beforeEach(() => {
  ValidatorInit.initialize();
  alerts = [];
  questions = [];
  // The handler reads the variable alerts at each call, so a test may put a fresh array there to
  // start counting again.
  messagebus.subscribe(EVENTS.OPEN_POPUP, alerts, (request) => {
    if (request.popupClass === 'confirm') {
      questions.push(String(request.data?.body));
      request.onAnswer?.(true);
    } else if ('data' in request) alerts.push((request.data as { body: string }).body);
  });
});

const open = async (body = limits) => {
  const server = fakeServer({ 'GET limits': { body }, 'PUT limits': ({ body }) => ({ body }) });
  const tab = new WagerLimitsTab('deposit');
  document.querySelector('#pageContent')?.append(tab.el);
  await tab.show();
  // The body of the first PUT, or undefined while none has been sent, which is how the tests show
  // that nothing was saved.
  const sent = () => server.requests.find(({ method }) => method === 'PUT')?.body as WagerLimit[] | undefined;
  return { server, sent, save: () => page.getByRole('button', { name: 'Save Changes' }).click() };
};

// 1.15 times 100 is slightly below 115 in floating point, so cutting off the fraction would lose a
// cent. The untouched monthly limit goes out as the waiting 150,000, not as the 100,000 in force.
it('sends what was typed in cents, and what is waiting as it was asked for', async () => {
  const { sent, save } = await open();
  const daily = page.getByLabelText('Daily deposit limit:');
  // Without a limit of the player's own the platform's holds.
  await expect.element(daily).toHaveValue('$ 500.00');
  await daily.fill('1.15');
  await save();
  await expect.poll(sent).toBeDefined();
  const active = sent()?.filter(({ status }) => status === 'ACTIVE');
  expect(active?.slice(0, 3).map(({ value }) => value)).toEqual([115, 40_000, 150_000]);
});

// A comma before two digits is a decimal sign, one before three digits parts the thousands.
// Currency signs and spaces are ignored wherever they stand.
it.each([
  ['Daily', '10,50', 1_050, '$10.50'],
  ['Monthly', '1,000.50', 100_050, '$1,000.50'],
  ['Monthly', '2,000', 200_000, '$2,000.00'],
  ['Monthly', '$ $1 500', 150_000, '$1,500.00'],
])('asks whether the %s limit of "%s" shall hold, and saves %s cents', async (period, amount, cents, named) => {
  const { sent, save } = await open(inForce);
  await page.getByLabelText(`${period} deposit limit:`).fill(amount);
  await save();
  await expect.poll(sent).toContainEqual(limit(`${period} Deposit`, cents));
  expect(questions).toEqual([expect.stringContaining(`<dd>${named}</dd>`)]);
});

// Four digits after the comma fit neither reading, so the form stops before the question is asked.
it('saves no amount with a comma where none belongs', async () => {
  const { sent, save } = await open(inForce);
  await page.getByLabelText('Monthly deposit limit:').fill('1,0000');
  await save();
  await expect.element(page.getByText('Please enter a valid amount.')).toBeVisible();
  expect([questions, sent()]).toEqual([[], undefined]);
});

it('leaves alone what was set elsewhere since the limits were shown, and saves nothing without knowing it', async () => {
  const { server, sent, save } = await open(inForce);
  const daily = page.getByLabelText('Daily deposit limit:');
  // The weekly limit falls from 40,000 to 5,000 cents after the tab was drawn. 350 dollars pass
  // the check against the fields, but not the one against the fresh list.
  const elsewhere = { body: [inForce[0], limit('Weekly Deposit', 5_000), ...inForce.slice(2)] };
  server.replies['GET limits'] = elsewhere;
  await daily.fill('350');
  await save();
  await expect.poll(() => alerts).toEqual(['Weekly Limit must be greater than or equal to the Daily Limit.']);
  await expect.element(page.getByLabelText('Weekly deposit limit:')).toHaveValue('$ 50.00');

  // A failed read and an empty list are both treated as not knowing the present limits: one alert,
  // and no PUT.
  for (const failure of [{ status: 500 }, { body: [] }]) {
    server.replies['GET limits'] = failure;
    alerts = [];
    await daily.fill('45');
    await save();
    await expect.poll(() => alerts).toHaveLength(1);
    expect(sent()).toBeUndefined();
  }

  // The 45 dollars typed before are still in the field and now fit under the weekly 50.
  server.replies['GET limits'] = elsewhere;
  await save();
  await expect.poll(sent).toEqual([limit('Daily Deposit', 4_500), ...elsewhere.body.slice(1)]);
});

// A missing maximum must lead neither to an empty label nor to a rule that blocks the form.
it('saves the others where the platform has no maximum for one, and names none', async () => {
  const { sent, save } = await open(inForce.filter(({ type }) => type !== 'Max Weekly Deposit'));
  expect(page.getByText('Maximum Weekly Limit').elements()).toEqual([]);
  await page.getByLabelText('Daily deposit limit:').fill('100');
  await save();
  await expect.poll(sent).toContainEqual(limit('Daily Deposit', 10_000));
});

// 1,000 dollars is the monthly amount already in force. Typing it still counts as a change because
// 150,000 cents are waiting, and the active entry is sent with 100,000. The daily 100 is needed to
// get below the weekly 400.
it('takes a raised limit back that is still waiting', async () => {
  const { sent, save } = await open();
  await page.getByLabelText('Daily deposit limit:').fill('100');
  await page.getByLabelText('Monthly deposit limit:').fill('1,000');
  await save();
  await expect.poll(sent).toContainEqual(limit('Monthly Deposit', 100_000));
});

// The list has no daily entry here, so there is nothing to update and one must be added.
it('sends a first limit too', async () => {
  const { sent, save } = await open(limits.slice(1));
  await page.getByLabelText('Daily deposit limit:').fill('200');
  await save();
  await expect.poll(sent).toContainEqual({ type: 'Daily Deposit', value: 20_000, status: 'ACTIVE' });
});

// In the first case 450 exceeds the weekly 400. In the second the weekly 400 exceeds the monthly
// 100 as well, but the daily field's 500 against the weekly 400 is checked first, so that problem
// is reported.
it.each([
  ['Daily deposit limit:', '$ 450', 'Weekly Limit must be greater than or equal to the Daily Limit.'],
  ['Monthly deposit limit:', '$ 100', 'Weekly Limit must be greater than or equal to the Daily Limit.'],
])('checks the limits against each other: %s %s', async (field, amount, problem) => {
  const { sent, save } = await open();
  await page.getByLabelText(field).fill(amount);
  await save();
  await expect.poll(() => alerts).toEqual([problem]);
  expect(sent()).toBeUndefined();
});
