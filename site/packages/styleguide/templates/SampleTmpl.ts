import { html, type Markup } from 'site/js/utils/common/html';

/** A block in its states, below the class names that make it. */
export const Sample = (names: string, ...states: Markup[]) => html`
  <figure class="styleguide__sample">
    <figcaption><code>${names}</code></figcaption>
    ${states}
  </figure>`;

export const Part = (title: string, ...samples: Markup[]) => html`
  <section class="styleguide__part">
    <h2>${title}</h2>
    ${samples}
  </section>`;
