/*
 * Base of the forms for a group's settings, with the two fields that are chosen in a popup instead
 * of typed. Both pickers read the present value through entry, wait for the answer, and stop if
 * there is none or it is the same. Otherwise they update what the player sees and then the named
 * input that holds the value.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { readRecords } from 'site/js/utils/common/records';
import { ask } from 'site/js/utils/messages/ask';
import { FormPageView } from 'site/js/views/FormPageView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import type { Avatar } from '../templates/AvatarPickerPopupTmpl';
import { GroupAvatarTmpl } from '../templates/GroupAvatarTmpl';
import { membersText } from '../templates/GroupFieldsTmpl';
import { avatarUrl } from '../utils/picture';

const texts = common.groupPlay;

/** The settings of a group, new or not. */
export abstract class GroupFormView extends FormPageView {
  /**
   * The wide return type leaves room for a subclass to add handlers of its own.
   */
  override events(): Record<string, () => unknown> {
    return {
      'click #maxMembers': this.showMemberPicker,
      'click [data-qb-selector="groupAvatarPicker"]': this.showgroupAvatarPicker,
    };
  }

  async showMemberPicker() {
    const choices = mobileconfig.numberOFGroupMembers.map((count) => ({
      value: `${count}`,
      label: membersText(count),
    }));
    // Compared as text: the choices carry their counts as strings, and entry returns a string too.
    const value = this.entry('maxMembers');
    const chosen = await this.during(ask('choice', { title: texts.selectNumberOfMembers, choices, value }));
    if (!chosen || chosen === value) return;
    this.$('#maxMembers').text(membersText(Number(chosen)));
    // Setting a value by val fires no event, so input is triggered by hand for whoever listens to
    // the form.
    this.$('[name="maxMembers"]').val(chosen).trigger('input');
  }

  async showgroupAvatarPicker() {
    const value = this.entry('avatarId');
    const chosen = await this.during(this.#askForAvatar(value));
    if (!chosen || chosen === value) return;
    const picture = GroupAvatarTmpl({ url: avatarUrl(chosen), name: this.entry('groupName') });
    setHtml(this.$('[data-qb-selector="selectedGroupAvatar"]'), html`${picture}`);
    this.$('[data-qb-selector="groupAvatarPicker"]').text(texts.chooseDifferentAvatar);
    this.$('[name="avatarId"]').val(chosen).trigger('input');
  }

  protected entry(name: string) {
    // A field that is not on the page reads as an empty string, like one left blank.
    return String(this.$(`[name="${name}"]`).val() ?? '').trim();
  }

  async #askForAvatar(value: string) {
    try {
      const { groupPlayAvatar } = mobileconfig.cms.endPoints;
      const avatars = await externalcontentmanager.getContent(
        groupPlayAvatar,
        ([{ imageList }]) => readRecords<Avatar>(imageList, 'imagePath', 'name'),
        true,
      );
      // The await keeps a failure of the popup inside this try. Like a failed loading of the
      // pictures, it then leads to the alert and to undefined, which the caller takes for no
      // choice.
      return await ask('groupAvatar', { avatars, value });
    } catch {
      this.showAlert(common.generalError, common.failureCallbackGenericMessage);
      return undefined;
    }
  }
}
