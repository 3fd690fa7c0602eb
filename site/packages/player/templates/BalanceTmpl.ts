import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** In cents. */
export const BalanceTmpl = (balance: number) => html`
  <div class="page">
    <h1 class="page__title">${common.yourBalance}</h1>
    <p class="card"><b class="card__title">${dollars(balance)}</b></p>
    <a class="btn btn--primary btn--block" href="#player/managewinnings">${common.collectYourWinnings}</a>
  </div>`;
