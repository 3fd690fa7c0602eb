import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** Money in cents, times in milliseconds. */
export interface WagerLimit {
  /** One of `wagerLimitsType` of the configuration. */
  type: string;
  /** An inactive one waits for its cool-off period. */
  status: 'ACTIVE' | 'INACTIVE';
  value?: number | null;
  /** What is still available in the current period. */
  valueLeft?: number | null;
  beginTime?: number | null;
  freezeEndTime?: number | null;
  endTime?: number | null;
  currentPeriodBeginTime?: number | null;
  currentPeriodEndTime?: number | null;
}

/** How much the player may spend or pay in within a period. */
export class WagerLimitsModel extends BaseModel<WagerLimit> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/limits`;
  }

  /** In dollars; the platform's maximum where the player has set none. */
  getLimit(maximum?: WagerLimitsModel | null) {
    const value = this.get('value');
    return value ? value / 100 : (maximum?.getSystemValue() ?? 0);
  }

  getSpent() {
    return (this.get('valueLeft') ?? 0) / 100;
  }

  getSystemValue() {
    return (this.get('value') ?? 0) / 100;
  }
}
