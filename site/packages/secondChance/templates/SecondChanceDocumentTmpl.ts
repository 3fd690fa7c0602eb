/*
 * Draws a page of text in two steps: first the title above a card of placeholders, then the text
 * itself, as an opening part and titled sections.
 */
import { html, markupOf } from 'site/js/utils/common/html';
import type { Section } from 'site/packages/player/utils/SectionsDocument';

/** Texts are markup, written with entities. */
export interface SecondChanceText {
  /**
   * Stands above the questions when both are given.
   */
  content?: string;
  /** Questions with their answers. */
  items?: readonly Section[];
}

export const SecondChanceDocumentTmpl = ({ title }: { title: string }) => html`
  <div class="page">
    <h1 class="page__title">${title}</h1>
    <section class="card document" data-qb="document">
      <span class="skeleton skeleton--title"></span>
      <span class="skeleton skeleton--text"></span>
      <span class="skeleton skeleton--text"></span>
      <span class="skeleton skeleton--text"></span>
    </section>
  </div>`;

/**
 * Either part may be missing; `items` then counts as an empty list. `markupOf` lets the tags and
 * entities in the texts take effect.
 */
export const SecondChanceTextTmpl = ({ content, items = [] }: SecondChanceText) => html`
  ${content !== undefined && markupOf(content)}
  ${items.map(({ title, body }) => html`<section class="document__section"><h2>${title}</h2>${markupOf(body)}</section>`)}`;
