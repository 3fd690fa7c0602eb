/*
 * Translates commands made for the web library into calls of a native client. executeCommand takes
 * the first record among the arguments as the fields and lets the command's name decide the calls;
 * #forward sets dimensions and metrics before the hit goes out. The client's answers are logged
 * and change nothing.
 */
import type { Command } from 'site/js/analytics/CommonCommands';
import type { AnalyticsAnswers, AnalyticsSdk } from 'site/js/native/shell';
import { TrackerPlugin } from './TrackerPlugin';

type Fields = Record<string, unknown>;

const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

const answers: AnalyticsAnswers = [
  (result) => console.log('[GAnalyticsSDKPlugin] GAnalyticsSDKPlugin Success: ', result),
  (reason) => console.log('[GAnalyticsSDKPlugin] GAnalyticsSDKPlugin Error: ', reason),
];

/** Turns the web library's commands into calls of the phone's client. What that has no call for is left out. */
export class GAnalyticsSDKPlugin extends TrackerPlugin<AnalyticsSdk> {
  protected executeCommand([name, ...args]: Command) {
    // The record has no fixed place among the arguments, and some commands have none; {} lets the
    // branches run without one.
    const fields = args.find(isFields) ?? {};
    if (name === 'create') {
      this.client.setTrackingId(String(args[0]), ...answers);
      this.client.setClientId(String(fields.clientId), ...answers);
    } else if (name === 'set') {
      // ['set', 'appName', ...] holds no record, so nothing is forwarded for it.
      this.#forward(fields);
    } else if (name === 'send') {
      this.#send(args, fields);
    } else if (name === 'ecommerce:addTransaction') {
      const { id, affiliation, revenue } = fields;
      this.#forward(fields);
      this.client.sendHit({ type: 'transaction', id, affiliation, revenue: Number(revenue) }, ...answers);
    } else if (name === 'ecommerce:addItem') {
      const { id, name, sku, category, price, quantity } = fields;
      this.#forward(fields);
      this.client.sendHit(
        { type: 'item', id, name, sku, category, price: Number(price), quantity: Number(quantity) },
        ...answers,
      );
    }
  }

  /**
   * A 'screenview' matches neither branch, so a page reaches the client once, through its page
   * view.
   */
  #send([hitType, category, action, label, value]: unknown[], fields: Fields) {
    if (hitType === 'pageview') {
      this.#forward(fields);
      this.client.sendAppView(String(fields.page), ...answers);
    } else if (hitType === 'event') {
      this.#forward(fields);
      // The menu events have { nonInteraction: 1 } in the label's place, which gives ''.
      const labelText = typeof label === 'string' ? label : '';
      // '12.5' becomes 12.5; a missing value gives NaN and so 0.
      this.client.sendEvent(String(category), String(action), labelText, Number(value) || 0, ...answers);
    }
  }

  /** The client takes "dimension10" and "metric1" by their numbers, ahead of the hit that they belong to. */
  #forward(fields: Fields) {
    for (const [field, value] of Object.entries(fields)) {
      // 'dimension10' gives kind 'dimension' and index '10'. A field such as 'page' does not
      // match, which leaves kind undefined and skips it.
      const [, kind, index] = /^(dimension|metric)([1-9]\d*)$/.exec(field) ?? [];
      if (kind === 'dimension') this.client.setCustomDimension(Number(index), value, ...answers);
      if (kind === 'metric') this.client.setCustomMetric(Number(index), Number(value), ...answers);
    }
  }
}
