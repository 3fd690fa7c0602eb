/*
 * Checks that a refused voucher lookup rejects with the text for its error code, in a good reply
 * as in a failed one, and with the general text without a code.
 */
import { messages } from 'site/nls/messages';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { DrawGamesVoucherServiceManager } from './DrawGamesVoucherServiceManager';

const key = 'ERROR.KTS.DrawGames.Vouchers.getVoucher';
const unknown = { body: { voucherErrorDTO: { errorCode: 321 } } };

it.each([
  ['in a good reply', unknown, messages[`${key}.321`]],
  ['in a failed one', { status: 400, ...unknown }, messages[`${key}.321`]],
  ['without a code', { status: 500 }, messages[key]],
])('tells of a refusal %s', async (_, reply, text) => {
  // The slash in the code must arrive encoded.
  fakeServer({ 'GET /draw-games/vouchers/A%2F1': reply });
  await expect(DrawGamesVoucherServiceManager.getVoucher('A/1')).rejects.toThrow(text);
});
