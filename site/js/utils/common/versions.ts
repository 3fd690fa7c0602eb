/**
 * 1 when a is the newer of two dotted versions, -1 when b is, 0 when they are the same; of two that begin alike the
 * longer is newer. Not a number when a part is no number on one side.
 */
export const _compareVersion = (a: string | number, b: string | number): number => {
  const left = String(a).split('.');
  const right = String(b).split('.');
  for (const [index, part] of left.slice(0, right.length).entries()) {
    const other = right[index] ?? '';
    const difference = numberOf(part) - numberOf(other);
    if (part !== other && difference !== 0) return Math.sign(difference);
  }
  return Math.sign(left.length - right.length);
};

const numberOf = (part: string) => (part === '' ? -1 : Number.parseInt(part, 10));
