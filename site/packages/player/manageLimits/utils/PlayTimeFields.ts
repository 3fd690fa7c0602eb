import type { SessionLimits } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { typedNumber } from 'site/js/utils/common/money';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { changePlayTimes, partsOf, playTimes, problemWith, timeOf, units } from './playTimes';

const refuse = (problem?: string) => {
  if (problem) throw new UserError(problem);
};

/** The limits of play time in the fields of a page, and what the player makes of them there. */
export class PlayTimeFields {
  readonly #place: JQuery;
  #shown: SessionLimits;

  constructor(place: JQuery, limits: SessionLimits) {
    this.#place = place;
    this.#shown = limits;
  }

  /** What the player has not changed stays as the platform has it now, and is shown so. */
  async save() {
    const changes = this.#changes();
    refuse(problemWith({ ...this.#shown, ...changes }, this.#shown));
    const saved = await changePlayTimes((present) => {
      const limits = { ...present, ...changes };
      const problem = problemWith(limits, this.#shown);
      this.#show(present, changes);
      refuse(problem);
      return limits;
    });
    this.#show(saved);
  }

  #changes(): SessionLimits {
    const entered = playTimes.map(({ limit }) => {
      const time = timeOf((unit) => this.#entry(limit + unit));
      return { limit, time };
    });
    // Seconds are not shown, so nobody has changed them.
    const wholeMinutes = (time?: number | null) => Math.floor((time ?? 0) / units.Minutes) * units.Minutes;
    const changed = entered.filter(({ limit, time }) => time !== wholeMinutes(this.#shown[limit]));
    return Object.fromEntries(changed.map(({ limit, time }) => [limit, time]));
  }

  /** Leaves alone what the player has typed and not saved yet. */
  #show(limits: SessionLimits, unsaved: SessionLimits = {}) {
    this.#shown = limits;
    for (const { limit } of playTimes) {
      if (limit in unsaved) continue;
      for (const [unit, value] of Object.entries(partsOf(limits[limit]))) this.#field(limit + unit).val(value);
    }
  }

  #entry(name: string) {
    const text = String(this.#field(name).val());
    if (!(Number(typedNumber(text)) >= 0)) refuse(common.formValidateNumber);
    return text;
  }

  #field(name: string) {
    return this.#place.find(`[name="${name}"]`);
  }
}
