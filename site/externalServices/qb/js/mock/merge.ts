/**
 * Lays changes over a record in place and hands back that same record, descending into nested
 * records; lists of records are rebuilt in a new array, where items with a known id are merged and
 * the rest appended.
 */
interface Identified {
  id: unknown;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * An empty list does not count, so an empty change replaces the kept list whole and thereby clears
 * it.
 */
const isListOfRecords = (value: unknown): value is Identified[] =>
  Array.isArray(value) && value.length > 0 && value.every((item) => isRecord(item) && item.id !== undefined);

const mergeLists = (kept: unknown, changes: Identified[]) => {
  const list = isListOfRecords(kept) ? [...kept] : [];
  for (const change of changes) {
    // Compared as text, so 3 finds "3".
    const index = list.findIndex(({ id }) => String(id) === String(change.id));
    if (index < 0) list.push(change);
    else list[index] = merge({ ...list[index] }, change) as unknown as Identified;
  }
  return list;
};

/** Takes the changes over into the record: records field by field, lists of records by their ids, all else whole. */
export const merge = <T extends object>(record: T, changes: object): T => {
  const target = record as Record<string, unknown>;
  for (const [name, change] of Object.entries(changes)) {
    const kept = target[name];
    if (name === '__proto__') continue;
    if (isRecord(change) && isRecord(kept)) merge(kept, change);
    else target[name] = isListOfRecords(change) ? mergeLists(kept, change) : change;
  }
  return record;
};
