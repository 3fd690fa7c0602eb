/*
 * Tells the player that the gift has been sent and offers three ways on, each a button with its
 * target in data-route: another gift, the gifts' page or the home page. It takes no gift, so it
 * shows no details.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const SentGiftConfirmationTmpl = () => html`
  <div class="popup__dialog">
    <span class="popup__icon">${icon('info')}</span>
    <h3 class="popup__title">${common.yourGavrelHasBeenSent}</h3>
    <p class="popup__text">${common.donTForgetYouCanCheckTheStatusOrYourGavrelInTheSentGavrelSectionOfTheGavrelPage}</p>
    <div class="popup__actions">
      <button type="button" class="btn btn--primary btn--block" data-route="#gavrels/send">${common.sendAnotherGavrel}</button>
      <button type="button" class="btn btn--light btn--block" data-route="#gavrels">${common.backToGavrelPage}</button>
      <button type="button" class="btn btn--text btn--block" data-route="#">${common.backToHomepage}</button>
    </div>
  </div>`;
