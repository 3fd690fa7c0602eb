/*
 * Offers a set of avatars in a popup, hands the path of the tapped one to `onAnswer` and closes.
 * The two module declarations tie the name `groupAvatar` to these options and to an answer that is
 * a string.
 */
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { type Avatar, AvatarPickerPopupTmpl } from '../templates/AvatarPickerPopupTmpl';

interface AvatarOptions extends PopupOptions {
  avatars: readonly Avatar[];
  /** The path of the one that holds now. */
  value?: string;
  onAnswer?: (path: string) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    groupAvatar: AvatarOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    groupAvatar: string;
  }
}

/** The picture by which a group is known. */
export class AvatarPickerPopupView extends BasePopupView<AvatarOptions> {
  override events() {
    return { 'click [data-qb-selector="groupAvatar"]': this.AvatarSelected };
  }

  override getTemplate() {
    return AvatarPickerPopupTmpl(this.options.avatars, this.options.value);
  }

  AvatarSelected({ currentTarget }: ViewEvent) {
    // The answer goes out before the popup closes. A picture without a `data-value` answers with
    // an empty path.
    this.options.onAnswer?.(currentTarget.dataset.value ?? '');
    this.close();
  }
}
