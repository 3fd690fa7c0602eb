import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { ReveRadazContentPopupTmpl, type ReveRadazSection } from '../templates/ReveRadazContentPopupTmpl';

export interface ReveRadazOptions extends PopupOptions<{ items: readonly ReveRadazSection[] }> {}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    reveRadazContent: ReveRadazOptions;
  }
}

/** Explains the Vexa Match add-on. */
export class ReveRadazContentPopupView extends BasePopupView<ReveRadazOptions> {
  override getTemplate() {
    return ReveRadazContentPopupTmpl(this.options.createElTemplateParams ?? { items: [] });
  }
}
