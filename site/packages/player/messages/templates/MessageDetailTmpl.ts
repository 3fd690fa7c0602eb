/*
 * Builds the page of one message, with the heading in place whatever the state. Below it stands a
 * skeleton, an error or the message itself, depending on whether the argument is undefined, null
 * or an object.
 */
import type { InboxNotification } from 'site/externalServices/qb/js/models/NotificationModel';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { html, messageMarkup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { messageTime } from '../utils/messageTime';
import 'site/skin/message.css';

/**
 * The wider type allows a lookup by any channel name; one without a text gives undefined, and the
 * template then shows the name itself.
 */
const channels: Record<string, string | undefined> = common.messageChannels;

/**
 * All fields may be absent. A missing channel becomes an empty text, which keeps the lookup valid
 * and prints nothing.
 */
const MessageTmpl = ({ date, channel = '', subject, body }: Partial<InboxNotification>) => html`
  <article class="card">
    <p class="list__detail"><b>${messageTime(date)}</b> | ${common.messageType} ${channels[channel] ?? channel}</p>
    <h2 class="card__title">${subject}</h2>
    <div class="message">${messageMarkup(body)}</div>
  </article>`;

/** Without a message while it is on its way; null says that it cannot be read. */
export const MessageDetailTmpl = (message: Partial<InboxNotification> | null | undefined) => html`
  <div class="page">
    <h1 class="page__title">${common.messageDetail}</h1>
    ${message === undefined && html`<div class="card" aria-busy="true"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></div>`}
    ${message === null && FailedTmpl(common.messagesFetchError)}
    ${message && MessageTmpl(message)}
  </div>`;
