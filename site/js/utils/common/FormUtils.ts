import $ from 'jquery';
import { isAndroid } from 'site/js/native/platform';

type Tree = { [name: string]: Tree | string };

/** Names of members that every record has: a field must not reach them. */
const isOwnName = (name: string) => !(name in Object.prototype);

/** Forms as records: the field "player.phones[0]" is the first of `phones` of `player`. */
export const formutils = {
  serializeJSON(form: JQuery): Tree {
    const record: Tree = {};
    for (const { name, value } of form.serializeArray()) {
      const tokens = name.split(/[[\].]+/).filter(Boolean);
      const last = tokens.pop();
      if (last === undefined || ![...tokens, last].every(isOwnName)) continue;
      let place = record;
      tokens.forEach((token, index) => {
        const next = tokens[index + 1] ?? last;
        place[token] ??= /^\d+$/.test(next) ? ([] as unknown as Tree) : {};
        place = place[token] as Tree;
      });
      place[last] = value;
    }
    return record;
  },

  /** Fills fields from a record, by bracket notation; with `cleanEmpty` those without a value are emptied. */
  deserializeJSON(fields: JQuery, data: object, { cleanEmpty = false } = {}): JQuery {
    return fields.filter('[name]').each((_, field) => {
      const input = field as HTMLInputElement;
      const path = input.name.split(/[[\]]+/).filter(Boolean);
      const value = path.reduce<unknown>((place, name) => (place as Record<string, unknown> | undefined)?.[name], data);
      if (value === undefined && !cleanEmpty) return;
      if (/^(radio|checkbox)$/.test(input.type)) input.checked = input.value === String(value);
      else $(input).val(value ? String(value) : '');
    });
  },

  /** Android shows the larger digits for telephone numbers. */
  getInputFieldNumberType: () => (isAndroid() ? "type='tel'" : "type='number'"),
};
