// biome-ignore lint/suspicious/noExplicitAny: wraps handlers of any kind
type Handler = (this: any, ...values: any[]) => unknown;

/** Ignores taps while what the last one started is still running. */
export const dclick = <H extends Handler>(handler: H) => {
  let busy = false;
  return function (this: ThisParameterType<H>, ...values: Parameters<H>): ReturnType<H> | undefined {
    if (busy) return undefined;
    const result = handler.apply(this, values) as ReturnType<H>;
    if (result instanceof Promise) {
      busy = true;
      const end = () => {
        busy = false;
      };
      result.then(end, end);
    }
    return result;
  };
};

/** Ignores taps that follow another, or the making of the handler, too soon. */
export const dclickTimeout = <H extends Handler>(handler: H, milliseconds = 3000) => {
  let last = Date.now();
  return function (this: ThisParameterType<H>, ...values: Parameters<H>): ReturnType<H> | false {
    const tapped = (values[0] as Partial<Event> | undefined)?.timeStamp !== undefined;
    const soon = tapped && Date.now() - last <= milliseconds;
    if (tapped) last = Date.now();
    return soon ? false : (handler.apply(this, values) as ReturnType<H>);
  };
};
