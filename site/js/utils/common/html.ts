import DOMPurify from 'dompurify';
import { common } from 'site/nls/i18n';

/** Text that may stand in the page as markup. Only this file makes it. */
export class Markup {
  readonly #text: string;
  constructor(text: string) {
    this.#text = text;
  }
  toString() {
    return this.#text;
  }
}

type Nothing = false | null | undefined;
type Many = Markup | readonly (string | number | Markup | Nothing)[];
/** A text or number beside markup is the "0" that `rows.length && html…` would print: refused. */
type Value<T> = [Extract<T, Many>] extends [never] ? string | number | Nothing : Many | Nothing;

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

const written = (value: unknown): string => {
  if (Array.isArray(value)) return value.map(written).join('');
  if (value === false || value == null) return '';
  return value instanceof Markup ? value.toString() : String(value).replace(/[&<>"']/g, (c) => entities[c] as string);
};

/** Markup of our own; whatever is put into it is escaped, unless it is markup already. */
export const html = <P extends readonly unknown[]>(
  strings: TemplateStringsArray,
  ...values: P & { [K in keyof P]: Value<P[K]> }
) => new Markup(String.raw({ raw: strings }, ...values.map(written)));

/** A text of our bundles, which may hold markup; its "{0}", "{1}" are filled with the values, escaped. */
export const t = (text: string, ...values: (string | number | Markup)[]) =>
  new Markup(text.replace(/\{(\d)\}/g, (mark, index) => (index in values ? written(values[index]) : mark)));

/** What could bring a form into the page, or lie over it. In WebKit each part of a formula may be a link. */
const outsideTexts = {
  ADD_ATTR: ['target'],
  FORBID_TAGS: ['button', 'dialog', 'form', 'input', 'math', 'select', 'style', 'textarea'],
  FORBID_ATTR: ['style'],
};
/** Our names for styles and handlers are ours alone. */
const documents = { ...outsideTexts, FORBID_ATTR: ['style', 'class', 'id'], ALLOW_DATA_ATTR: false };

/** Letters are laid out for another screen, and their pictures tell the sender who reads them. */
const layout = ['width', 'height', 'border', 'cellpadding', 'cellspacing', 'colspan', 'rowspan', 'valign', 'align'];
const letters = {
  ...documents,
  FORBID_TAGS: [...outsideTexts.FORBID_TAGS, 'img', 'meta', 'title'],
  FORBID_ATTR: [...documents.FORBID_ATTR, ...layout, 'bgcolor', 'background'],
};

/** A message to the player: its text, links and tables. */
export const messageMarkup = (body: string | null | undefined) => new Markup(DOMPurify.sanitize(body ?? '', letters));

/** A text of our bundles, which documents may have changed: nothing in it runs, and it keeps our style classes. */
export const clean = (text: string | Markup) =>
  text instanceof Markup ? text : new Markup(DOMPurify.sanitize(text, outsideTexts));

const characters: Record<string, string> = {
  '&amp;': '&',
  '&lt;': '<',
  '&gt;': '>',
  '&quot;': '"',
  '&#39;': "'",
  '&#x27;': "'",
};

/** What a content document writes with entities, such as an address. */
export const unescaped = (text: string) =>
  text.replace(/&(amp|lt|gt|quot|#39|#x27);/g, (entity) => characters[entity] ?? entity);

/** A text of a content document: markup, written with entities. Where it is missing, the page says so. */
export const markupOf = (body: string | null | undefined) =>
  new Markup(DOMPurify.sanitize(unescaped(body ?? common.unableToLoadContent), documents));
