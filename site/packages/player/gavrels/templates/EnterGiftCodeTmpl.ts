/*
 * Lays out the page on which a player redeems a gift code: an example of how a code looks, one
 * input and the submit button. The stylesheet is imported here, so it comes with the template.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/gift.css';

/**
 * The input takes at most eight characters. Autocorrection and spell checking are off, as they
 * could alter a code. The capitals are only a hint to on-screen keyboards, so the value can still
 * contain small letters.
 */
export const EnterGiftCodeTmpl = () => html`
  <form class="page" novalidate>
    <h1 class="page__title">${t(common.enterGavrelCode)}</h1>
    <div class="card gift-code">
      <p>${common.youGavrelCodeShouldLookLikeThis}:</p>
      <p class="popup__code">${common.gavrelCodeExample}</p>
    </div>
    <div class="card input-group">
      <label class="input-group__label" for="gavrelCode">${common.enterYourCode}</label>
      <input class="input-group__field" id="gavrelCode" name="gavrelCode" maxlength="8" placeholder="${common.gavrelCodePlaceholder}" aria-describedby="gavrelCodeHint"
        autocomplete="off" autocorrect="off" autocapitalize="characters" spellcheck="false" enterkeyhint="go">
      <p class="input-group__hint" id="gavrelCodeHint">${common.youCanEnterTheCodeMessage}</p>
    </div>
    <div class="bottom-bar">
      <button type="submit" class="btn btn--primary btn--block">${common.redeemNow}</button>
    </div>
  </form>`;
