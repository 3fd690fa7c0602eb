import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { WagerModel } from './WagerModel';

/** A wager as the platform keeps it in a trigger. */
export type TriggeredWager = ReturnType<WagerModel['toJSON']>[0];

export type TriggerType = 'JACKPOT_WAGER_TRIGGER' | 'WIN_AGAIN_WAGER_TRIGGER';

/** For the platform, which evaluates the definition: "jackpot >= 10000000000", in cents. */
export interface TriggerRule {
  name: string;
  definition: string;
}

interface Trigger {
  id: string;
  state: string;
  status: string;
  creationTime: number;
  lastUpdateTime: number;
  expirationTime: number | null;
  rule: Partial<TriggerRule>;
  /** Only the first one is used. */
  actions: { type: TriggerType; wager: TriggeredWager; subscription?: object | null }[];
}

const inCurrency = (cents: number, asDollars: boolean) => (asDollars ? cents / 100 : cents);

/** A standing order of the player: once its rule is met, the platform buys the wager. */
export class TriggerModel extends BaseModel<Trigger> {
  static readonly STATES = { ENABLED: 'ENABLED', DISABLED: 'DISABLED', SUSSPENDED: 'SUSSPENDED' } as const;
  static readonly STATUSES = {
    NOT_RUN: 'NOT_RUN',
    SUCCESS: 'SUCCESS',
    FAILURE: 'FAILURE',
    RETRYING: 'RETRYING',
  } as const;
  static readonly TYPES = {
    WAGER_JACKPOT_TRIGGER: 'JACKPOT_WAGER_TRIGGER',
    WAGER_WIN_AGAIN_TRIGGER: 'WIN_AGAIN_WAGER_TRIGGER',
  } as const;

  override defaults(): Partial<Trigger> {
    return { rule: {}, actions: [] };
  }

  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/triggers`;
  }

  isEnabled() {
    return this.get('state') === TriggerModel.STATES.ENABLED;
  }

  /** The amount from which on it buys; nothing where the definition names none. */
  getJackpotFromDefinition(asDollars = false) {
    const [, amount] = /[a-z\s]+[<>=\s]+(\d+)/i.exec(this.get('rule')?.definition ?? '') ?? [];
    return amount === undefined ? undefined : inCurrency(Number(amount), asDollars);
  }

  getType() {
    return this.#action?.type ?? null;
  }

  getWagerPrice(asDollars = false) {
    return this.#action ? inCurrency(Math.trunc(Number(this.#action.wager.price)), asDollars) : null;
  }

  setWager(wager: TriggeredWager) {
    const [action, ...others] = this.get('actions') ?? [];
    return action ? this.set('actions', [{ ...action, wager }, ...others]) : this;
  }

  get #action() {
    return this.get('actions')?.[0];
  }
}
