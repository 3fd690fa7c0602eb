import { common } from 'site/nls/i18n';

/** How an amount is written. */
interface MoneyFormat {
  decimals?: number;
  /** "," between thousands. */
  grouping?: boolean;
  /** From a million up as "1.5 Millions". */
  words?: boolean;
}

const million = 1_000_000;
const billion = 1_000_000_000;

/** 2350000 in millions with one decimal: "2.3 Million". Cut, so that no more is promised than there is. */
const inUnits = (dollars: number, unit: number, decimals: number, word: string) => {
  const [whole, rest = ''] = String(dollars / unit).split('.');
  const shown = rest.slice(0, decimals);
  return `${whole}${shown && `.${shown}`} ${word}`;
};

const isMissing = (value: unknown) => value == null || Number.isNaN(value);

/** Puts "," between thousands. Here, as in all that follows, a missing number gives nothing. */
export const formatNumber = (value: number | string) =>
  isMissing(value) ? '' : String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ',');

/** "$1,234.50" */
export const withSign = (amount: string) => amount && `${common.currencySymbol}${amount}`;

export const currencyMillionFormatted = (dollars: number, decimals = 1) =>
  inUnits(dollars, million, decimals, 'Million');

export const currencyBillionFormatted = (dollars: number, decimals = 1) =>
  inUnits(dollars, billion, decimals, 'Billion');

export const currencyFormatted = (
  dollars: number,
  { decimals = 0, grouping = false, words = false }: MoneyFormat = {},
) => {
  if (isMissing(dollars)) return '';
  if (words && dollars >= billion) return inUnits(dollars, billion, 2, common.billions);
  if (words && dollars >= million) return inUnits(dollars, million, 2, common.millions);
  const text = (Math.round(dollars * 100) / 100).toFixed(decimals);
  return grouping ? formatNumber(text) : text;
};

/** An amount in cents as dollars, without a currency sign: 123456 gives "1,234.56". */
export const currencyCentsToDollarsFormatted = (
  cents: number | null | undefined,
  { decimals = 2, words = false }: Omit<MoneyFormat, 'grouping'> = {},
) => currencyFormatted(Math.round(cents ?? Number.NaN) / 100, { decimals, words, grouping: true });

/** For amounts that may hold parts of a cent. */
export const currencyCentsToDollarsNoRoundFormatted = (cents: number, decimals = 2) =>
  formatNumber((cents / 100).toFixed(decimals));

/** A jackpot in whole dollars: "999,999", "12.3 Million", "1.2 Billion"; nothing for none. */
export const currencyDollarsFormatted = (dollars: number) => {
  if (!dollars) return '';
  if (dollars < million) return formatNumber(Math.round(dollars));
  return dollars < billion ? currencyMillionFormatted(dollars) : currencyBillionFormatted(dollars);
};

/** With `absolute`, the size of a payment for display: "1,234.50"; else its signed value: "-1234.50". */
export const currencyHistoryFormatted = (cents: number | undefined, absolute = false) => {
  if (cents === undefined || isMissing(cents)) return '';
  return absolute ? formatNumber((Math.abs(cents) / 100).toFixed(2)) : (cents / 100).toFixed(2);
};

export const stripDecimalsIfZeros = (amount: string) => amount.replace(/\.0*$/, '');

/** As it is printed on a ticket: "$1,000", with cents only where there are any. */
export const ticketAmount = (cents: number) => withSign(stripDecimalsIfZeros(currencyCentsToDollarsFormatted(cents)));

/**
 * A number as a player typed it, with a point before its decimals: "1,234.5", "1.234,5" and "1234,5" all give "1234.5". A comma
 * is the decimal point before the last one or two digits, and else has to stand between thousands; "1,0000" is no number.
 */
export const typedNumber = (text: string) =>
  text
    .replace(/\s/g, '')
    .replace(/^[1-9]\d{0,2}(\.\d{3})+(?=,\d{0,2}$)/, (thousands) => thousands.replaceAll('.', ''))
    .replace(/,(\d{0,2})$/, '.$1')
    .replace(/^[1-9]\d{0,2}(,\d{3})+(?!\d)/, (thousands) => thousands.replaceAll(',', ''));

/** What a player typed, "1,234.56", in cents. */
export const currencyDollarToCentDeformatted = (amount: string) => Math.round(Number(typedNumber(amount)) * 100);
