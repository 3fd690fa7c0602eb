declare module 'backbone' {
  type Handler = (...values: any[]) => void;
  export type Method = 'read' | 'create' | 'update' | 'patch' | 'delete';
  /** What is left of a request that failed; both members are absent when it was never sent. */
  export interface FailedRequest {
    status?: number;
    responseText?: string;
  }
  /** What a request is sent with. */
  export interface RequestOptions extends Omit<JQuery.AjaxSettings, 'success' | 'error' | 'xhr'> {
    /** The body's record, in place of the model's own. */
    attrs?: object;
    /** Replaces the list as a whole, in place of merging the reply into it. */
    reset?: boolean;
    /** False keeps what the reply does not hold. */
    remove?: boolean;
    /** False for a write that is done whatever the reply holds. */
    parse?: boolean;
    /** The request, once it is sent. */
    xhr?: JQuery.jqXHR;
  }
  export interface SyncOptions extends RequestOptions {
    success?(response: unknown, status?: string, request?: JQuery.jqXHR): void;
    error?(request: FailedRequest, status?: string): void;
  }
  export interface ResourceOptions<M> extends RequestOptions {
    success?(resource: M, response: any, options: RequestOptions): void;
    error?(resource: M, request: FailedRequest, options: RequestOptions): void;
  }
  export class Events {
    on(name: string, handler: Handler, context?: object): this;
    off(name?: string | null, handler?: Handler | null, context?: object): this;
    listenTo(source: Events, name: string, handler: Handler): this;
    stopListening(source?: Events, name?: string, handler?: Handler): this;
    trigger(name: string, ...values: unknown[]): this;
  }
  /** What Backbone reads or runs while it constructs is a method here, so that a field, which is set too late, does not compile. */
  export class Model<A extends object = Record<string, unknown>> extends Events {
    constructor(attributes?: Partial<A>, options?: object);
    readonly attributes: A;
    readonly cid: string;
    id?: string | number;
    get idAttribute(): string;
    defaults?(): Partial<A>;
    url(): string;
    /** Base of the address; a record with an id has the id after it. */
    urlRoot?(): string;
    isNew(): boolean;
    parse(reply: unknown, options?: object): Partial<A>;
    sync(method: Method, resource: this, options: SyncOptions): unknown;
    fetch(options?: ResourceOptions<this>): unknown;
    save(attributes?: Partial<A> | null, options?: ResourceOptions<this>): unknown;
    destroy(options?: ResourceOptions<this>): unknown;
    clone(): this;
    clear(options?: object): this;
    get<K extends keyof A & string>(key: K): A[K];
    has(key: keyof A & string): boolean;
    set(attributes: Partial<A>, options?: object): this;
    set<K extends keyof A & string>(key: K, value: A[K], options?: object): this;
    unset(key: keyof A & string): this;
    toJSON(): unknown;
    /** Set up in a constructor, after `super`. */
    initialize?: never;
  }
  export class Collection<M extends Model<any> = Model> extends Events {
    constructor(models?: M[] | object[], options?: object);
    readonly length: number;
    readonly models: M[];
    get model(): new (
      attributes?: any,
      options?: object,
    ) => M;
    url(): string;
    parse(reply: unknown, options?: object): object[];
    /** By which a record of the list is known; one without it may stand there twice. */
    modelId(attributes: object): string | number | null | undefined;
    sync(method: Method, resource: this, options: SyncOptions): unknown;
    fetch(options?: ResourceOptions<this>): unknown;
    toJSON(): unknown;
    add(models: M | object | (M | object)[], options?: object): unknown;
    remove(models: M | M[], options?: object): unknown;
    set(models: M[] | object | null | undefined, options?: object): unknown;
    /** Takes the first out of the list. */
    shift(): M | undefined;
    at(index: number): M | undefined;
    get(id: string | number): M | undefined;
    reset(models?: M[] | object[]): M[];
    /** Fills the list from a reply. */
    reset(reply: object, options: { parse: true }): M[];
    /** Makes each record that joins the list; a `false` one is left out. */
    _prepareModel(record: M | object, options?: object): M | false;
    initialize?: never;
  }
  export class View<M extends Model<any> | undefined = undefined> extends Events {
    constructor(options?: { model?: M; el?: HTMLElement });
    readonly el: HTMLElement;
    readonly $el: JQuery;
    readonly cid: string;
    readonly model: M;
    tagName?(): string;
    className?(): string;
    attributes?(): Record<string, string>;
    events?(): Record<string, (event: any) => void>;
    $(selector: string): JQuery;
    render(): this;
    delegateEvents(): this;
    undelegateEvents(): this;
    remove(): this;
    initialize?: never;
  }
  export function sync(method: Method, resource: Model<any> | Collection<any>, options: SyncOptions): JQuery.jqXHR;
  /** The part of the address after "#", and the routes that answer to it: the one added last is tried first. */
  export class History extends Events {
    readonly fragment: string;
    /** The routes, in the order in which they are tried. */
    handlers: object[];
    /** The one in the address. */
    getFragment(fragment?: string): string;
    start(options?: { silent?: boolean }): boolean;
    stop(): void;
    navigate(fragment: string, options?: { trigger?: boolean; replace?: boolean }): boolean | undefined;
    /** Runs the route of the fragment; false when none answers to it. */
    loadUrl(fragment?: string): boolean;
  }
  export class Router extends Events {
    constructor(options?: object);
    /** Read while Backbone constructs: name the handlers by reference. */
    routes?(): Record<string, (...values: any[]) => void>;
    route(pattern: string, handler: (...values: any[]) => void): this;
    initialize?: never;
  }
  const Backbone: {
    Router: typeof Router;
    History: typeof History;
    history: History;
    Model: typeof Model;
    Collection: typeof Collection;
    View: typeof View;
    sync: typeof sync;
  };
  export default Backbone;
}
