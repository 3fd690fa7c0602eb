/*
 * Answers the app's requests from a table of canned replies by registering one interception per
 * entry, and notes the key of each request that arrives, in order.
 */
import { interception } from 'site/js/mock/Interception';

type Reply = { status?: number; body?: unknown };

/** What the platform answers, by verb and end of the address; `sent` lists the requests that came. */
export const platform = (answers: Record<string, unknown | ((body: string) => Reply)>) => {
  const sent: string[] = [];
  for (const [request, answer] of Object.entries(answers)) {
    // `GET userinfo.do` gives the verb `GET` and the pattern `/userinfo\.do$/`, so the host and
    // folders before the path do not matter.
    const [verb = '', path = ''] = request.split(' ');
    interception.register({
      verb: verb as 'GET',
      url: new RegExp(`${path.replaceAll('.', '\\.')}$`),
      latency: 0,
      reply: ({ body = '' }) => {
        sent.push(request);
        // A function sees the body and decides the whole reply, status included; another value
        // becomes the body as it is.
        return typeof answer === 'function' ? answer(body) : { body: answer };
      },
    });
  }
  return { sent };
};

/**
 * `lifetime` is in milliseconds, but `expiresIn` is text in seconds: 900_000 becomes '900'.
 */
export const tokens = (access = 'access-1', lifetime = 900_000) => [
  { token: `refresh-${access}`, tokenType: 'REFRESH', tokenParams: { expiresIn: '86400', issueTime: `${Date.now()}` } },
  {
    token: access,
    tokenType: 'OAuth',
    tokenParams: { expiresIn: `${lifetime / 1000}`, issueTime: `${Date.now()}` },
  },
];

/** A platform on which "Alex" can sign in. */
export const signInAnswers = {
  'POST playerlogin.do': [{ authCode: 'code-1' }],
  'POST token.do': tokens(),
  'PUT token.do': tokens('access-2'),
  'DELETE token.do': {},
  'GET userinfo.do': {
    firstName: 'Alex',
    lastName: 'Miller',
    addresses: { MAILING: { type: 'MAILING', postalCode: '60601' } },
  },
  'GET userprofile.do': { userName: 'alex.miller', registrationLevel: 2, termsAndConditionsId: 1_700_000_000_000 },
  'GET getqvplayerdashboard.json': {
    PointsBalance: 300,
    balances: { default: { type: 'wallet', balance: 20_832 } },
  },
};
