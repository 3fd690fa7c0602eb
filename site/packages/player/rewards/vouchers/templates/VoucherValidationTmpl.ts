/*
 * Markup of the form in which a voucher's code is typed or a scan is begun. `novalidate` turns off
 * the browser's own checks, as the view brings its rules; those rules and the reading of the value
 * both rely on the field's name, 'code'.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

const texts = common.rewards;

export const VoucherValidationTmpl = () => html`
  <form class="page" novalidate autocomplete="off">
    <h1 class="page__title">${texts.voucherValidation}</h1>
    <button type="button" class="btn btn--light btn--block" data-qb-selector="scanTicketBtn">${icon('scan-barcode')}Add a Ticket</button>
    <section class="card form">
      <p>${texts.voucherValidationText}</p>
      <label class="input-group">
        <span class="input-group__label">${texts.voucherCode}</span>
        <input class="input-group__field" name="code" autocapitalize="characters" autocorrect="off" spellcheck="false" enterkeyhint="go">
      </label>
    </section>
    <div class="bottom-bar"><button type="submit" class="btn btn--primary btn--block">${common.submitCode}</button></div>
  </form>`;
