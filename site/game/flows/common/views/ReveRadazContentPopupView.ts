/*
 * Hands the sections given by the opener to the template; all behaviour comes from the base popup.
 */
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { ReveRadazContentPopupTmpl, type ReveRadazSections } from '../templates/ReveRadazContentPopupTmpl';

/**
 * Adds the popup's option type to the shared interface, for type checking alone.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    reveRadazContent: PopupOptionsWith<ReveRadazSections>;
  }
}

/** Explains the Vexa Match add-on. */
export class ReveRadazContentPopupView extends BasePopupView<PopupOptionsWith<ReveRadazSections>> {
  override getTemplate() {
    return ReveRadazContentPopupTmpl(this.options.createElTemplateParams);
  }
}
