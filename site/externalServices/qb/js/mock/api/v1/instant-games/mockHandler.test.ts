/*
 * Checks through the app's own service how the last digit of a barcode, or the PIN in its place,
 * decides a scratcher's result.
 */
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { startOffline } from 'tests/offline';
import { expect, it } from 'vitest';

const freeTicket = ['FREE_INSTANT_TICKET'];

// With a PIN the digit no longer counts: the ending 5 loses alone but wins with 246, and the
// ending 8 wins alone but loses with 642.
it.each([
  ['44029891000010000404460298', undefined, { winStatus: 'WINNER', prizeTypes: freeTicket, prizeValueAmount: 500 }],
  ['44029891000010000404460295', undefined, { winStatus: 'NOT_A_WINNER', prizeTypes: [], prizeValueAmount: 0 }],
  ['77112345671234123456789015', '246', { winStatus: 'WINNER', prizeValueAmount: 2500 }],
  ['77112345671234123456789018', '642', { winStatus: 'NOT_A_WINNER', prizeValueAmount: 0 }],
])('answers the scratcher %s with the PIN %s', async (code, pin, result) => {
  startOffline();
  expect((await services.searchInstantTicket(code, pin)).model.attributes).toMatchObject(result);
});
