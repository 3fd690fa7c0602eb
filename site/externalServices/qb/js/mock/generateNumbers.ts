/**
 * Completes a row of `count` numbers: as many as are missing beside the excluded ones, from `low` to `high`,
 * none twice, in ascending order.
 */
export const generateNumbers = (exclude: readonly number[], count: number, low: number, high: number) => {
  const free = Array.from({ length: high - low + 1 }, (_, index) => low + index).filter(
    (number) => !exclude.includes(number),
  );
  const drawn = Array.from({ length: Math.min(free.length, Math.max(0, count - exclude.length)) }, () => {
    const [number] = free.splice(Math.floor(Math.random() * free.length), 1);
    return number as number;
  });
  return drawn.sort((one, other) => one - other);
};
