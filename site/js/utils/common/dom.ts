import $ from 'jquery';
import type { Markup } from './html';

type Target = Element | JQuery;

/** The page's policy lets no text become elements but what passes here: `Markup`, and XML that stays off the page. */
const policy = window.trustedTypes?.createPolicy('app', { createHTML: (text) => text });
const trusted = (text: string) => (policy?.createHTML(text) ?? text) as string;

const parse = (markup: Markup): DocumentFragment => {
  const template = document.createElement('template');
  // A line break before the first element would stay on the page when that element goes.
  template.innerHTML = trusted(String(markup).trim());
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

/** The first element of the markup, not yet on the page; its pictures load already. */
export const elementFrom = (markup: Markup): HTMLElement => {
  const element = parse(markup).firstElementChild;
  if (!element) throw new Error('The markup holds no element.');
  // WebKit loads no picture of an element that is only adopted.
  return document.importNode(element, true) as HTMLElement;
};

/** XML from outside, to be read and not shown. A missing or broken text gives an empty document. */
export const parseXml = (text: string | null | undefined): XMLDocument => {
  const xml = new DOMParser().parseFromString(trusted(text ?? ''), 'text/xml');
  return xml.querySelector('parsererror') ? document.implementation.createDocument(null, null) : xml;
};

/** What lies under the element takes neither taps nor the focus, until the answer is called. Notices stay in reach. */
export const cover = (element: Element) => {
  let covered = $(element)
    .siblings(':not(#globalMessageBar, #persistentAlert)')
    .filter((_, sibling) => !sibling.inert)
    .prop('inert', true);
  return () => {
    covered.prop('inert', false);
    covered = $();
  };
};
