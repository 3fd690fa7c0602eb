import { Refusal } from 'site/js/mock/Interception';

/** The record with that id; without one the request is refused. */
export const recordOf = <T extends { id: string }>(list: readonly T[], id: string | undefined, refusal: string) => {
  const record = list.find((one) => one.id === id);
  if (!record) throw new Refusal(refusal);
  return record;
};

/** One more than the highest. */
export const nextId = (list: readonly { id: string }[]) => String(Math.max(0, ...list.map(({ id }) => Number(id))) + 1);
