import { native } from 'site/js/native/native';
import { hasNetworkAccess } from './connection';
import { clockFormat, formatDate, formatTimeLeft, getTimerFormat, getUTCDate, timeToNow } from './dates';
import * as ids from './ids';
import { hideKeyboard, onVirtualKeyboard } from './keyboard';
import * as money from './money';
import { dclick, dclickTimeout } from './taps';
import { getAllUrlParams, getGamePageUrl, getURLParameter } from './urls';
import { _compareVersion } from './versions';

/** Small operations that nearly every module uses. Each group stands in a module of its own beside this one. */
export const commonutils = {
  ...money,
  ...ids,

  hasNetworkAccess,
  getDeviceModel: () => native.device?.model ?? '',

  dclick,
  dclickTimeout,

  formatDate,
  timeToNow,
  getUTCDate,
  getTimerFormat,
  clockFormat,
  formatTimeLeft,

  _compareVersion,

  getURLParameter,
  getAllUrlParams,
  getGamePageUrl,

  hideKeyboard,
  onVirtualKeyboard,

  /** Fills every "{0}", "{1}" of a plain text. */
  formatMessage: (template: string, ...values: (string | number)[]) =>
    template.replace(/\{(\d+)\}/g, (mark, index) => String(values[index] ?? mark)),

  /** The style class of a wizard's step. */
  getStepClass: (step: number, current: number) => {
    if (step === current) return 'is-active';
    return step < current ? 'is-complete' : '';
  },

  toIntegerArray: (list: readonly (string | number)[] | undefined) =>
    (list ?? []).map((value) => Number.parseInt(String(value), 10)),
};
