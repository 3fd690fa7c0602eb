/*
 * Draws the mark for the player's position on the shop map.
 */
import { html } from 'site/js/utils/common/html';
import { image } from 'site/skin/images';

export const HereTmpl = () => html`<img src="${image('current-position')}" alt="Your Location" width="13" height="13">`;
