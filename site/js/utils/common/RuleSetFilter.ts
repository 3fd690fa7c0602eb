import { native } from 'site/js/native/native';
import { platform } from 'site/js/native/platform';
import { _compareVersion } from './versions';

/** Says for which phones something holds; what is left out fits every phone. */
export interface DeviceRule {
  platform?: string;
  /** An operator and a version of the operating system, ">=8.1", or "*". */
  version?: string;
  /** Found in the name of the phone's model, in any letter case. */
  modelRegex?: string;
}

const comparisons: Record<string, (order: number) => boolean> = {
  '>=': (order) => order >= 0,
  '<=': (order) => order <= 0,
  '=': (order) => order === 0,
  '>': (order) => order > 0,
  '<': (order) => order < 0,
};

const fitsVersion = (expression: string | undefined, version: string) => {
  if (!expression || expression === '*') return true;
  const [, operator = '', wanted = ''] = /^([*<>=]*)(.*)$/.exec(expression.replace(/\s/g, '')) ?? [];
  return comparisons[operator]?.(_compareVersion(version, wanted)) ?? false;
};

/** A pattern that cannot be read fits no phone. */
const fitsModel = (pattern: string | undefined, model: string) => {
  if (!pattern) return true;
  try {
    return new RegExp(pattern, 'i').test(model);
  } catch {
    return false;
  }
};

/** Finds the rule for the phone that the app runs on. */
export class RuleSetFilter<R extends DeviceRule> {
  readonly #rules: readonly R[];

  constructor({ rules }: { rules: readonly R[] }) {
    this.#rules = rules;
  }

  /** The first rule that fits; null when none does. */
  filter(): R | null {
    console.log(`[RuleSetFilter] running filters... initial size = ${this.#rules.length}`);
    const name = (native.device?.platform ?? platform()).toLowerCase();
    const { version = '', model = '' } = native.device ?? {};
    // Previews of Android 8 gave a letter for the version.
    const system = name === 'android' && version.toLowerCase() === 'o' ? '8.0' : version;
    const left = this.#rules.filter(
      (rule) =>
        (!rule.platform || rule.platform.toLowerCase() === name) &&
        (!system || fitsVersion(rule.version, system)) &&
        (!model || fitsModel(rule.modelRegex, model)),
    );
    console.log(`[RuleSetFilter] filters complete, size after model filtering = ${left.length}`);
    return left[0] ?? null;
  }
}
