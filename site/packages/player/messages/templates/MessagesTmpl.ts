/*
 * Builds the markup of the message list in its stages: a page with an empty place marked
 * data-qb="messages", the placeholder rows that fill it during loading, and the rows or the notice
 * that replace them. MessagesView looks that place up by its attribute, so the two have to agree.
 */
import type { InboxNotification } from 'site/externalServices/qb/js/models/NotificationModel';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { messageTime } from '../utils/messageTime';

export const MessagesTmpl = () => html`
  <div class="page">
    <div data-qb="messages"></div>
  </div>`;

export const MessagesWaitingTmpl = () => html`
  <ul class="list" aria-busy="true">
    ${Array.from({ length: 5 }, () => html`<li><div class="list__row"><span class="list__main"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></span></div></li>`)}
  </ul>`;

/**
 * A row's link names the tab as well as the message. The encoding keeps a slash in an id from
 * adding a segment to the route: tab 'push' and id 'a/b' give #player/messages/push/a%2Fb.
 */
export const MessageRowsTmpl = (messages: readonly Partial<InboxNotification>[], tabId: string) =>
  messages.length
    ? html`
      <ul class="list">
        ${messages.map(
          ({ id = '', subject = '', date }) => html`
            <li>
              <a class="list__row" href="#player/messages/${tabId}/${encodeURIComponent(id)}">
                <span class="list__main"><b class="list__detail">${messageTime(date)}</b><span class="list__title">${subject}</span></span>
                ${icon('chevron-right')}
              </a>
            </li>`,
        )}
      </ul>`
    : html`<p class="empty-state__text" role="status">${common.noResultsFound}</p>`;
