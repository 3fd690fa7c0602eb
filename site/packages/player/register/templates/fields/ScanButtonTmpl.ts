/*
 * Builds the button, found by its id scanId, that offers scanning.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';

export const ScanButtonTmpl = (label: string) =>
  html`<button type="button" id="scanId" class="btn btn--light btn--block">${icon('id-card')}${label}</button>`;
