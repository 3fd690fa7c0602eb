import { html } from 'site/js/utils/common/html';
import { Part, Sample } from './SampleTmpl';

/** Each button puts its question; the answer stands below them. */
export const PopupsTmpl = (names: string[]) =>
  Part(
    'Questions',
    Sample(
      "await ask('choice' | 'dateRange' | 'confirm', question)",
      html`
        <div class="styleguide__row">
          ${names.map((name) => html`<button type="button" class="btn btn--light btn--small" data-question="${name}">${name}</button>`)}
        </div>
        <output data-qb-selector="answer"></output>`,
    ),
  );
