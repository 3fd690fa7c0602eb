/** What the catalogues' and lists' filter panels offer, in this order. */

const prices = (...amounts: [text: string, amount: string][]) => amounts.map(([text, amount]) => ({ text, amount }));
/** Orders sort by a field, descending with a leading "-"; an empty one keeps the catalogue's own order. */
const orders = (...sorts: [name: string, order: string][]) => sorts.map(([name, order]) => ({ name, order }));

/**
 * Each price pairs the text that is shown with the same amount in cents, kept as a string: "$0.50"
 * goes with "50" and "$10" with "1000". Nothing derives one from the other, so both must be
 * changed together.
 */
export const einstantsCatalogFilters = {
  themes: [
    'Arcade',
    'Click and Win',
    'Extended Play',
    'Fast Play',
    'Money',
    'Seasonal',
    'Sports',
    'Tic Tac Toe',
    'Whimsical',
  ],
  prices: prices(['$0.50', '50'], ['$1', '100'], ['$2', '200'], ['$3', '300'], ['$5', '500'], ['$10', '1000']),
  sort: orders(
    ['Marketing Order', ''],
    ['Oldest First', 'startDistributionDate'],
    ['Newest First', '-startDistributionDate'],
    ['Price-Low to High', 'price'],
    ['Price-High to Low', '-price'],
  ),
};

/**
 * Price sorts by `ticketPrice` here but by `price` in the list above, so the two sort lists can't
 * be exchanged. The prize ranges are bare texts without amounts; neighbours meet without
 * overlapping, as $10,000 ends the first and $10,001 begins the second.
 */
export const instantTicketCatalogFilters = {
  gameStatus: ['Active', 'Closed', 'Expired'],
  prizeRanges: ['Up to $10,000', '$10,001 - $50,000', '$50,001 - $200,000', '$200,001 - $500,000', 'Above $500,000'],
  prices: prices(
    ['$1', '100'],
    ['$2', '200'],
    ['$3', '300'],
    ['$5', '500'],
    ['$10', '1000'],
    ['$20', '2000'],
    ['$30', '3000'],
  ),
  sort: orders(
    ['Newest First', '-startDistributionDate'],
    ['Price: Low - High', 'ticketPrice'],
    ['Game Name: A-Z', 'gameName'],
    ['Price: High - Low', '-ticketPrice'],
  ),
};

/**
 * Products become objects, such as { name: 'Powerball' }, while the other lists stay plain
 * strings.
 */
export const myTransactionsFilters = {
  showLast: ['7 days', '30 Days', 'Custom'],
  products: ['Powerball', 'MegaMillion', 'Pick3', 'Pick4', 'Lotto', 'Lotto GM', 'All or Nothing'].map((name) => ({
    name,
  })),
  transactionType: ['All', 'Wager', 'Cancellation', 'Validation'],
  orderTransactionType: ['All', 'Success', 'Partial Success', 'Voided', 'To Void', 'Failed', 'Pending'],
};

export const loyaltyHistoryFilters = {
  showLast: ['7 days', '30 Days', 'Custom'],
  transactionType: ['All', 'EARNED', 'REDEEMED'],
};

export const viewVouchersFilters = {
  voucherStates: ['ALL', 'EXPIRED', 'ACTIVE', 'CONFIRMED', 'NOT_PAID', 'VALIDATED'],
};

/**
 * `gameId` is a text because one entry can cover several games: '11,8,20,12' holds four ids parted
 * by commas, so it can't be read as one number.
 */
export const RetailerGamesFilters = {
  games: [
    { name: 'Tormak Keno', gameId: '22', className: 'is-keno' },
    { name: 'All Games', gameId: '11,8,20,12', className: 'all-games' },
  ],
};

/**
 * Lower-case names, and 'megamillions' is also spelled differently from 'MegaMillion' in
 * `myTransactionsFilters`, so the two lists don't match by comparing strings.
 */
export const groupPlay = { gameNames: ['powerball', 'megamillions', 'lotto'] };
