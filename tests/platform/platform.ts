/*
 * Keeps the state of a small platform in closures and offers it as a table of routes. Wagers reach
 * `sold` in two ways, straight from the wager route or through `cart` and checkout, and both pass
 * `sell`, which asks for the location header. The balance, the ticket list and the answer of
 * `limitOf` are worked out from that state when asked for, so a purchase shows in later replies.
 * Each call of `createPlatform` starts with no sales, an empty cart and fresh limits.
 */
import { demo } from '../../scripts/signIn.mjs';
import type { Asked, Routes } from './overHttp';

/** Money is in cents. */
interface Wager {
  gameName: string;
  price: number;
  requestId?: string;
}

interface Limit {
  type: string;
  value: number;
}

const hour = 3_600_000;

/**
 * `values` is spread last, so that a caller can replace a default: draw 701 brings its own id and
 * both times. The default times count from the moment of the call, so the draw is still open
 * whenever a test runs.
 */
const drawOf = (gameName: string, values: object) => ({
  gameName,
  id: '700',
  status: 'OPEN',
  closeTime: Date.now() + 30 * hour,
  drawTime: Date.now() + 31 * hour,
  wagerAvailable: true,
  results: [],
  ...values,
});

const pickThree = {
  gameId: 'pck3',
  basePrice: 50,
  maxPrice: 10_000,
  minBoards: 1,
  maxBoards: 5,
  minPrimarySelections: 3,
  maxPrimarySelections: 3,
  primarySelectionsLowNumber: 0,
  primarySelectionsHighNumber: 9,
  durations: [1, 2],
  stakes: [1, 2],
  drawNames: ['MIDDAY', 'EVENING', 'BOTH'],
  betTypes: [{ id: 'Str', groupId: 'STRAIGHT', primarySelectionsRules: { numberOfSelections: 3 }, combinations: 1 }],
};

const instantGame = {
  id: 301,
  versionId: 1,
  name: 'Gold Rush',
  price: 100,
  availablePrices: [100],
  themes: [],
  topPrizeStructure: { prize: 500_000 },
};

/**
 * The same game as `instantGame`, 301 in version 1, but with its ids as text.
 */
const instantGameContent = { id: '301', versionId: '1', active: 'true' };

/**
 * There is one page whatever the list holds, so `totalPages` stays 1 for an empty list too.
 */
const pageOf = (name: string, items: readonly unknown[]) => ({
  [name]: items,
  nextPageUrl: null,
  nextItems: 0,
  totalItems: items.length,
  currentPage: 0,
  totalPages: 1,
});

const tokens = () =>
  ['REFRESH', 'OAuth'].map((tokenType) => ({
    token: `${tokenType}-1`,
    tokenType,
    tokenParams: { expiresIn: '900', issueTime: String(Date.now()) },
  }));

/**
 * `answerWith` turns the throw into a 400 reply with this code. As a function it can stand inside
 * a conditional expression, as in the login route.
 */
const refuse = (code: string) => {
  throw new Error(code);
};

/**
 * An empty list costs 0. Sales of 200 and 300 make 500, which leaves 19_500 of the 20_000 in the
 * wallet.
 */
const costOf = (wagers: readonly Wager[]) => wagers.reduce((sum, { price }) => sum + price, 0);

