import { html, markupOf } from 'site/js/utils/common/html';
import type { Section } from 'site/packages/player/utils/SectionsDocument';
import { icon } from 'site/skin/icons';

/** Titles that open and close what they stand for; the first is open. */
export const StandardAccordionBaseTmpl = ({ items }: { items: Section[] }) => html`
  <div class="accordion">
    ${items.map((item, index) => {
      const isOpen = index === 0;
      return html`
        <section class="accordion__item ${isOpen && 'is-open'}">
          <h2>
            <button type="button" class="accordion__title" aria-expanded="${String(isOpen)}" aria-controls="section${index}">
              <span>${item.title}</span>${icon('chevron-down')}
            </button>
          </h2>
          <div id="section${index}" class="accordion__body document">${markupOf(item.body)}</div>
        </section>`;
    })}
  </div>`;
