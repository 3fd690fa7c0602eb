import { html, type Markup, t } from 'site/js/utils/common/html';
import * as drawings from './drawings';

export type IconName = keyof typeof drawings;

export const iconNames = Object.keys(drawings) as IconName[];

/** An icon of `drawings.ts`; without a label it is decoration that screen readers pass over. */
export const icon = (name: IconName, label?: string): Markup => {
  // biome-ignore lint/performance/noDynamicNamespaceImportAccess: the list holds only what is used
  const drawing = drawings[name];
  const attributes = label === undefined ? html`aria-hidden="true"` : html`role="img" aria-label="${label}"`;
  return html`<svg class="icon" ${attributes} ${t(drawing.slice(drawing.indexOf('xmlns')))}`;
};
