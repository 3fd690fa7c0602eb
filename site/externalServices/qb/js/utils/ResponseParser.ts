import type { FailedRequest } from './Reply';

/** What the platform says when it refuses a request. */
interface ServiceErrorBody {
  code?: string;
  fieldErrors?: FieldError[] | null;
  errors?: { code?: string }[];
  uid?: string;
}

export interface FieldError {
  code?: string | number;
  fieldPath?: string;
  field?: string;
}

export const ResponseParser = {
  /** Nothing when the reply has no body or is no JSON. */
  getReason(request: FailedRequest): ServiceErrorBody | undefined {
    try {
      return JSON.parse(request.responseText ?? '') ?? undefined;
    } catch {
      return undefined;
    }
  },

  getReasonCode(request: FailedRequest): string {
    const reason = ResponseParser.getReason(request);
    return reason?.code || reason?.errors?.[0]?.code || '';
  },
};
