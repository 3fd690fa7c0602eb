import dayjs from 'dayjs';

/** What a driver's licence or identity card says of its holder; empty where it says nothing. Dates are YYYYMMDD. */
export interface DriversLicense {
  state: string;
  city: string;
  name: { last: string; first: string; middle: string };
  address: string;
  iso_iin: string;
  /** The number as it is printed; `id` is the same for machines. */
  dl: string;
  id: string;
  /** A magnetic stripe has YYMM only. */
  expiration_date: string;
  birthday: string;
  dl_overflow: string;
  cds_version: string;
  jurisdiction_version: string;
  postal_code: string;
  klass: string;
  class: string;
  restrictions: string;
  endorsments: string;
  sex: 'MALE' | 'FEMALE' | 'MISSING/INVALID';
  height: string;
  weight: string;
  hair_color: string;
  eye_color: string;
  misc: string;
  dobMoment?: Date;
  /** In whole years; -1 without a birth date. */
  age: number;
}

type Parsed = Omit<DriversLicense, 'dobMoment' | 'age'>;

const nothing: Parsed = {
  state: '',
  city: '',
  name: { last: '', first: '', middle: '' },
  address: '',
  iso_iin: '',
  dl: '',
  id: '',
  expiration_date: '',
  birthday: '',
  dl_overflow: '',
  cds_version: '',
  jurisdiction_version: '',
  postal_code: '',
  klass: '',
  class: '',
  restrictions: '',
  endorsments: '',
  sex: 'MISSING/INVALID',
  height: '',
  weight: '',
  hair_color: '',
  eye_color: '',
  misc: '',
};

const oneLine = (text: string) => text.replace('\n', '').replace(/\s/g, ' ');

const nameOf = ([last = '', first = '', middle = '']: readonly (string | undefined)[]) => ({ last, first, middle });

const sexOf = (code: string) => {
  if (/^(1$|M)/.test(code)) return 'MALE';
  return /^(2$|F)/.test(code) ? 'FEMALE' : 'MISSING/INVALID';
};

/** The elements of a barcode, by their three letters. */
type Elements = Record<string, string | undefined>;

/** Each stands in a line of its own; the first one follows the header and the mark of the card's kind. */
const elementsOf = (text: string): Elements =>
  Object.fromEntries(
    text
      .replace(/([A-Z ]{5}\d{8}.*?(?:DL|ID))(?=D[A-Z]{2})/, '$1\n')
      .split(/[\n\r]/)
      .map((line) => [line.slice(0, 3), oneLine(line.slice(3)).trim()]),
  );

const split = (names = '') => names.split(',').map((name) => name.trim());
const lastAndOthers = ({ DCS, DCT }: Elements) => [DCS, ...split(DCT)];
const eachForItself = ({ DCS, DAC, DAD }: Elements) => [DCS, DAC, DAD];

/** Where the versions of the standard have the last, first and middle name. Cards of other versions are not read. */
const namesByVersion: Record<string, ((elements: Elements) => (string | undefined)[]) | undefined> = {
  '01': ({ DAA }) => split(DAA),
  '02': lastAndOthers,
  '03': lastAndOthers,
  '05': eachForItself,
  '06': eachForItself,
  '07': eachForItself,
};

const tracks = [
  /^ *%([A-Z]{2})([^^]{0,13})\^?([^^]{0,35})\^?([^^]{0,29})\^? *\?$/,
  /^ *;(\d{6})(\d{0,13})=(\d{4})(\d{8})(\d{0,5})=?\?$/,
  /^ *[#%+]([\d!"])([\d ])([\dA-Z ]{11})([\dA-Z ]{2})([\dA-Z ]{10})([\dA-Z ]{4})([12 ])([\dA-Z ]{3})([\dA-Z ]{3})([\dA-Z ]{3})([\dA-Z ]{3})(.*)\?$/,
];

/** Florida writes the number's first letter as its place in the alphabet. */
const floridaId = (dl: string, overflow: string) =>
  String.fromCharCode(64 + Number(dl.slice(0, 2))) + dl.slice(2) + overflow;

/** Reads the texts on North American driver's licences and identity cards. */
export const DriversLicenseParser = {
  /** Rejects when the text is not a licence's, or of a version that is not known. */
  async decode(text: string): Promise<DriversLicense> {
    const license = this.parse(text);
    if (!license) throw new Error('This is no text of a licence.');
    const birth = dayjs(license.birthday || null);
    if (!birth.isValid()) return { ...license, age: -1 };
    return { ...license, dobMoment: birth.toDate(), age: dayjs().diff(birth, 'year') };
  },

  parse(text: string) {
    const [first] = oneLine(text);
    if (first === '@') return this.pdf417(text);
    return first === '%' ? this.stripe(text) : undefined;
  },

  /** The barcode on the back. */
  pdf417(text: string): Parsed | undefined {
    const [, version = ''] = /[A-Z ]{5}\d{6}(\d{2})/.exec(oneLine(text)) ?? [];
    const namesOf = namesByVersion[version];
    if (!namesOf) return;
    const elements = elementsOf(text);
    const { DAG = '', DAI = '', DAJ = '', DAK = '', DAQ = '', DBA = '', DBB = '', DBC = '' } = elements;
    const licenseClass = (version === '01' ? elements.DAR : elements.DCA) ?? '';
    return {
      ...nothing,
      state: DAJ,
      city: DAI,
      name: nameOf(namesOf(elements)),
      address: DAG,
      dl: DAQ,
      id: DAQ.replace(/[^a-z\d]/gi, ''),
      expiration_date: this.parseDate(DBA),
      birthday: this.parseDate(DBB.slice(0, 8)),
      postal_code: /\d-\d/.test(DAK) ? DAK : DAK.slice(0, 5),
      klass: licenseClass,
      class: licenseClass,
      sex: sexOf(DBC),
    };
  },

  /** The magnetic stripe, with its three tracks. */
  stripe(text: string): Parsed | undefined {
    const pieces = oneLine(text).match(/[^?]*\?/g) ?? [];
    const [one, two, three] = tracks.map((track, index) => track.exec(pieces[index] ?? ''));
    if (!one || !two || !three) return;
    const [, state = '', city = '', names = '', address = ''] = one;
    const [, iso_iin = '', dl = '', expiration_date = '', birth = '', dl_overflow = ''] = two;
    const [, cds_version = '', jurisdiction_version = '', postal_code = '', licenseClass = ''] = three;
    const [restrictions = '', endorsments = '', sex = '', height = '', weight = ''] = three.slice(5);
    const [hair_color = '', eye_color = '', misc = ''] = three.slice(10);
    return {
      state,
      city,
      name: nameOf(names.split('$')),
      address,
      iso_iin,
      dl,
      id: state === 'FL' ? floridaId(dl, dl_overflow) : dl,
      expiration_date,
      // Some cards say that the month is the one in which they expire.
      birthday: birth.replace(/^(\d{4})99/, `$1${expiration_date.slice(2)}`),
      dl_overflow,
      cds_version,
      jurisdiction_version,
      postal_code,
      klass: licenseClass,
      class: licenseClass,
      restrictions,
      endorsments,
      sex: sexOf(sex),
      height,
      weight,
      hair_color,
      eye_color,
      misc,
    };
  },

  /** Cards have MMDDYYYY or YYYYMMDD; gives the latter. */
  parseDate: (date: string) => (Number(date.slice(0, 2)) < 13 ? date.slice(-4) + date.slice(0, 4) : date),
};
