import $ from 'jquery';
import { isAndroid } from 'site/js/native/platform';

type Fields = Record<string, unknown>;

/** "player.phones[0]" names the first of `phones` of `player`. */
const pathOf = (name: string) => name.split(/[[\].]+/).filter(Boolean);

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

/** Forms as records. */
export const formutils = {
  serializeJSON(form: JQuery): Fields {
    const record: Fields = {};
    for (const { name, value } of form.serializeArray()) {
      const path = pathOf(name);
      if (path.every(isOwnName)) put(record, path, value);
    }
    return record;
  },

  /** Fills fields from a record; with `cleanEmpty` those without a value are emptied. */
  deserializeJSON(fields: JQuery, data: object, { cleanEmpty = false } = {}): JQuery {
    return fields.filter('[name]').each((_, field) => {
      const input = field as HTMLInputElement;
      const value = pathOf(input.name).reduce<unknown>((place, name) => (place as Fields | undefined)?.[name], data);
      if (value === undefined && !cleanEmpty) return;
      if (/^(radio|checkbox)$/.test(input.type)) input.checked = input.value === String(value);
      else $(input).val(value ? String(value) : '');
    });
  },

  /** The `type` of a field for a number: Android shows the larger digits for telephone numbers. */
  getInputFieldNumberType: () => (isAndroid() ? 'tel' : 'number'),
};
