/*
 * Renders the form for a group's name, both for a new group and for renaming one. The selector on
 * the submit button, addNewGroup or editGroupName, tells a handler which of the two it is.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** Without a name it is asked for a new group's. */
export const MyFavoriteGroupNamePopupTmpl = (name?: string) => {
  // Compared with undefined, so an empty name still counts as renaming.
  const isNew = name === undefined;
  return html`
    <form class="popup__dialog form" novalidate>
      <h2 class="popup__title">${isNew ? common.createGroupNameTitle : common.editGroupNameTitle}</h2>
      <input class="input-group__field" name="editGroupNameField" value="${name}" aria-label="${isNew ? common.createGroupNameLabel : common.editGroupNameLabel}"
        autocomplete="off" autocorrect="off" autocapitalize="off" spellcheck="false" enterkeyhint="done" autofocus>
      <div class="popup__actions">
        <button type="submit" class="btn btn--primary btn--block" data-qb-selector="${isNew ? 'addNewGroup' : 'editGroupName'}">${isNew ? common.createNewGroupButton : common.saveChanges}</button>
        <button type="button" id="confirmPopupCancelButton" class="btn btn--light btn--block">${common.cancel}</button>
      </div>
    </form>`;
};
