const day = 86_400_000;
const wholeSeconds = (time: Date) => Math.floor(time.getTime() / 1000) * 1000;

/** The time that a history is asked for, to the second; by the number of days its copy on the phone is named. */
export const periodOf = (from: Date, to: Date) => {
  const [start, end] = [wholeSeconds(from), wholeSeconds(to)];
  return { start, end, days: Math.floor((end - start) / day) };
};
