import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';

type Verb = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** A request as the service client built it. */
export interface InterceptedRequest {
  url: string;
  verb: string;
  /** Absent for reads. */
  body?: string;
  /** What the address pattern's groups caught, by the registration's `parameters`; not decoded. */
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
  /** A pattern is searched in the address, a text must equal it. */
  url: RegExp | string;
  status?: number;
  latency?: number;
  parameters?: readonly string[];
  /** The request fails as timed out instead of being answered. */
  timesOut?: boolean;
  /** Runs when the latency has passed. Without it the reply is empty. */
  reply?: (request: InterceptedRequest) => InterceptedReply;
}

let registrations: Registration[] = [];

/** Answers requests inside the app, before they reach the network and below the request library's hooks. */
export const interception = {
  register(registration: Registration) {
    registrations.push(registration);
  },
  removeAll() {
    registrations = [];
  },
};

const fits = ({ url: wanted }: Registration, url: string) =>
  typeof wanted === 'string' ? wanted === url : url.search(wanted) >= 0;

const parametersOf = ({ url: pattern, parameters = [] }: Registration, url: string) => {
  const groups = (parameters.length && url.match(pattern)) || [];
  return Object.fromEntries(parameters.map((name, index) => [name, groups[index + 1]]));
};

const answer = (registration: Registration, request: InterceptedRequest): Required<InterceptedReply> => {
  const status = registration.status ?? 200;
  try {
    return { status, body: '', headers: {}, ...registration.reply?.(request) };
  } catch (error) {
    console.error(`[offline platform] ${request.verb} failed`, error);
    return { status: 500, body: { code: 'SYSTEM_UNAVAILABLE' }, headers: {} };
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

$.ajaxTransport('+*', (options, original) => {
  const verb = (options.type ?? 'GET').toUpperCase();
  const url = original.url ?? options.url ?? '';
  const registration = registrations.find((one) => one.verb === verb && fits(one, url));
  if (!registration) {
    logMissing(verb, url);
    return undefined;
  }

  let timer = 0;
  return {
    send(_headers, complete) {
      timer = window.setTimeout(() => {
        if (registration.timesOut) return complete(0, 'timeout');
        const body = typeof options.data === 'string' ? options.data : undefined;
        const parameters = parametersOf(registration, url);
        const reply = answer(registration, { url, verb, body, parameters });
        const text = typeof reply.body === 'string' ? reply.body : JSON.stringify(reply.body);
        complete(reply.status, reply.status < 300 ? 'success' : 'error', { text }, headerLines(reply.headers));
      }, registration.latency ?? mobileconfig.mockResponseTime);
    },
    abort: () => clearTimeout(timer),
  };
});
