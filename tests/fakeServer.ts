import $ from 'jquery';
import { onTestFinished } from 'vitest';

interface SentRequest {
  method: string;
  /** As the caller built it, without the cache-buster. */
  url: string;
  headers: Record<string, string>;
  /** Read from JSON where it is JSON. */
  body: unknown;
}

export interface FakeReply {
  /** 200 when absent; 0 stands for a connection that broke. */
  status?: number;
  /** Sent as JSON, a text as it stands. */
  body?: unknown;
  headers?: Record<string, string>;
}

type Answer = FakeReply | ((request: SentRequest) => FakeReply | Promise<FakeReply>);

/** Replies by verb and the address's end: `{ 'GET /userinfo.do': { body: { firstName: 'Ann' } } }` */
export type FakeReplies = Record<string, Answer>;

class Server {
  readonly requests: SentRequest[] = [];
  constructor(public replies: FakeReplies) {}

  /** The requests in short: "GET userinfo.do". */
  get sent() {
    return this.requests.map(({ method, url }) => `${method} ${/[^/?]*(?=\?|$)/.exec(url)?.[0]}`);
  }
}

let current: Server | undefined;

const parsed = (data: unknown) => {
  try {
    return JSON.parse(String(data));
  } catch {
    return data;
  }
};

const answerOf = ({ replies }: Server, { method, url }: SentRequest): Answer => {
  const path = url.split('?')[0] ?? '';
  const name = Object.keys(replies).find((key) => {
    const [verb, end = ''] = key.split(' ');
    return verb === method && (path.endsWith(end) || url.endsWith(end));
  });
  return (name && replies[name]) || { status: 404, body: `No reply for ${method} ${url}` };
};

$.ajaxTransport('+*', (options, original) => {
  const server = current;
  if (!server) return undefined;
  return {
    async send(headers, complete) {
      const request = {
        method: (options.type ?? 'GET').toUpperCase(),
        url: original.url ?? options.url ?? '',
        headers: headers as Record<string, string>,
        body: parsed(options.data),
      };
      server.requests.push(request);
      const answer = answerOf(server, request);
      const {
        status = 200,
        body = '',
        headers: sent = {},
      } = await (typeof answer === 'function' ? answer(request) : answer);
      const lines = Object.entries(sent).map(([name, value]) => `${name}: ${value}\r\n`);
      const text = typeof body === 'string' ? body : JSON.stringify(body);
      complete(status, status < 400 && status ? 'success' : 'error', { text }, lines.join(''));
    },
    abort: () => undefined,
  };
});

/**
 * Answers every request until the test is over, and keeps them in the order in which they were sent.
 * Change `replies` to answer otherwise later on.
 */
export const fakeServer = (replies: FakeReplies = {}): Server => {
  const server = new Server(replies);
  current = server;
  onTestFinished(() => {
    current = undefined;
  });
  return server;
};
