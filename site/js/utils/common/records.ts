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

/** What a reply has under the name of a list that the platform leaves out where it is empty. Nothing, if it is no record. */
export const listIn = (reply: unknown, name: string): unknown => {
  if (!isRecord<Record<string, unknown>>(reply, [])) return undefined;
  return name in reply ? reply[name] : [];
};

/** Names or numbers. */
export const readTexts = (list: unknown): string[] =>
  readEntries(list, (entry) => typeof entry === 'string' || typeof entry === 'number').map(String);

export const readText = (value: unknown): string => {
  if (typeof value !== 'string' || !value) throw new Error('There is no text.');
  return value;
};

const stripped = <T>(value: T, keepsMembers: boolean): T => {
  if (Array.isArray(value)) {
    return value.filter((entry) => entry !== null).map((entry) => stripped(entry, keepsMembers)) as T;
  }
  if (typeof value !== 'object' || value === null) return value;
  const members = Object.entries(value).filter(([, member]) => keepsMembers || member !== null);
  return Object.fromEntries(members.map(([name, member]) => [name, stripped(member, keepsMembers)])) as T;
};

/** What is only read: there `null` counts as absent, at any depth. Written back it may mean something. */
export const withoutNulls = <T>(value: T): T => stripped(value, false);

/** What may be written back: only its lists lose their `null`s. */
export const withoutNullEntries = <T>(value: T): T => stripped(value, true);
