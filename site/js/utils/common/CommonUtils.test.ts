/*
 * Pins down the behaviour of the shared helpers through the `commonutils` object: money, dates,
 * versions, masked ids, addresses and guarded taps. Most cases are tables of input and expected
 * result. The tests of dates and taps need more care, since they set the app's zone or replace the
 * timers before they call the helper.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { describe, expect, it, vi } from 'vitest';
import { commonutils as u } from './CommonUtils';

const zone = 'America/Chicago';
const hour = 3_600_000;
const day = 24 * hour;

describe('commonutils', () => {
  // The helpers run while this table is built, before its tests start. Rounding differs by helper:
  // 123,456 cents without decimals round up to 1,235, while 1,239,999 in words is cut to 1.23
  // Millions. When reading, the last separator may be a decimal mark, but '1,0000' and '0,500' fit
  // no reading and give NaN.
  it.each([
    [u.currencyCentsToDollarsFormatted(123_456), '1,234.56'],
    [u.currencyCentsToDollarsFormatted(-150), '-1.50'],
    [u.currencyCentsToDollarsFormatted(123_456, { decimals: 0 }), '1,235'],
    [u.withSign(u.currencyCentsToDollarsFormatted(undefined)), ''],
    [u.withSign(u.currencyHistoryFormatted(Number.NaN, true)), ''],
    [u.currencyFormatted(1_500_000, { words: true }), '1.5 Millions'],
    [u.currencyFormatted(1_239_999, { words: true }), '1.23 Millions'],
    [u.currencyFormatted(2_000_000_000, { words: true }), '2 Billions'],
    [u.currencyFormatted(999_999, { words: true, grouping: true }), '999,999'],
    [u.currencyDollarsFormatted(0), ''],
    [u.currencyDollarsFormatted(999_999), '999,999'],
    [u.currencyDollarsFormatted(1_250_000), '1.2 Million'],
    [u.currencyDollarsFormatted(1_000_000_000), '1 Billion'],
    [u.currencyHistoryFormatted(-123_450, true), '1,234.50'],
    [u.currencyHistoryFormatted(-123_450), '-1234.50'],
    [u.stripDecimalsIfZeros('5.00'), '5'],
    [u.stripDecimalsIfZeros('5.50'), '5.50'],
    [u.stripDecimalsIfZeros('0'), '0'],
    [u.currencyDollarToCentDeformatted(' 1,234.56'), 123_456],
    [u.currencyDollarToCentDeformatted('1,234,5'), 123_450],
    [u.currencyDollarToCentDeformatted('1.234.567,89'), 123_456_789],
    [u.currencyDollarToCentDeformatted('1,0000'), Number.NaN],
    [u.currencyDollarToCentDeformatted('0,500'), Number.NaN],
  ])('writes and reads money: %s', (written, expected) => {
    // `toBe` compares with Object.is, so an expected NaN matches NaN.
    expect(written).toBe(expected);
  });

  // In Chicago the clocks jump from 2:00 to 3:00 at 08:00 UTC on this day. So 07:59 UTC is still
  // 01:59, and two minutes later it is 03:01. Months count from 0 in Date.UTC, so 2 is March.
  it("shows dates in the app's zone, also across a change of the clocks, and says when there is none", () => {
    mobileapp.forceDateFormatTimezone = zone;
    expect(u.formatDate(Date.UTC(2026, 2, 8, 7, 59), 'ddd, MMM DD HH:mm')).toBe('Sun, Mar 08 01:59');
    expect(u.formatDate(Date.UTC(2026, 2, 8, 8, 1), 'HH:mm')).toBe('03:01');
    expect(u.formatDate(Date.UTC(2026, 2, 8, 8, 1), 'HH:mm', 'America/New_York')).toBe('04:01');
    for (const none of [undefined, null, 'soon']) expect(u.formatDate(none, 'HH:mm')).toBe('');
  });

  // The largest unit in a pattern takes up what has no place of its own: 25 hours stay 25 in '%H',
  // and one hour is 60 in '%M'. A started second counts as whole, so 1 ms over shows 01, and time
  // that has run out shows zeros.
  it.each([
    ['%d days %H hrs', 2 * day + 3 * hour + 59_000, '2 days 03 hrs'],
    ['%H:%M:%S', 25 * hour + 1, '25:00:01'],
    ['%M:%S', hour + 1, '60:01'],
    ['%M:%S', -5, '00:00'],
  ])('fills "%s" with the time left', (pattern, left, expected) => {
    expect(u.formatTimeLeft(left, pattern)).toBe(expected);
  });

  // Parts are compared as numbers, so 10 is above 9, and with equal beginnings the longer version
  // is the higher. The letter O is no number and gives NaN.
  it.each([
    ['2.5.1', '2.5.0', 1],
    ['2.10.0', '2.9.0', 1],
    ['1.2', '1.2.0', -1],
    ['3', '', 1],
    ['2.9', '2.9', 0],
    ['O', '8', Number.NaN],
  ])('compares version %s with %s', (a, b, expected) => {
    expect(u._compareVersion(a, b)).toBe(expected);
  });

  // Ids of an unknown kind or with too few parts must come back unchanged. The part shown depends
  // on the count and length of the parts: a fourth part '123' is shown itself, while a lone '2'
  // gives way to the last three digits of 7654321.
  it.each([
    [u.formatWagerID('I7-20345-7654321-2-15'), 'I7-xx321-xx15'],
    [u.formatWagerID('I7-20345-7654321-123-15'), 'I7-xx123-xx15'],
    [u.formatWagerID('I7-20345-7654321-15'), 'I7-xx45-xx15'],
    [u.formatWagerID('I7-1-2-3-456-78'), 'I7-xx456-xx78'],
    [u.formatWagerID('S9-44-5'), 'S9-xx44-xx5'],
    [u.formatWagerID('I7-123'), 'I7-123'],
    [u.formatWagerID('X7-20345-7654321-2-15'), 'X7-20345-7654321-2-15'],
    [u.formatWagerID(undefined), ''],
    [u.maskIWId('Q-1-23456-7-891234'), 'Q-xxxx3456-xxxx1234'],
    [u.maskIWId('I7-20345-123-2-15'), 'I7-20345-123-2-15'],
    [u.maskSubId('S9-4455667-01'), 'S9-xxxx-01'],
    [u.getMaskedId('0a1b2c3d-4e5f-6071-8293-a4b5c6d7e8f9'), '0a1b-xxxx-e8f9'],
    [u.getMaskedId('AB-CDEF-123456'), 'AB-CDEF-xxxx-3456'],
    [u.getMaskedId(123456789), '1234-xxxx-6789'],
    [u.getMaskedId('12345678'), '12345678'],
  ])('masks ids: %s', (shown, expected) => {
    expect(shown).toBe(expected);
  });

  it('makes a new UUID of version 4 each time', () => {
    const ids = [u.generateUUID(), u.generateUUID()];
    for (const id of ids) expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
    expect(ids[0]).not.toBe(ids[1]);
  });

  it('reads the parameters of an address as they stand there', () => {
    // The value is neither decoded nor cut at its later equals signs.
    expect(u.getAllUrlParams('app://open?token=a%20b==&flag')).toEqual({ token: 'a%20b==', flag: undefined });
  });

  it('ignores a tap while the last one is at work, also when that fails', async () => {
    let fail: (reason: Error) => void = () => undefined;
    // Each call stores the `reject` of its own promise, so `fail` ends the latest purchase.
    const buy = vi.fn(() => new Promise((_, reject) => (fail = reject)));
    const tap = u.dclick(buy);
    const first = tap();
    expect(tap()).toBeUndefined();
    fail(new Error('no money'));
    // Waiting here lets the guard open again before the next tap, which must reach `buy`.
    await expect(first).rejects.toThrow('no money');
    // Takes up the rejection that the last line causes; left alone, it would be reported as
    // unhandled.
    tap()?.catch(() => undefined);
    expect(buy).toHaveBeenCalledTimes(2);
    fail(new Error());
  });

  it('ignores taps that follow each other too soon', () => {
    // Has to come before the wrapper is made, because the waiting time already runs from then.
    vi.useFakeTimers();
    const handler = vi.fn((_: Event) => true);
    const tap = u.dclickTimeout(handler);
    // The first tap comes 2999 ms after the wrapping and is refused although no tap preceded it.
    // The next, at 6000 ms, gets through.
    vi.advanceTimersByTime(2999);
    expect(tap(new Event('click'))).toBe(false);
    vi.advanceTimersByTime(3001);
    expect(tap(new Event('click'))).toBe(true);
    expect(handler).toHaveBeenCalledTimes(1);
  });
});
