import { common } from 'site/nls/i18n';

const feetInAMetre = 3.28084;
const feetInAMile = 5280;

/** The longest of 1, 2, 5, 10, 20 … that is no longer than `most`. */
const roundBelow = (most: number) => {
  const power = 10 ** Math.floor(Math.log10(most));
  return power * (most >= 5 * power ? 5 : most >= 2 * power ? 2 : 1);
};

/** A round length that takes up to `widest` pixels on a map on which one pixel is so many metres. */
export const scaleOf = (metresInAPixel: number, widest: number) => {
  const feetInAPixel = metresInAPixel * feetInAMetre;
  const isInMiles = feetInAPixel * widest >= feetInAMile;
  const unit = isInMiles ? feetInAMile : 1;
  const length = roundBelow((feetInAPixel * widest) / unit);
  const name = isInMiles ? (length === 1 ? common.mile : common.miles) : common.feet;
  return { text: `${length} ${name}`, pixels: Math.round((length * unit) / feetInAPixel) };
};
