import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { StandardAccordionBaseTmpl } from 'site/packages/player/templates/StandardAccordionBaseTmpl';
import { AccordionBaseView, type Sections } from './AccordionBaseView';

/** Shows the sections behind their titles; any number may be open. */
export abstract class StandardAccordionBaseView extends AccordionBaseView {
  override events() {
    return { ...super.events(), 'click .accordion__title': this.toggle };
  }

  override getTemplate({ content }: Sections) {
    return StandardAccordionBaseTmpl({ items: content });
  }

  toggle({ currentTarget }: ViewEvent) {
    const isOpen = currentTarget.closest('.accordion__item')?.classList.toggle('is-open');
    currentTarget.setAttribute('aria-expanded', String(isOpen));
  }
}
