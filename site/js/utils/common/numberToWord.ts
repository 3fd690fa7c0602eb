/**
 * Spells a number in English words. The text is cleaned and split at the point; the whole part is
 * spoken in groups of three digits, each with its scale, and the decimals digit by digit.
 */
const digits = ['zero', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine'];
const teens = [
  'ten',
  'eleven',
  'twelve',
  'thirteen',
  'fourteen',
  'fifteen',
  'sixteen',
  'seventeen',
  'eighteen',
  'nineteen',
];
const tens = ['', '', 'twenty', 'thirty', 'forty', 'fifty', 'sixty', 'seventy', 'eighty', 'ninety'];
const scales = ['', 'thousand', 'million', 'billion', 'trillion'];

const belowThousand = (value: number) => {
  const rest = value % 100;
  return [
    ...(value >= 100 ? [digits[Math.trunc(value / 100)], 'hundred'] : []),
    ...(rest >= 10 && rest < 20
      ? [teens[rest - 10]]
      : [tens[Math.trunc(rest / 10)], rest % 10 ? digits[rest % 10] : '']),
  ].filter(Boolean);
};

/** 21 is "twenty-one-": every word is followed by a hyphen, as the style classes have it. */
export function toWords(value: number | string) {
  const text = String(value).replace(/[\s,]/g, '');
  if (!text || Number.isNaN(Number(text))) return 'not a number';
  const [whole = '', fraction] = text.split('.');
  if (whole.length > 15) return 'too big';

  // Padding to 15 digits gives five groups: 1234 becomes 000 000 000 001 234, and the group at
  // index 3 takes `scales[1]`, "thousand".
  const groups = whole.padStart(15, '0').match(/\d{3}/g) ?? [];
  const words = groups.flatMap((group, i) => {
    const spoken = belowThousand(Number(group));
    // An empty group loses its scale as well, so 7000010 has no "thousand"; for 0 nothing is left
    // at all.
    return spoken.length ? [...spoken, scales[groups.length - 1 - i]] : [];
  });
  if (fraction !== undefined) words.push('point', ...[...fraction].map((digit) => digits[Number(digit)]));
  return words
    .filter(Boolean)
    .map((word) => `${word}-`)
    .join('');
}
