import type { SubmissionModel } from 'site/externalServices/qb/js/models/SubmissionModel';
import { SubmissionsCollection } from 'site/externalServices/qb/js/models/SubmissionsCollection';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { read } from 'site/externalServices/qb/js/utils/request';

const key = 'ERROR.KTS.SYSTEM_ERROR';
const mostReads = 3;

/** Reads what has become of an accepted code until second chance has it, a few times. A failed read ends it. */
const follow = async (submission: SubmissionModel) => {
  const { code } = submission.attributes;
  try {
    for (let reads = 0; reads < mostReads && !submission.isForwarded(); reads += 1) await read(submission, key);
  } catch (error) {
    if (!(error instanceof ServiceError)) throw error;
  }
  // The platform writes codes its own way.
  submission.set('code', code);
};

export const SubmissionsServiceManager = {
  /** Enters the codes of tickets. Resolves when each has its answer, in the order given. */
  async checkSecondChanceSubmissions(codes: readonly { code: string }[]) {
    const reply = await read(new SubmissionsCollection(), key, {
      type: 'POST',
      data: JSON.stringify(codes.map(({ code }) => ({ code }))),
      contentType: 'application/json',
    });
    const { model: submissions } = reply;
    const place = new Map(codes.map(({ code }, index) => [code, index]));
    const placeOf = (submission: SubmissionModel) => place.get(submission.get('code') ?? '') ?? codes.length;
    submissions.reset([...submissions.models].sort((one, other) => placeOf(one) - placeOf(other)));
    await Promise.all(submissions.models.filter((submission) => submission.isValid()).map(follow));
    return reply;
  },
};
