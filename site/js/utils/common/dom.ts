import $ from 'jquery';
import type { Markup } from './html';

type Target = Element | JQuery;

/** The page's policy lets no text become markup but what passes here, and here only `Markup` passes. */
const policy = window.trustedTypes?.createPolicy('app', { createHTML: (text) => text });

const parse = (markup: Markup): DocumentFragment => {
  const template = document.createElement('template');
  // A line break before the first element would stay on the page when that element goes.
  const text = String(markup).trim();
  template.innerHTML = (policy?.createHTML(text) ?? text) as string;
  return template.content;
};

const elementOf = (target: Target): Element | undefined => (target instanceof Element ? target : target[0]);

/** Puts markup in place of what the element holds; handlers and data of the old content are released. */
export const setHtml = (target: Target, markup: Markup) => {
  const element = elementOf(target);
  if (!element) return;
  $(element).empty();
  element.append(parse(markup));
};

/** As `setHtml`, but elements that are the same as before stay: a live region reads out only what is new. */
export const updateHtml = (target: Target, markup: Markup) => {
  const element = elementOf(target);
  if (!element) return;
  const before = [...element.children];
  const after = [...parse(markup).children];
  for (const [index, child] of after.entries()) {
    const old = before[index];
    if (!old) element.append(child);
    else if (!old.isEqualNode(child)) $(old).replaceWith(child);
  }
  $(before.slice(after.length)).remove();
};

export const appendHtml = (target: Target, markup: Markup) => {
  elementOf(target)?.append(parse(markup));
};

/** The first element of the markup, not yet on the page. */
export const elementFrom = (markup: Markup): HTMLElement => {
  const element = parse(markup).firstElementChild;
  if (!element) throw new Error('The markup holds no element.');
  return element as HTMLElement;
};
