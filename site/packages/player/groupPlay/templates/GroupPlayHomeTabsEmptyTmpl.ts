/*
 * Tells the player that there are no groups and offers to create one. With hasTabs a second button
 * leads to discovering groups. Neither has a handler here, so the code that shows this must attach
 * them by data-qb-selector.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

const texts = common.groupPlay;

/** In the place of a list without groups. */
export const GroupPlayHomeTabsEmptyTmpl = ({ hasTabs }: { hasTabs: boolean }) => html`
  <div class="card empty-state empty-state--part">
    <span class="empty-state__icon">${icon('users')}</span>
    <h2 class="empty-state__title">${texts.noGroupsMessage}</h2>
    <p class="empty-state__text"><i>${texts.noGroupsMessageBottom}</i></p>
    <div data-qb-levels="full">
      <button type="button" class="btn btn--primary" data-qb-selector="createGroupButton">${texts.createAGroup}</button>
    </div>
    ${hasTabs && html`<button type="button" class="btn btn--light" data-qb-selector="discoverGroups">${texts.discoverGroups}</button>`}
  </div>`;
