import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';

/** In the place of plays, where there are none: whoever shows it offers games at the tap of its button. */
export const NoPlaysTmpl = (text: string, label = common.playNow) => html`
  <section class="empty-state">
    <img class="empty-state__picture" src="${image('playslips-empty')}" alt="">
    <p class="empty-state__text">${text}</p>
    <button type="button" class="btn btn--gold" data-qb-selector="showAllGamesPopup">${label}</button>
  </section>`;
