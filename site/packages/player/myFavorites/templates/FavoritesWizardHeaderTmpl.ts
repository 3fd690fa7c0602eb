/*
 * Renders a group's name with the plays, draws and amount beneath it. The amount comes as finished
 * text, so the caller has to format it.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/wager-strip.css';

interface FavoriteStrip {
  favGroupName: string;
  plays: number;
  draws?: number;
  amount: string;
}

export const FavoritesWizardHeaderTmpl = ({ favGroupName, plays, draws, amount }: FavoriteStrip) => html`
  <p class="wager-strip__name">${favGroupName}</p>
  <p class="wager-strip__facts">
    <span>${common.plays}: <b>${plays}</b></span>
    <span>${common.draws}: <b>${draws}</b></span>
    <span>${common.amount}: <b>${amount}</b></span>
  </p>`;
