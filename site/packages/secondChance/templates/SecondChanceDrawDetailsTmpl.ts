/*
 * Draws the page of a single draw. The caller picks the facts and the button's text, so the same
 * layout can serve different kinds of draws.
 */
import { html } from 'site/js/utils/common/html';
import 'site/skin/second-chance.css';

/**
 * The label comes without a colon, since the template adds one. A fact whose value is null or
 * undefined still gets its row.
 */
export type Fact = readonly [label: string, value: string | number | null | undefined];

interface DrawDetails {
  name: string | null;
  prize: Fact;
  facts: readonly Fact[];
  /**
   * Only the text changes with the caller; the button's mark stays `detailsAction`.
   */
  button: string;
}

export const SecondChanceDrawDetailsTmpl = ({ name, prize, facts, button }: DrawDetails) => html`
  <div class="page">
    <section class="card second-chance__details">
      <h1>${name}</h1>
      <p>${prize[0]}: <b class="second-chance__prize">${prize[1]}</b></p>
      <dl class="facts">
        ${facts.map(([label, value]) => html`<div><dt>${label}:</dt><dd>${value}</dd></div>`)}
      </dl>
    </section>
    <div class="bottom-bar">
      <button type="button" class="btn btn--gold btn--block" data-qb-selector="detailsAction">${button}</button>
    </div>
  </div>`;
