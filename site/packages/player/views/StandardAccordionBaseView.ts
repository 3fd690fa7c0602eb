import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { StandardAccordionBaseTmpl } from 'site/packages/player/templates/StandardAccordionBaseTmpl';
import { AccordionBaseView } from './AccordionBaseView';

/** Shows the sections behind their titles; any number may be open. */
export abstract class StandardAccordionBaseView extends AccordionBaseView {
  abstract readonly title: string;

  override events() {
    return { ...super.events(), 'click .accordion__title': this.toggle };
  }

  override getTemplate() {
    return StandardAccordionBaseTmpl({ title: this.title, items: this.data.content ?? [] });
  }

  toggle({ currentTarget }: ViewEvent) {
    const isOpen = currentTarget.closest('.accordion__item')?.classList.toggle('is-open');
    currentTarget.setAttribute('aria-expanded', String(isOpen));
  }
}
