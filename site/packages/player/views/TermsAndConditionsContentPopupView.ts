/*
 * Shows sections as an accordion inside a popup. It loads nothing itself: the opener passes the
 * items in createElTemplateParams, and they go straight to the template.
 */
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { TermsAndConditionsContentPopupTmpl } from 'site/packages/player/templates/TermsAndConditionsContentPopupTmpl';
import type { Section } from 'site/packages/player/utils/SectionsDocument';
import { toggleSection } from 'site/packages/player/utils/toggleSection';

type TermsOptions = PopupOptionsWith<{ items: Section[] }>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    termsContent: TermsOptions;
  }
}

/** The terms, to be read over the page that asks for their acceptance. */
export class TermsAndConditionsContentPopupView extends BasePopupView<TermsOptions> {
  override popupType = 'plain-white';

  override events() {
    // The same handler serves the accordion pages; it is bound by class, so a title without
    // "accordion__title" would not react.
    return { 'click .accordion__title': toggleSection };
  }

  override getTemplate() {
    return TermsAndConditionsContentPopupTmpl(this.options.createElTemplateParams);
  }
}
