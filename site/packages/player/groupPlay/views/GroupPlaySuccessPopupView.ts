/*
 * Tells the player that the group purchase went through, with one of two texts.
 */
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import {
  GroupPlaySuccessPopupTmpl,
  type GroupSuccess,
  joinGroupSuccessPopupTmpl,
} from '../templates/GroupPlaySuccessPopupTmpl';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    groupSuccess: PopupOptionsWith<GroupSuccess>;
  }
}

/** A group was made, or joined, and paid for. */
export class GroupPlaySuccessPopupView extends BasePopupView<PopupOptionsWith<GroupSuccess>> {
  override popupType = 'centered';

  override getTemplate() {
    // The joinGroup flag decides: set, as JoinGroupView does, it gives the text for a new member,
    // otherwise the one for a newly made group.
    const { createElTemplateParams: success } = this.options;
    return success.joinGroup ? joinGroupSuccessPopupTmpl(success) : GroupPlaySuccessPopupTmpl(success);
  }
}
