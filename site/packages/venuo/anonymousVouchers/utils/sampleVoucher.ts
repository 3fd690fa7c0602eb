import { mobileconfig } from 'site/config/MobileConfig';
import { isPhone } from 'site/js/native/platform';

const first = 41_908_360;

/** The last digit tells the offline platform what a voucher is worth: each of 0 to 4 has its turn. */
const codeAfter = (last: number) => {
  if (!last) return first;
  return last % 10 < 4 ? last + 1 : last - (last % 10) + 10;
};

/** Without a camera, or with the platform built in, what is printed on the next voucher after this one. */
export const sampleVoucher = (lastCode: string | undefined) => {
  if (!mobileconfig.externalServiceManagerMockEnabled && isPhone()) return undefined;
  return `100103-${codeAfter(Number(lastCode))}-482913SAMPLEKEY`;
};
