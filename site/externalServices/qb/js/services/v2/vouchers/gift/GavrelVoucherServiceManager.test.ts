/*
 * Runs the gift operations against a fake server and checks the requests they send and what they
 * resolve or reject with. The replies are listed by method and part of the address. The gift being
 * prepared is shared by the whole module, so the last test builds it up, sends it and clears it
 * again.
 */
import { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { GavrelVoucherServiceManager as gifts } from './GavrelVoucherServiceManager';

it('reads the lists of sent and received gifts to their ends', async () => {
  const { requests } = fakeServer({
    'GET /gift?ownership-type=CREATOR': {
      body: { vouchers: [{ code: 'A' }], nextPageUrl: '/v2/vouchers/gift?page=1' },
    },
    'GET /gift?page=1': { body: { vouchers: [{ code: 'B' }], nextPageUrl: '/v2/vouchers/gift?page=2' } },
    'GET /gift?page=2': { body: { vouchers: [{ code: 'C' }], nextPageUrl: null } },
    'GET /gift?ownership-type=OWNER': { body: { vouchers: [] } },
  });
  const { sent, received } = await gifts.getSentAndRecivedVouchers();
  // The replies hold only codes, so this also shows that a voucher's id is its code.
  expect(sent.models.map(({ id }) => id)).toEqual(['A', 'B', 'C']);
  // A reply without nextPageUrl ends a list just as null does.
  expect(received.length).toBe(0);
  // Three pages of sent gifts and one of received gifts.
  expect(requests).toHaveLength(4);
});

it('gives no list at all when one of its pages fails', async () => {
  fakeServer({
    'GET /gift?ownership-type=CREATOR': { body: { vouchers: [] } },
    'GET /gift?ownership-type=OWNER': { body: { vouchers: [{ code: 'A' }], nextPageUrl: '/v2/vouchers/gift?page=1' } },
    'GET /gift?page=1': { status: 500 },
  });
  // The sent list and the first received page arrive, yet neither is handed out.
  await expect(gifts.getSentAndRecivedVouchers()).rejects.toThrow('We cannot get vouchers.');
});

it.each([
  ['VOUCHER_WRONG_STATE', 'The provided voucher has been already used or rejected.'],
  ['SELF_GIFT_FORBIDDEN', 'You cannot receive the voucher you have created yourself.'],
  ['VOUCHER_NOT_FOUND', 'We cannot verify the voucher.'],
])('says what %s means for a code', async (code, text) => {
  const { requests } = fakeServer({ 'PUT /verify': { status: 400, body: { code } } });
  await expect(gifts.assignVoucher('../a?b')).rejects.toThrow(text);
  // The slash and the question mark are encoded, so the code stays one segment of the path.
  expect(requests[0]?.url).toMatch(/\/vouchers\/\.\.%2Fa%3Fb\/gift\/verify$/);
});

it('accepts with the code, the state and the message alone', async () => {
  const { requests } = fakeServer({ 'PUT /vouchers/gift': { body: { code: 'A', state: 'VALIDATED' } } });
  const gift = new GavrelVoucherModel({ code: 'A', state: 'NOT_PAID', voucherValue: { value: 500 } });
  const accepted = await gifts.acceptVoucher(gift);
  // The state sent is the one that the gift had before, and its value is left out.
  expect(requests[0]?.body).toEqual({ code: 'A', state: 'NOT_PAID', giftReceiver: { message: '' } });
  expect([gift.get('state'), accepted.get('state')]).toEqual(['NOT_PAID', 'VALIDATED']);
});

it('sends the gift that the pages have filled in', async () => {
  const { requests } = fakeServer({ 'POST /vouchers/gift': { body: { code: 'A' } } });
  gifts.setGiftData({ receiverName: 'Ann%20B', receiverEmail: 'ann@example.com', receiverNumber: '' });
  // The receiver from the first call must survive this one, and the amount becomes a number.
  gifts.setGiftData({ amount: '1500', personalMessage: '' });
  await gifts.createVoucher(gifts.getGiftData().attributes);
  expect(requests[0]?.body).toEqual({
    type: 'GIFT_VOUCHER',
    state: 'ACTIVE',
    voucherValue: { value: 1500, valueType: 'MONEY' },
    voucherPayment: { paymentType: 'MONEY' },
    gift: {},
    giftReceiver: { name: 'Ann%20B', email: 'ann@example.com', phoneNumber: '', message: '' },
  });
  gifts.clearGiftData();
  expect(gifts.getGiftData().attributes).toEqual(new GavrelVoucherModel().attributes);
});
