import type { DriversLicense } from 'site/js/utils/common/DriversLicenseParser';
import type { RegistrationData } from './RegistrationData';

/** What a driver's licence says, as the pages ask for it. Without a birthday on it the player enters one. */
export const entriesOf = (license: Partial<DriversLicense>): RegistrationData => {
  const { name, sex, birthday, address, city, postal_code, state, dl } = license;
  return {
    dobYYYY: birthday?.slice(0, 4),
    dobMM: birthday?.slice(4, 6),
    dobDD: birthday?.slice(6, 8),
    firstName: name?.first,
    lastName: name?.last,
    gender: sex === 'MALE' || sex === 'FEMALE' ? sex : 'UNSPECIFIED',
    address1: address,
    city,
    postalCode: postal_code,
    // No page notices that it is missing: the one that is there stays.
    ...(state && { state }),
    RegisterType: 'DL',
    DLNumber: dl,
  };
};
