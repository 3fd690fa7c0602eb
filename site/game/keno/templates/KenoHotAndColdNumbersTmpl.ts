/*
 * Renders the hot and the cold numbers as two sections, the second one hidden at first. Each
 * section's button carries the sign and title of the other list; the switching itself is not done
 * here.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/hot-cold.css';

interface HotAndCold {
  hot: readonly string[];
  cold: readonly string[];
}

const lists = {
  Hot: { sign: icon('flame'), title: common.keno.hotNumbers },
  Cold: { sign: icon('snowflake'), title: common.keno.coldNumbers },
};

/** A list, and the control that shows the other one in its place. */
const List = (name: keyof typeof lists, numbers: readonly string[], isShown: boolean) => {
  // The button is named after the list it leads to: the Hot section holds
  // `kenoNumbersTogglerCold`. Its `aria-expanded` also speaks of that other list, so it is "false"
  // there while Cold is hidden.
  const other = name === 'Hot' ? 'Cold' : 'Hot';
  return html`
    <section id="Keno${name}NumbersSection" ${!isShown && html`hidden`}>
      <div class="section-head">
        <h2 class="section-head__title">${lists[name].sign}${lists[name].title}</h2>
        <button type="button" id="kenoNumbersToggler${other}" class="btn btn--light btn--icon" aria-label="${lists[other].title}" aria-expanded="${String(!isShown)}">${lists[other].sign}</button>
      </div>
      <ul class="hot-cold__list">${numbers.map((number) => html`<li>${number}</li>`)}</ul>
    </section>`;
};

/** One list at a time; the hot numbers come first. */
export const KenoHotAndColdNumbersTmpl = ({ hot, cold }: HotAndCold) =>
  html`${List('Hot', hot, true)}${List('Cold', cold, false)}`;
