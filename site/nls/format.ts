/** Fills the first "{0}", "{1}", ... of a text with the values, each inserted as it stands. */
export function format(text: string, ...values: unknown[]): string {
  return values.reduce<string>((filled, value, i) => filled.replace(`{${i}}`, () => String(value)), text);
}
