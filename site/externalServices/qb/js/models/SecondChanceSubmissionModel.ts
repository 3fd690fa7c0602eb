/*
 * Holds one entered code as a model known by its `submissionId`, so a collection keeps a single
 * model for each id.
 */
import { BaseModel } from 'site/js/models/BaseModel';

/** A code that takes part in second-chance draws. */
export interface SecondChanceSubmission {
  type: string;
  submissionId: number;
  dateSubmitted: number;
  gameName: string;
  drawEntryCount: number;
  inclusiveDrawEntryCount: number;
  entryCode: string;
}

export class SecondChanceSubmissionModel extends BaseModel<SecondChanceSubmission> {
  override get idAttribute() {
    return 'submissionId';
  }
}
