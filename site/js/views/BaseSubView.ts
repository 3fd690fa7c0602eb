import type { Model } from 'backbone';
import { CommonBaseView } from './CommonBaseView';

/** A part of a page with handlers of its own; the page that makes it also ends it with `remove`. */
export class BaseSubView<
  // biome-ignore lint/suspicious/noExplicitAny: a view takes any model
  M extends Model<any> | undefined = undefined,
> extends CommonBaseView<M> {
  override remove(): this {
    this.unsubscribeMessageBusEvents();
    this.$clear();
    return super.remove();
  }
}
