import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { TermsAndConditionsContentPopupTmpl } from 'site/packages/player/templates/TermsAndConditionsContentPopupTmpl';
import type { Section } from 'site/packages/player/utils/SectionsDocument';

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
    return { 'click .accordion__title': this.toggle };
  }

  override getTemplate() {
    return TermsAndConditionsContentPopupTmpl(this.options.createElTemplateParams);
  }

  toggle({ currentTarget }: ViewEvent) {
    const isOpen = currentTarget.closest('.accordion__item')?.classList.toggle('is-open');
    currentTarget.setAttribute('aria-expanded', String(isOpen));
  }
}
