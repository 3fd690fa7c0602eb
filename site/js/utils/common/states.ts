import { common } from 'site/nls/i18n';

const names: Record<string, string | undefined> = common.states;

/** Of a record that may hold the name or its two letters. What is neither stays as it is. */
export const stateName = (state: string | null | undefined) => names[state ?? ''] ?? state ?? '';

/** The two letters; what is no state stays as it is. */
export const stateCode = (state: string | null | undefined) => {
  const name = stateName(state);
  return Object.keys(names).find((code) => names[code] === name) ?? name;
};

/** For the popup "choice". */
export const stateChoices = () => Object.values(common.states).map((name) => ({ value: name, label: name }));
