/*
 * Turns the answers to a batch of codes into SubmissionModels, whichever of two shapes the reply
 * has, and tells whether the account is locked.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { type Submission, SubmissionModel } from './SubmissionModel';

interface Answer {
  code?: string;
  dto?: Partial<Submission>;
  accountDisabled?: boolean;
}

/** Codes that were entered together. */
export class SubmissionsCollection extends BaseCollection<SubmissionModel> {
  override get model() {
    return SubmissionModel;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/players/self/submissions`;
  }

  /** The platform's list, or a record by the codes. */
  override parse(reply: readonly Answer[] | Record<string, Answer>) {
    // The key is spread in last and wins over a `code` inside the answer: { A1: { dto } } becomes
    // [{ dto, code: 'A1' }].
    const answers = Array.isArray(reply) ? reply : Object.entries(reply).map(([code, answer]) => ({ ...answer, code }));
    // An answer without `dto` still yields a model, with just these two fields.
    return answers.map(({ code, dto, accountDisabled }: Answer) => ({ ...dto, code, accountDisabled }));
  }

  isAccountLocked() {
    // One flagged answer is enough; an empty collection is not locked.
    return this.models.some((submission) => submission.get('accountDisabled'));
  }
}
