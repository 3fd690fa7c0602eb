/*
 * Reads the subscriptions noted in session storage and lists the handlers under their topics, as
 * they stand when the page is drawn.
 */
import { html } from 'site/js/utils/common/html';
import { storageOf } from 'site/js/utils/common/store';
import { common } from 'site/nls/i18n';
import { CancelTmpl, DebugPageTmpl } from '../templates/DebugPageTmpl';
import { DebugPageView } from './DebugPageView';

interface Subscription {
  topic: string;
  handler: string;
}

/** Which functions hear which topics of the bus. */
export class SubscribedEventsView extends DebugPageView {
  override getTemplate() {
    // Missing storage or a missing entry gives an empty list.
    const entries: Subscription[] = JSON.parse(storageOf('sessionStorage')?.getItem('subscribedEvents') || '[]');
    const topics = new Set(entries.map(({ topic }) => topic));
    // From A/f, B/g and A/h come the lines "A - f, h" and "B - g", with topics in order of first
    // appearance.
    const heardBy = (topic: string) => entries.filter((one) => one.topic === topic).map(({ handler }) => handler);
    return DebugPageTmpl(
      common.subscribedEvents,
      html`
        <div class="card">
          ${Array.from(topics, (topic) => html`<p><b>${topic} - </b>${heardBy(topic).join(', ')}</p>`)}
          ${topics.size === 0 && html`<p><b>No Event Subscribed</b></p>`}
        </div>
        ${CancelTmpl()}`,
    );
  }
}
