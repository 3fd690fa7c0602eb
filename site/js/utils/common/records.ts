// What came from outside is read with these. They throw where it cannot be read, and then nobody keeps it.

/** A record that has what its reader cannot do without. */
const isRecord = <T extends object>(value: unknown, needed: readonly (keyof T)[]): value is T =>
  typeof value === 'object' &&
  value !== null &&
  !Array.isArray(value) &&
  needed.every((name) => (value as T)[name] != null);

export const readRecord = <T extends object>(value: unknown, ...needed: (keyof T)[]): T => {
  if (!isRecord<T>(value, needed)) throw new Error(`There is no record${needed.length ? ` with ${needed}` : ''}.`);
  return value;
};

/** The entries of a list that can be read: an odd one costs itself only, unless there is no other. */
export const readEntries = <T>(list: unknown, isReadable: (entry: unknown) => entry is T): T[] => {
  if (!Array.isArray(list)) throw new Error('There is no list.');
  const readable = list.filter(isReadable);
  if (list.length && !readable.length) throw new Error('Nothing in the list can be read.');
  return readable;
};

export const readRecords = <T extends object>(list: unknown, ...needed: (keyof T)[]): T[] =>
  readEntries(list, (entry) => isRecord<T>(entry, needed));

/** Names or numbers. */
export const readTexts = (list: unknown): string[] =>
  readEntries(list, (entry) => typeof entry === 'string' || typeof entry === 'number').map(String);

export const readText = (value: unknown): string => {
  if (typeof value !== 'string' || !value) throw new Error('There is no text.');
  return value;
};

/** What is only read: there `null` counts as absent, at any depth. Written back it may mean something. */
export const withoutNulls = <T>(value: T): T => {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNulls) as T;
  if (typeof value !== 'object' || value === null) return value;
  const members = Object.entries(value).flatMap(([name, member]) =>
    member === null ? [] : [[name, withoutNulls(member)]],
  );
  return Object.fromEntries(members) as T;
};

/** As `withoutNulls`, for what may be written back: lists alone lose theirs. */
export const withoutNullEntries = <T>(value: T): T => {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNullEntries) as T;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, withoutNullEntries(member)])) as T;
};
