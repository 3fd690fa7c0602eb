import { storageOf } from 'site/js/utils/common/store';

export { EVENTS } from './MessageBusEvents';

/**
 * What each topic carries. The owner of a topic declares it where it stands:
 * `declare module 'site/js/utils/messages/MessageBus' { interface Messages { 'popup:openPopup': PopupOpenOptions } }`
 * A topic that stands here with an optional value may be published without one.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the owners of the topics
export interface Messages {}

type Value<T extends string> = T extends keyof Messages ? Messages[T] : undefined;
type Published<T extends string> =
  undefined extends Value<T> ? [params?: Value<T>, queue?: boolean] : [params: Value<T>, queue?: boolean];
export type MessageHandler<T extends string = string> = (params: Value<T>) => void;
// biome-ignore lint/suspicious/noExplicitAny: a list of subscriptions holds handlers of every topic
type AnyHandler = (params: any) => void;

/** `named({ learn })` hears a topic as "learn" on the debug screens: the build keeps only the names of public members. */
export const named = <H extends AnyHandler>(member: Record<string, H>): H => {
  const [[name, handler]] = Object.entries(member) as [[string, H]];
  return Object.defineProperty(handler, 'name', { value: name });
};

interface Subscription {
  topic: string;
  context: unknown;
  handler: AnyHandler;
}

/** Delivers at once, to every subscriber in the order of subscribing; a subscriber may publish in its turn. */
class MessageBus {
  #subscriptions: Subscription[] = [];
  #isListing = false;
  #queue: { topic: string; params: unknown }[] = [];

  /** The same function for the same context is subscribed to a topic once. */
  subscribe<T extends string>(topic: T, context: unknown, handler: MessageHandler<T>) {
    if (!this.#find(topic, handler, context)) {
      this.#subscriptions.push({ topic, context, handler });
      this.#list();
    }
    const queued = this.#queue;
    this.#queue = [];
    for (const message of queued) this.#deliver(message.topic, message.params);
    return this;
  }

  /** Without a context, the function's first subscription to the topic ends. */
  unsubscribe<T extends string>(topic: T, handler: MessageHandler<T>, context?: unknown) {
    const found = this.#find(topic, handler, context);
    if (found) {
      this.#subscriptions = this.#subscriptions.filter((subscription) => subscription !== found);
      this.#list();
    }
    return this;
  }

  /** A queued message is delivered now, and once more at the next subscription to any topic. */
  publish<T extends string>(topic: T, ...[params, queue]: Published<T>) {
    console.log(`[MessageBus] publish for ${topic}`);
    this.#deliver(topic, params);
    if (queue) this.#queue.push({ topic, params });
    return this;
  }

  #find(topic: string, handler: AnyHandler, context: unknown) {
    return this.#subscriptions.find(
      (one) => one.topic === topic && one.handler === handler && (context === undefined || one.context === context),
    );
  }

  #deliver(topic: string, params: unknown) {
    for (const { context, handler } of this.#subscriptions.filter((one) => one.topic === topic)) {
      handler.call(context, params);
    }
  }

  /**
   * The debug screens read from here which functions hear which topics, in the order of subscribing. Written once for
   * all that a new page changes.
   */
  #list() {
    if (this.#isListing) return;
    this.#isListing = true;
    queueMicrotask(() => {
      this.#isListing = false;
      const entries = this.#subscriptions.map(({ topic, handler }) => ({
        topic,
        handler: handler.name.replace(/^bound /, '') || 'Anonymous',
      }));
      try {
        storageOf('sessionStorage')?.setItem('subscribedEvents', JSON.stringify(entries));
      } catch {
        // There is no room: the debug screens go without.
      }
    });
  }
}

export const messagebus = new MessageBus();
