import type { Collection, Model, ResourceOptions } from 'backbone';
import { ModelDecoratorFactory } from 'site/game/common/utils/ModelDecoratorFactory';
import type { ErrorKey } from 'site/nls/messages';
import { ErrorMessagesHelper } from './ErrorMessagesHelper';
import { type FailedRequest, type Reply, type RequestOptions, ServiceError } from './Reply';

// biome-ignore lint/suspicious/noExplicitAny: a record of any kind
export type AnyModel = Model<any>;

interface Failure {
  model?: unknown;
  request?: FailedRequest;
  options?: RequestOptions;
}

/** The failure of an operation, with the text that its key and the reply choose. */
export const serviceError = (errorKey: ErrorKey, failure: Failure) =>
  new ServiceError(ErrorMessagesHelper.translateKTSErrorMessage(errorKey, failure.request ?? {}), failure);

/** Gives the reply of what `start` begins with the options that it is given; `fail` makes the error of a failure. */
export const replyTo = <M, R = unknown>(
  options: RequestOptions,
  start: (options: ResourceOptions<M>) => unknown,
  fail: (failure: Failure) => Error,
) =>
  new Promise<Reply<M, R>>((resolve, reject) => {
    start({
      ...options,
      success: (model, response, sent) => resolve({ model, response, options: sent }),
      error: (model, request, sent) => reject(fail({ model, request, options: sent })),
    });
  });

/** As `replyTo`, for an operation that has error texts. */
export const send = <M, R = unknown>(
  errorKey: ErrorKey,
  options: RequestOptions,
  start: (options: ResourceOptions<M>) => unknown,
) => replyTo<M, R>(options, start, (failure) => serviceError(errorKey, failure));

/** Reads a model or collection. `errorKey` names the operation in the error texts. */
export const read = <M extends AnyModel | Collection<AnyModel>, R = unknown>(
  resource: M,
  errorKey: ErrorKey,
  options: RequestOptions = {},
) => send<M, R>(errorKey, options, (sent) => resource.fetch(sent as ResourceOptions<never>));

/** Fails for an answer without anything, where there always is something. */
export const filled = <M, R>(reply: Reply<M, R>, errorKey: ErrorKey) => {
  const { response } = reply;
  if (typeof response === 'object' && Object.keys(response ?? {}).length) return reply;
  throw serviceError(errorKey, reply);
};

/** As `read`, for a record that always holds something. */
export const readFilled = async <M extends AnyModel, R = unknown>(
  model: M,
  errorKey: ErrorKey,
  options: RequestOptions = {},
) => filled(await read<M, R>(model, errorKey, options), errorKey);

/** Writes a record: a new one is created, one with an id changed, unless `type` says otherwise. `attrs` is sent in its place. */
export const write = <M extends AnyModel, R = unknown>(model: M, errorKey: ErrorKey, options: RequestOptions = {}) =>
  send<M, R>(errorKey, options, (sent) => model.save(null, sent));

/** Only the reply counts: the record may carry a status, or a ticket, from before. A list may stand around it. */
const answerIn = (response: unknown) => {
  const [record] = [response].flat();
  const answer: Record<string, unknown> = typeof record === 'object' ? { ...record } : {};
  return { ...answer, status: String(answer.status ?? '').toUpperCase() };
};

/** Fails for a good reply that tells of a refusal. */
export const unrefused = <M, R>(reply: Reply<M, R>, errorKey: ErrorKey) => {
  const request = ErrorMessagesHelper.translateWagerErrorXHR({ attributes: answerIn(reply.response) });
  if (request) throw serviceError(errorKey, { ...reply, request });
  return reply;
};

/** Beside its id, what names something that was paid for. */
const names = ['serialNumber', 'ticketId', 'freeTickets', 'revealId'];

/** Fails unless the platform says that it has taken what is paid. Where it has not refused it either, nobody knows. */
export const taken = <M extends AnyModel, R>(reply: Reply<M, R>, errorKey: ErrorKey) => {
  const { status, ...answer }: Record<string, unknown> = answerIn(unrefused(reply, errorKey).response);
  const isNamed = [reply.model.idAttribute, ...names].some((name) => [answer[name]].flat().some(Boolean));
  if (status ? status !== 'UNKNOWN' && status !== 'FAILED' : isNamed) return reply;
  throw serviceError(errorKey, reply);
};

/** As `write`, for what is paid. Unless it is taken, the record is again as it was sent, for another try. */
export const writePurchase = async <M extends AnyModel>(model: M, errorKey: ErrorKey, options: RequestOptions = {}) => {
  const sent = { ...model.attributes };
  const reply = await write(model, errorKey, options);
  try {
    return taken(reply, errorKey);
  } catch (error) {
    model.clear().set(sent);
    throw error;
  }
};

/** Adds to the options what tells the platform about the device's risk. Gives the session in which that was judged, if it was. */
export const judgeDevice = async (
  model: AnyModel | Collection<AnyModel>,
  errorKey: ErrorKey,
  options: RequestOptions,
) => {
  try {
    return await ModelDecoratorFactory.getDecorator().decorateModel(model, options);
  } catch (reason) {
    throw serviceError(errorKey, { model, request: reason as FailedRequest, options });
  }
};

/** The options with what tells the platform about the device's risk, where that is switched on. */
export const withDeviceRisk = async (
  model: AnyModel | Collection<AnyModel>,
  errorKey: ErrorKey,
  options: RequestOptions = {},
) => {
  await judgeDevice(model, errorKey, options);
  return options;
};

/** For the failure of an operation that sends credentials or the like: they must not travel with it into a log. */
export const withoutSecrets = (error: unknown): never => {
  throw error instanceof ServiceError ? new ServiceError(error.message, { request: error.request }) : error;
};

/** Answers an operation on the phone, in the form of a reply. */
export const localReply = <M, R = unknown>(model: M, response?: R): Promise<Reply<M, R | undefined>> =>
  Promise.resolve({ model, response, options: {} });
