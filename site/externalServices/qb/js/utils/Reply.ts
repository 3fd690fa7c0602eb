import type { FailedRequest, RequestOptions } from 'backbone';
import { UserError } from 'site/js/utils/messages/UserError';
import { ResponseParser } from './ResponseParser';

/** What an operation of the platform's client resolves with. */
export interface Reply<M, R = unknown> {
  model: M;
  /** The reply's body, as the platform sent it. */
  response: R;
  /** `options.xhr` is the request, where one was sent: it has the reply's headers. */
  options: RequestOptions;
}

export type { FailedRequest, RequestOptions };

/** What an operation of the platform's client rejects with. */
export class ServiceError extends UserError {
  override readonly name = 'ServiceError';
  readonly model: unknown;
  readonly request: FailedRequest;
  readonly options: RequestOptions;

  constructor(
    message: string,
    { model, request = {}, options = {} }: { model?: unknown; request?: FailedRequest; options?: RequestOptions } = {},
  ) {
    super(message);
    this.model = model;
    this.request = request;
    this.options = options;
  }

  /** The platform's own word for the reason; empty where it gave none. */
  get code() {
    return ResponseParser.getReasonCode(this.request);
  }

  /** The platform has answered, and has no trouble of its own. */
  get isRefusal() {
    const { status = 0 } = this.request;
    return status >= 400 && status < 500 && status !== 408;
  }
}
