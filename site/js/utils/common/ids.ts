const EXTERNAL_ID_MASK_REGEX = /(-[0-9]+-[0-9]+)([0-9]{4})/g;
const EXTERNAL_ID_MASK_REPLACE = '-xxxx$2';
const SUB_ID_MASK_REGEX = /-[0-9]+/;
const SUB_ID_MASK_REPLACE = '-xxxx';

/** A wager's id without the digits that would let others claim it. */
export const maskIWId = (id: string) => id.replace(EXTERNAL_ID_MASK_REGEX, EXTERNAL_ID_MASK_REPLACE);

/** As `maskIWId`, for a subscription. */
export const maskSubId = (id: string) => id.replace(SUB_ID_MASK_REGEX, SUB_ID_MASK_REPLACE);

/** The first and the last four characters of any id: "0a1b-xxxx-e8f9". Short ids stay whole. */
export const getMaskedId = (id: string | number) => String(id).replace(/(\w{4}).+(\w{4})/, '$1-xxxx-$2');

const ending = (text: string, length: number) => (text.length < length ? text : text.slice(-length));

const middleOf = (parts: string[]) => {
  const at = (index: number) => parts.at(index) ?? '';
  if (parts.length === 5) return ending(at(3).length < 3 ? at(2) : at(3), 3);
  if (parts.length === 4) return ending(at(1), 2);
  return ending(at(-2), 3);
};

/** The short form in which players see the ids of wagers and subscriptions: I1234-5678901-23 reads I1-xx901-xx23. */
export const buildDispIWId = (id: string | undefined) => {
  const parts = (id ?? '').split('-');
  if (parts.length < 3) return id ?? '';
  return `${parts[0]?.slice(0, 2)}-xx${middleOf(parts)}-xx${ending(parts.at(-1) ?? '', 2)}`;
};

export const buildDispSubId = buildDispIWId;

/** The short form of what may also be an id of another kind, which stays as it is. */
export const formatWagerID = (id: string | undefined) => (/^[IS]/.test(id ?? '') ? buildDispIWId(id) : (id ?? ''));

/** Random, version 4. `crypto.randomUUID` is missing on pages that do not come over https. */
export const generateUUID = () => {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = ((bytes[6] ?? 0) & 0x0f) | 0x40;
  bytes[8] = ((bytes[8] ?? 0) & 0x3f) | 0x80;
  const digits = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return digits.replace(/(.{8})(.{4})(.{4})(.{4})(.{12})/, '$1-$2-$3-$4-$5');
};
