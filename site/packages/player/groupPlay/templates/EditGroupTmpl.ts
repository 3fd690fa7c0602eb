/*
 * Draws the form for a group that exists, filled from its model. It offers only the shared group
 * fields; of these, groupName is the one that GroupEditValidator has rules for.
 */
import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { GroupFieldsTmpl } from './GroupFieldsTmpl';

const texts = common.groupPlay;

export const EditGroupTmpl = (group: GroupModel) => html`
  <form class="page" data-qb-selector="groupEditForm" novalidate>
    <section class="card form">
      <h2 class="card__title">${texts.groupDetails}:</h2>
      ${GroupFieldsTmpl({ name: group.get('name'), maxMembers: group.get('maxMembers'), avatarId: group.get('avatarId') })}
    </section>
    <button type="submit" class="btn btn--primary btn--block" data-qb-selector="saveGroupDetails">${texts.saveChanges}</button>
  </form>`;
