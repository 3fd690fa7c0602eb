import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { StandardAccordionBaseTmpl } from 'site/packages/player/templates/StandardAccordionBaseTmpl';
import type { SectionsDocument } from 'site/packages/player/utils/SectionsDocument';
import { AccordionBaseView } from './AccordionBaseView';

/** Shows the sections behind their titles; any number may be open. */
export abstract class StandardAccordionBaseView extends AccordionBaseView {
  override events() {
    return { ...super.events(), 'click .accordion__title': this.toggle };
  }

  override getTemplate({ content }: SectionsDocument) {
    return StandardAccordionBaseTmpl({ items: content });
  }

  toggle({ currentTarget }: ViewEvent) {
    const isOpen = currentTarget.closest('.accordion__item')?.classList.toggle('is-open');
    currentTarget.setAttribute('aria-expanded', String(isOpen));
  }
}
