import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { logFailure } from './bleLog';

const limits = {
  /** Also counts how often the phone has offered the cart. */
  SCAN: 5,
  RESERVE_DONGLE: 8,
  CONNECT: 5,
  WRITE: 5,
};

/** How often one purchase has tried each of its steps. */
export class Tries {
  readonly made = { SCAN: 0, RESERVE_DONGLE: 0, CONNECT: 0, WRITE: 0 };

  /** Tries the step again at once when it fails, unless the failure has a text for the player. */
  async run<T>(step: keyof typeof limits, attempt: () => Promise<T>): Promise<T> {
    while (this.made[step] < limits[step]) {
      this.made[step] += 1;
      try {
        return await attempt();
      } catch (error) {
        if (error instanceof UserError) throw error;
        logFailure(error as Error);
      }
    }
    throw new UserError(common.bleErrors[step], common.bleErrors[`${step}_HEADER`]);
  }
}
