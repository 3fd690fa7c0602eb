import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { commonutils } from 'site/js/utils/common/CommonUtils';

/** The request went out and no answer came, so that it may have worked. Without network nothing was sent. */
export const isUnanswered = (error: unknown) =>
  error instanceof ServiceError && error.request.status === 0 && commonutils.hasNetworkAccess();
