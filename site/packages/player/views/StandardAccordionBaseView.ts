/*
 * Adds opening and closing by click to the accordion base view, and draws only the content list of
 * the document.
 */
import { StandardAccordionBaseTmpl } from 'site/packages/player/templates/StandardAccordionBaseTmpl';
import type { SectionsDocument } from 'site/packages/player/utils/SectionsDocument';
import { toggleSection } from 'site/packages/player/utils/toggleSection';
import { AccordionBaseView } from './AccordionBaseView';

/** Shows the sections behind their titles; any number may be open. */
export abstract class StandardAccordionBaseView extends AccordionBaseView {
  override events() {
    // The inherited events are spread in first, so they stay bound next to the click on a title.
    return { ...super.events(), 'click .accordion__title': toggleSection };
  }

  override getTemplate({ content }: SectionsDocument) {
    return StandardAccordionBaseTmpl({ items: content });
  }
}
