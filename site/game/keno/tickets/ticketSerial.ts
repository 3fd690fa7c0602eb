import { mobileconfig } from 'site/config/MobileConfig';

const siteNumber = 29;

/** Guards the number of a ticket against errors. */
export const calculateCheckDigit = (cdc: number, serial: number, product: number, site: number) => {
  const modulus = mobileconfig.kenoTrainingMode ? 93 : 97;
  return modulus - ((cdc * 1e11 + serial * 100 + product + site) % modulus);
};

/** The number by which a ticket is asked about: of "I6-15122-1202389-1-8" and "46388480" it is "122-046388480-88529". */
export const inquirySerialOf = ({ uuid, serial }: { uuid: string; serial: string }) => {
  const [, cdc = '', , , product = ''] = uuid.split('-');
  const check = calculateCheckDigit(Number(cdc), Number(serial), Number(product), siteNumber);
  return `${cdc.slice(2)}-0${serial}-${product}${check}${siteNumber}`;
};
