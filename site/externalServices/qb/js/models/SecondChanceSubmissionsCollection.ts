/*
 * Loads the player's entries page by page: url() names the first page, and parse() notes where the
 * next one is before it hands on the records, read by `submissionId`.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { nextPageOf } from 'site/js/utils/common/pages';
import { readRecords } from 'site/js/utils/common/records';
import type { SecondChancePage } from './SecondChancePage';
import { type SecondChanceSubmission, SecondChanceSubmissionModel } from './SecondChanceSubmissionModel';

/** The player's entries. */
export class SecondChanceSubmissionsCollection extends BaseCollection<SecondChanceSubmissionModel> {
  nextPageUrl: string | null = null;

  override get model() {
    return SecondChanceSubmissionModel;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/second-chance/players/self/submissions`;
  }

  override parse(reply: SecondChancePage & { submissions?: SecondChanceSubmission[] }) {
    // Replaced with every reply, so it belongs to the page read last.
    this.nextPageUrl = nextPageOf(reply);
    return readRecords<SecondChanceSubmission>(reply.submissions, 'submissionId');
  }
}
