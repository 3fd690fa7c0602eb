import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** A ticket's entry code, and what second chance has made of it. */
export interface Submission {
  /** As it was entered. */
  code: string;
  submissionId: number;
  submissionState: string;
  type: string;
  valid: boolean;
  duplicate: boolean;
  created: number;
  /** By where the code was handed on to: "SecondChance", "Loyalty". */
  forwardingResults?: Record<
    string,
    { state?: string; destinationSystem?: string; destinationId?: string } | undefined
  >;
  accountDisabled?: boolean;
}

const status = { failed: 0, succeeded: 1, underWay: 2 } as const;

export class SubmissionModel extends BaseModel<Submission> {
  override get idAttribute() {
    return 'submissionId';
  }

  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/players/self/submissions`;
  }

  /** One that is read again stands under its id. */
  override parse(reply: Partial<Submission> & { submissionDtos?: Record<string, Submission | undefined> }) {
    return reply.submissionDtos?.[this.get('submissionId') ?? ''] ?? reply;
  }

  isValid() {
    const { accountDisabled, valid, duplicate } = this.attributes;
    return Boolean(!accountDisabled && valid && !duplicate);
  }

  isForwarded() {
    return this.get('forwardingResults')?.SecondChance !== undefined;
  }

  getStatus() {
    const state = this.get('forwardingResults')?.SecondChance?.state;
    if (!state) return status.underWay;
    return state.toLowerCase() === 'succeeded' ? status.succeeded : status.failed;
  }

  /** Second chance has not taken the code, though it is one. */
  isRefused() {
    return this.getStatus() === status.failed;
  }
}
