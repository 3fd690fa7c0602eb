import { BaseModel } from 'site/js/models/BaseModel';
import { readRecord, withoutNulls } from 'site/js/utils/common/records';

export interface SubscriptionParameters {
  gameName?: string;
  /** Numbers of draws that can be chosen. */
  durations?: number[];
  defaultDuration?: number;
  /** "DRAWS" */
  durationUnit?: string;
  systemMaxDuration?: number;
  periodicity?: string | number;
  maxAdvancedDraw?: number;
  systemMaxAdvancedDraw?: number;
  autoRenewDaysBeforeEnd?: number;
  extraEnabled?: boolean;
}

/** How a game can be subscribed to. */
export class SubscriptionParametersModel extends BaseModel<SubscriptionParameters> {
  override parse(reply: SubscriptionParameters) {
    return withoutNulls(readRecord(reply, 'gameName'));
  }
}
