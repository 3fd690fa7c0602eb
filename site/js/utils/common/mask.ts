const digitsOf = (text: string) => text.replace(/^\s*\+1/, '').replace(/\D/g, '');

/** Digits as the pattern has them; separators come with the digit behind them, so that each can be deleted. */
export const masked = (text: string, pattern: string) => {
  const digits = [...digitsOf(text)];
  const places = pattern.replace(/\D/g, '').length;
  if (digits.length > places && digits[0] === '1') digits.shift();
  let written = '';
  for (const sign of pattern) {
    if (!digits.length) break;
    written += sign === '0' ? digits.shift() : sign;
  }
  return written;
};

/** Where the caret stands behind as many digits. */
const caretAfter = (digits: number, text: string) => {
  let caret = 0;
  for (let left = digits; left > 0 && caret < text.length; caret += 1) if (/\d/.test(text[caret] ?? '')) left -= 1;
  return caret;
};

/**
 * Keeps a phone number in its form while it is typed: `mask(field, '000-000-0000')`. Formats what is there at once.
 * The field has no `maxlength`, which would cut a pasted number.
 */
export const mask = (field: JQuery, pattern: string) => {
  field.val((_, text) => masked(text, pattern));
  field.on('input', ({ currentTarget }) => {
    const input = currentTarget as HTMLInputElement;
    const digits = digitsOf(input.value.slice(0, input.selectionStart ?? undefined)).length;
    input.value = masked(input.value, pattern);
    const caret = caretAfter(digits, input.value);
    // In some web views this would take the focus to a field that is filled for the player.
    if (input === document.activeElement) input.setSelectionRange(caret, caret);
  });
};
