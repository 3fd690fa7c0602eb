import dayjs from 'dayjs';
import $ from 'jquery';
import { session } from 'site/js/utils/session/Session';

/** What stands in another field. */
export const textOf = (selector: string) => String($(selector).val() ?? '');

const email = /^[\w'+-]+(\.[\w'+-]+)*@([\w-]*[a-z0-9]\.)+[a-z]{2,7}$/i;
const postOfficeBox = /(^|[^a-z0-9_])(p\. ?o\.|po ?box|box|pob|p o box)(?![a-z0-9_])/i;

const adultAge = 18;

/** A telephone number without what separates its digits. */
const unmasked = (text: string) => text.replace(/[/()\s-]/g, '');

const differs: ValidationRule = (value, _field, selector: string) => value === '' || value !== textOf(selector);

const equalsIgnoringCase =
  (read: (text: string) => string): ValidationRule =>
  (value, _field, selector: string) => {
    const [own, other] = [value, textOf(selector)].map((text) => read(text).toLowerCase());
    return !own || !other || own === other;
  };

/** Rules that forms may name beside the library's own; those that compare take the selector of the other field. */
export const validationRules = {
  /** Takes a pattern; a blank value passes. */
  regex: (value, _field, pattern: string | RegExp) => !value.trim() || new RegExp(pattern).test(value.trim()),

  /** Takes blanks off the field's ends, but not while somebody types there. */
  trimSpaces(_value, field) {
    if (field !== document.activeElement) field.value = field.value.trim();
    return true;
  },

  /** Looks again when the other field changes, so that the two are always told apart by their last values. */
  equalToJIT(value, field, selector: string) {
    $(selector)
      .off('blur.validate-equalTo')
      .on('blur.validate-equalTo', () => $(field).valid());
    return value === textOf(selector);
  },

  passwordRequired: (value) => value.length > 0,
  /** With `regex`, which takes blanks within. */
  passwordValid: (value) => !/\s/.test(value),
  nopobox: (value) => !postOfficeBox.test(value),

  greaterThan(value, _field, selector: string) {
    const least = Number.parseInt(textOf(selector), 10);
    return Number.isNaN(least) || Number.parseInt(value, 10) >= least;
  },

  notEqualTo: differs,
  notEqualTo1: differs,
  notEqualTo2: differs,
  notEqualTo3: differs,
  email: (value) => value === '' || email.test(value.trim()),
  equalToIgnoreCase: equalsIgnoringCase((text) => text),
  equalToIgnoreCaseTrim: equalsIgnoringCase((text) => text.trim()),
  integer: (value) => Number(value) !== 0 && Number(value) === Number.parseInt(value, 10),
  exactlength: (value, _field, length: number) => value === '' || value.length === length,
  validUsNumber: (value) => /^([2-9]|$)/.test(unmasked(value)),
  exactMaskedLength: (value) => value === '' || unmasked(value).length === 10,
  maskedInputDigits: (value) => /^\d*$/.test(unmasked(value)),

  /** Passes for a date in the past, and leaves to other rules what is no date. */
  dateInFuture: (value) => !(dayjs(value).valueOf() >= Date.now()),

  /** Of the whole date, whichever of its fields is checked; what is no date is left to other rules. */
  verifyAge() {
    const [month, day, year] = ['#dobMM', '#dobDD', '#dobYYYY'].map((field) => Number(textOf(field)));
    return !month || !day || !year || !(new Date(year + adultAge, month - 1, day).getTime() > Date.now());
  },

  /** Not four zeros; not asked of who has shown a driver's licence. */
  requiredSsn: (value) => $('#scanId').is('.scan-driving-license') || Number(value) > 0,

  doesNotContainUserName(value) {
    const { fullUserName } = session.getPlayerData() ?? {};
    return !fullUserName || !value.toLowerCase().includes(fullUserName.toLowerCase());
  },

  /** An amount in dollars: "20", "$ 1,234.50". */
  currency: (value) => value === '' || /^\$?\s*(?=.*\d)(\d{1,3}(,\d{3})+|\d*)(\.\d{0,2})?$/.test(value.trim()),

  alphanumeric: (value) => value === '' || /^\w+$/.test(value),
  onlyOneField: (value, _field, others: string[]) =>
    value === '' || others.every((selector) => textOf(selector) === ''),
} satisfies Record<string, ValidationRule>;