/** As much of a platform as one player needs who buys, looks at tickets and games, and sets a limit. `sold` was paid for. */
export const createPlatform = () => {
  const sold: Wager[] = [];
  const cart: (Wager & { id: string })[] = [];
  let limits: Limit[] = ['Daily', 'Weekly', 'Monthly'].map((period) => ({
    type: `Reserve ${period} Game`,
    status: 'ACTIVE',
    value: 50_000,
  }));

  /** To players whose place is known: the lottery sells inside the state only. */
  const sell = (wagers: Wager[], { headers }: Asked) => {
    if (!headers['x-reported-location']) refuse('GEO_COMPLIANCE_DENIED');
    // A wager joins `sold` before its id is made, so the numbering starts at `W-1`. The new id
    // follows the spread and thereby replaces the '1' that a wager from the cart brings along.
    return wagers.map((wager) => {
      sold.push(wager);
      return {
        ...wager,
        id: `W-${sold.length}`,
        status: 'PLACED',
        drawId: '700',
        serialNumber: `747-${sold.length}-10`,
      };
    });
  };

  const showCart = () => ({
    id: 'cart-1',
    cartType: 'REGULAR',
    items: cart.map(({ id, price }) => ({ id, type: 'WAGER', payment: { amount: price } })),
    totals: [{ source: { name: 'MONEY' }, amount: costOf(cart) }],
  });

  const routes: Routes = {
    'games GET /api/v2/draw-games/rules': () => ({ gameRuleSets: [pickThree] }),
    'games GET /api/v2/draw-games/draws': () =>
      pageOf('draws', [drawOf('pwrb', { estimatedJackpot: 350_000_000 }), drawOf('pck3', { name: 'EVENING' })]),
    // The other one of the day, which the list leaves out. The time of day tells which of them a play is for.
    'games GET /api/v2/draw-games/draws/pck3/701': () =>
      drawOf('pck3', { id: '701', closeTime: Date.now() + 42 * hour, drawTime: Date.now() + 43 * hour }),
    'portal GET /api/v1/instant-games/games': () => pageOf('games', []),

    'account POST /api/v1/playerlogin.do': ({ body }: Asked<{ resourceOwnerCredentials: { PASSWORD: string } }>) =>
      body.resourceOwnerCredentials.PASSWORD === demo.password ? [{ authCode: 'code-1' }] : refuse('NOT_AUTHORIZED'),
    'account POST /api/v1/token.do': tokens,
    'account POST /api/v1/oauth/loginOneTime': tokens,
    'instant POST /api/v1/oauth/login': tokens,
    'players GET /api/v1/userinfo.do': () => ({ firstName: 'Dana', lastName: 'Player' }),
    'players GET /api/v1/userprofile.do': () => ({ registrationLevel: 2, termsAndConditionsId: Date.now() }),
    'players GET /players/self/session-limits': () => ({}),
    'players GET /players/self/loyalty': () => ({ points: 0 }),
    'club GET /api/player/1/getqvplayerdashboard.json': () => ({
      PointsBalance: 0,
      balances: { default: { type: 'wallet', balance: 20_000 - costOf(sold) } },
    }),

    'account POST /api/v1/gaming-system/uid': () => ({ uid: 'request-1' }),
    'games POST /api/v2/draw-games/wagers': (request: Asked<Wager[]>) => sell(request.body, request),

    'account GET /api/v1/carts': showCart,
    'account GET /api/v2/carts/cart-1': showCart,
    'games POST /api/v2/carts/cart-1/draw-games/wagers': ({ body }: Asked<Wager>) => {
      // The fixed id is the last part of the path under which the wager is read back.
      cart.push({ ...body, id: '1' });
      return cart[0];
    },
    'games GET /api/v2/carts/cart-1/draw-games/wagers/1': () => cart[0],
    'account POST /api/v1/carts/validate': () => undefined,
    'account POST /api/v1/carts/checkout': (request: Asked) => {
      // The totals have to be taken before `splice(0)` empties the cart; afterwards they would be
      // 0.
      const { totals } = showCart();
      const items = sell(cart.splice(0), request).map((wager) => ({
        id: '1',
        type: 'WAGER',
        status: 'SUCCESS',
        data: JSON.stringify(wager),
        payment: { amount: wager.price },
      }));
      return { id: 'order-1', cartId: 'cart-1', status: 'SUCCESS', items, totals, payments: totals };
    },

    'games GET /api/v2/ticket-store/draw-games/wagers/page': () =>
      pageOf(
        'tickets',
        sold.map((wager, index) => ({
          ticketType: 'DIGITAL',
          wager: { ...wager, id: String(index), status: 'ACTIVE', drawId: '700' },
        })),
      ),
    'account GET /api/v1/players/self/notifications-preferences': () => ({ notificationPreferences: [] }),
    'account GET /api/v1/players/self/personal-info': () => ({}),

    'players GET /players/self/limits': () => limits,
    'players PUT /players/self/limits': ({ body }: Asked<Limit[]>) => {
      // The list in the request replaces the old one whole, so `limitOf` finds just the types it
      // contains. The braces make the result undefined, which is sent without a body.
      limits = body;
    },

    'instant GET /api/v2/einstant-games/catalog': () => pageOf('revealSummaries', [instantGame]),
    'content GET /en-us/einstantgames/jcr:content/einstantscatalog-body/einstantscatalog.catalogContent.json': () => [
      { ...instantGameContent, imageLargeURL_v2: '/gold-rush.svg', linkAction: '/gold-rush.json' },
    ],
    'content GET /gold-rush.svg': () => '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 3"/>',
    'content GET /gold-rush.json': () => [{ ...instantGameContent, gameOverview: 'Three nuggets win.' }],
  };
  // `sold` is changed in place and can be handed out itself, while `limits` is reassigned and has
  // to be read through a function. An unknown name gives undefined.
  return { routes, sold, limitOf: (name: string) => limits.find(({ type }) => type === name)?.value };
};
