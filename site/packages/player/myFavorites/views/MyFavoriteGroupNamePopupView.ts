import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { MyFavoriteGroupNamePopupTmpl } from '../templates/MyFavoriteGroupNamePopupTmpl';

interface GroupNameOptions extends PopupOptions {
  /** The one that the group has now; none for a new group. */
  name?: string;
  onAnswer?: (name: string) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    favoriteGroupName: GroupNameOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    /** Without blanks around it. */
    favoriteGroupName: string;
  }
}

const shortest = 4;
const longest = 20;

/** Asks for the name of a group. Only a new one has to keep to a length. */
export class MyFavoriteGroupNamePopupView extends BasePopupView<GroupNameOptions> {
  override popupType = 'centered';

  override events() {
    return {
      'input [name="editGroupNameField"]': this.check,
      'click #confirmPopupCancelButton': this.closePopup,
    };
  }

  override getTemplate() {
    return MyFavoriteGroupNamePopupTmpl(this.options.name);
  }

  override createEl() {
    super.createEl();
    this.formSubmit('form', this.confirm);
    this.check();
  }

  check() {
    const { length } = this.#name;
    const isAllowed = this.options.name !== undefined || (length >= shortest && length <= longest);
    this.$('[type="submit"]').prop('disabled', !isAllowed);
  }

  confirm() {
    this.options.onAnswer?.(this.#name);
    this.close();
  }

  get #name() {
    return String(this.$('[name="editGroupNameField"]').val()).trim();
  }
}
