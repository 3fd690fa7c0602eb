import $ from 'jquery';
import type { LaunchObject } from '../../LaunchObject';
import { EinstantTestConfigProvider, type TestParameters } from '../../utils/EinstantTestConfigProvider';

/** Fields that serve the form itself. */
const controls = ['configUrl', 'additionalParamsControl', 'recentConfig'];
/** Have places of their own above the others. */
const basics = ['urlGameFolder', 'urlPindleFolder', 'ticketId'];

/** Some look like numbers. */
const folders = ['urlGameFolder', 'urlPindleFolder'];

const maxStored = 15;

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const parsed = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

/** What a typed text means: a yes or no, a record, a whole number, else itself. */
export const smartParse = (text: string) => {
  if (/^(true|false)$/i.test(text)) return text.toLowerCase() === 'true';
  const record = parsed(text);
  if (isRecord(record)) return record;
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? text : number;
};

/** What the fields of the form start a game with. */
export const parametersOf = (fields: readonly { name: string; value: string }[]): TestParameters =>
  Object.fromEntries(
    fields
      .filter(({ name }) => !controls.includes(name))
      .map(({ name, value }) => [name, folders.includes(name) ? value : smartParse(value)]),
  );

export interface ParameterField {
  name: string;
  value: string;
  isRecord: boolean;
}

/** The fields of the form: the kit's defaults, with what was entered before laid over them. */
export const fieldsOf = (entered: TestParameters = {}): ParameterField[] => {
  const { configObject } = EinstantTestConfigProvider.getInitializationConfiguration();
  const merged = $.extend(true, {}, configObject, entered) as Record<string, unknown>;
  return Object.entries(merged)
    .filter(([name]) => !controls.includes(name) && !basics.includes(name))
    .map(([name, value]) => ({
      name,
      value: isRecord(value) ? JSON.stringify(value, null, 4) : String(value ?? ''),
      isRecord: isRecord(value),
    }));
};

/** Texts that are written as JSON go to the game as what they say. */
export const launchWith = (entered: TestParameters): LaunchObject => {
  const launch = EinstantTestConfigProvider.getInitializationConfiguration(entered);
  const values = Object.entries(launch.configObject).map(([name, value]) => [
    name,
    typeof value === 'string' ? (parsed(value) ?? value) : value,
  ]);
  return { ...launch, configObject: Object.fromEntries(values) };
};

/** The latest first, one for each game. */
export const remembered = (list: readonly TestParameters[], entered: TestParameters) =>
  [entered, ...list.filter(({ urlGameFolder }) => urlGameFolder !== entered.urlGameFolder)].slice(0, maxStored);
