/*
 * Builds the markup of a popup in which one value is picked from a list. The rows are made apart
 * from the frame: what ChoiceRowsTmpl returns is passed to ChoicePopupTmpl as `rows`, so a list
 * can be drawn anew without its dialog.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export interface Choice {
  value: string;
  label: string;
  /** Beside the label, such as a game's logo. */
  picture?: Markup;
}

/**
 * The present choice is found by strict equality, so without `present` no row is marked unless a
 * value matches it.
 */
export const ChoiceRowsTmpl = (choices: readonly Choice[], present?: string) => html`
  ${choices.map(({ value, label, picture }) => {
    const isPresent = value === present;
    return html`
      <li>
        <button type="button" class="list__row" data-value="${value}" aria-pressed="${String(isPresent)}">
          ${picture}<span class="list__main">${label}</span>${isPresent && icon('circle-check')}
        </button>
      </li>`;
  })}`;

/**
 * The status line starts empty, so a text written into it later is announced by screen readers.
 */
export const ChoicePopupTmpl = ({ title, rows, isSearched }: { title: string; rows: Markup; isSearched: boolean }) => {
  const Title = html`<h3 class="popup__title">${title}</h3>`;
  return html`
    <div class="popup__dialog">
      ${
        isSearched
          ? html`
              <div class="popup__head">
                ${Title}
                <input type="search" class="input-group__field" placeholder="${common.search}" aria-label="${common.search}" enterkeyhint="search">
              </div>`
          : Title
      }
      <ul class="list popup__list">${rows}</ul>
      <p class="popup__text" role="status"></p>
    </div>`;
};
