import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';

type Verb = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** A request as the service client built it. */
export interface InterceptedRequest {
  url: string;
  verb: string;
  /** Of the address, and the data of a read. */
  query: URLSearchParams;
  headers: Record<string, string | undefined>;
  /** Absent for reads. */
  body?: string;
  /** What stands in the places that the registration's path names. */
  parameters: Record<string, string | undefined>;
}

export interface InterceptedReply {
  /** The registration's status when absent. */
  status?: number;
  /** A text is sent as it stands, anything else as JSON. */
  body?: unknown;
  headers?: Record<string, string>;
}

export interface Registration {
  verb: Verb;
  /** How the path of the address ends, whatever stands before it: "/players/self/orders/:id". */
  path: string;
  /** Answers only while this holds, and then before all that always answer. */
  isOn?: () => boolean;
  status?: number;
  latency?: number;
  /** The request fails as timed out instead of being answered. */
  timesOut?: boolean;
  /** Runs when the latency has passed; may load code and data of its own. Without it the reply is empty. */
  reply?: (request: InterceptedRequest) => InterceptedReply | Promise<InterceptedReply>;
}

interface FieldError {
  code: string;
  fieldPath: string;
}

/** Thrown while a reply is made: the platform refuses, with a code that the error texts know. */
export class Refusal extends Error {
  constructor(
    readonly code: string,
    readonly status = 400,
    readonly fieldErrors: readonly FieldError[] | null = null,
  ) {
    super(code);
  }

  get reply(): Required<InterceptedReply> {
    const { code, status, fieldErrors } = this;
    return { status, body: { code, fieldErrors, uid: crypto.randomUUID() }, headers: {} };
  }
}

interface Entry extends Registration {
  pattern: RegExp;
}

const doNothing = () => undefined;

let registrations: Entry[] = [];
let onAsked: () => void = doNothing;
let onWritten: () => void = doNothing;

/** Each name in a path stands for one part of it. */
const patternOf = (path: string) =>
  new RegExp(`${path.replace(/[.*+?()[\]{}|\\^$]/g, '\\$&').replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`);

/** Answers requests inside the app, before they reach the network and below the request library's hooks. */
export const interception = {
  register(registration: Registration) {
    registrations.push({ ...registration, pattern: patternOf(registration.path) });
  },
  /** An answer that is still on its way then changes nothing that is kept. */
  removeAll() {
    registrations = [];
    onAsked = doNothing;
    onWritten = doNothing;
  },
  /** Called before every reply is made, so that it tells of what has happened since the last one. */
  beforeAnswering(handler: () => void) {
    onAsked = handler;
  },
  /** Called after every answered request that may have changed something. */
  afterWriting(handler: () => void) {
    onWritten = handler;
  },
};

/** "POST /random/quickpicks" among the switches makes all such requests fail: with that code when it has one. */
const failureByAddress = (verb: string, url: string): Registration['reply'] => {
  const wanted = Object.entries(mobileconfig.dynamicMockLoader).find(([name, value]) => {
    const [, switchedVerb, piece] = /^([A-Z]+) (.+)$/.exec(name) ?? [];
    return value && piece && switchedVerb === verb && url.includes(piece);
  });
  if (!wanted) return undefined;
  const [, code] = wanted;
  return () => (typeof code === 'string' ? new Refusal(code) : new Refusal('SYSTEM_UNAVAILABLE', 500)).reply;
};

const find = (verb: string, path: string) => {
  const fitting = registrations.filter((one) => one.verb === verb && one.pattern.test(path));
  return fitting.find(({ isOn }) => isOn?.()) ?? fitting.find(({ isOn }) => !isOn);
};

/** A part that cannot be decoded is given as it stands. */
const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

const parametersOf = ({ pattern }: Entry, path: string) =>
  Object.fromEntries(Object.entries(pattern.exec(path)?.groups ?? {}).map(([name, text]) => [name, decoded(text)]));

const answer = async (registration: Registration, request: InterceptedRequest): Promise<Required<InterceptedReply>> => {
  const status = registration.status ?? 200;
  try {
    onAsked();
    return { status, body: '', headers: {}, ...(await registration.reply?.(request)) };
  } catch (error) {
    if (error instanceof Refusal) return error.reply;
    console.error(`[offline platform] ${request.verb} failed`, error);
    return new Refusal('SYSTEM_UNAVAILABLE', 500).reply;
  } finally {
    if (request.verb !== 'GET') onWritten();
  }
};

const headerLines = (headers: Record<string, string>) =>
  Object.entries({ 'Content-Type': 'text/json', ...headers })
    .map(([name, value]) => `${name}: ${value}`)
    .join('\r\n');

/** The app's own files are relative; only what was meant for a server is worth a line. */
const logMissing = (verb: string, url: string) => {
  if (mobileconfig.debugMode && registrations.length && /^https?:/.test(url)) {
    console.warn(`[offline platform] no handler answers ${verb} ${url.replace(/\?.*/, '')}`);
  }
};

$.ajaxTransport('+*', (options) => {
  const verb = (options.type ?? 'GET').toUpperCase();
  const url = options.url ?? '';
  const { pathname, searchParams: query } = new URL(url, document.baseURI);
  const entry = find(verb, pathname);
  const failure = failureByAddress(verb, url);
  if (!entry && !failure) {
    logMissing(verb, url);
    return undefined;
  }

  const { timesOut = false, latency = mobileconfig.mockResponseTime } = failure ? {} : (entry as Entry);
  let isAborted = false;
  return {
    async send(headers, complete) {
      await new Promise((resolve) => setTimeout(resolve, latency));
      if (isAborted) return;
      if (timesOut) return complete(0, 'timeout');
      const body = typeof options.data === 'string' ? options.data : undefined;
      const parameters = entry ? parametersOf(entry, pathname) : {};
      const registration = failure ? { ...(entry as Entry), reply: failure } : (entry as Entry);
      const reply = await answer(registration, { url, verb, query, headers, body, parameters });
      if (isAborted) return;
      const text = typeof reply.body === 'string' ? reply.body : JSON.stringify(reply.body);
      complete(reply.status, reply.status < 300 ? 'success' : 'error', { text }, headerLines(reply.headers));
    },
    abort: () => {
      isAborted = true;
    },
  };
});
