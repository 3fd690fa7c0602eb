import $ from 'jquery';
import { isAndroid } from 'site/js/native/platform';

type Fields = Record<string, unknown>;

/** Names of members that every record has: a field must not reach them. */
const isOwnName = (name: string) => !(name in Object.prototype);

const put = (place: Fields, [name = '', ...rest]: string[], value: string) => {
  const [next] = rest;
  if (next === undefined) {
    place[name] = value;
    return;
  }
  place[name] ??= /^\d+$/.test(next) ? [] : {};
  put(place[name] as Fields, rest, value);
};

/** Forms as records: the field "player.phones[0]" is the first of `phones` of `player`. */
export const formutils = {
  serializeJSON(form: JQuery): Fields {
    const record: Fields = {};
    for (const { name, value } of form.serializeArray()) {
      const path = name.split(/[[\].]+/).filter(Boolean);
      if (path.every(isOwnName)) put(record, path, value);
    }
    return record;
  },

  /** Fills fields from a record, by bracket notation; with `cleanEmpty` those without a value are emptied. */
  deserializeJSON(fields: JQuery, data: object, { cleanEmpty = false } = {}): JQuery {
    return fields.filter('[name]').each((_, field) => {
      const input = field as HTMLInputElement;
      const path = input.name.split(/[[\]]+/).filter(Boolean);
      const value = path.reduce<unknown>((place, name) => (place as Fields | undefined)?.[name], data);
      if (value === undefined && !cleanEmpty) return;
      if (/^(radio|checkbox)$/.test(input.type)) input.checked = input.value === String(value);
      else $(input).val(value ? String(value) : '');
    });
  },

  /** The `type` of a field for a number: Android shows the larger digits for telephone numbers. */
  getInputFieldNumberType: () => (isAndroid() ? 'tel' : 'number'),
};
