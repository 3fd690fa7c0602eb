import { common } from 'site/nls/i18n';

/** Of an address, by the names of its fields. */
export const addressRules = () => ({
  address1: { required: true, rangelength: [5, 50], trimSpaces: true, regex: common.addressRegex, nopobox: true },
  address2: { trimSpaces: true, regex: common.addressRegex, maxlength: 500 },
  city: { required: true, rangelength: [3, 20], trimSpaces: true, regex: common.cityRegex },
  postalCode: { required: true, trimSpaces: true, regex: common.postalRegex },
});

export const addressMessages = () => ({
  address1: {
    required: common.registrationAddresReq,
    rangelength: common.registrationAddresLength,
    regex: common.registrationAddresRegex,
    nopobox: common.registrationAddresNopobox,
  },
  address2: { regex: common.registrationAddres2Valid, maxlength: common.registrationAddres2Length },
  city: {
    required: common.registrationCityReq,
    rangelength: common.registrationCityLength,
    maxlength: common.registrationCityLength,
    regex: common.registrationCityValid,
  },
  postalCode: { required: common.registrationZipReq, regex: common.registrationZipRegex },
});

/** Of a phone number in this country, however its digits are separated. */
export const phoneRule = {
  required: true,
  trimSpaces: true,
  validUsNumber: true,
  exactMaskedLength: true,
  maskedInputDigits: true,
};

/** What the rule's other parts say is the same on every page. */
export const phoneMessages = () => ({ required: common.manageContactsPhoneNumberRequired });
