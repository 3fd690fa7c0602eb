import { store } from 'site/js/utils/common/store';

const stored = (key: string) => Number(store.get(key)) || 0;

/** The last days up to the end of today, by the phone's calendar, moved by how far the platform's clock is off. */
export const lastDays = (days: number) => {
  const shift = stored('drawGameTimeDifferenceBetweenHost') + stored('gmtOffset');
  const today = new Date();
  const dayFromNow = (count: number) =>
    new Date(today.getFullYear(), today.getMonth(), today.getDate() + count).getTime();
  return { from: dayFromNow(-days) - shift, to: dayFromNow(1) - 1 - shift };
};

/** A whole month by the phone's calendar, to the second; January is 0. */
export const wholeMonth = (year: number, month: number) => ({
  from: new Date(year, month).getTime(),
  to: new Date(year, month + 1).getTime() - 1000,
});
