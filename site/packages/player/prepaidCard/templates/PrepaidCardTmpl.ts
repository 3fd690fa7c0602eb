/*
 * Builds the markup of the page on which a prepaid card's number is scanned or typed and then
 * sent.
 */
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/**
 * The view finds the scan button and the success line by their data-qb values and the input by
 * prepaidCardIDField, so these names change in both places or not at all.
 */
export const PrepaidCardTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${common.prepaidCard}</h1>
    <p class="card" role="status" data-qb="success" hidden>${icon('circle-check')} ${common.prepaidCardSuccess}</p>
    <form class="form" novalidate>
      <div class="card form">
        <h2 class="card__title">${common.prepaidCardHeading}</h2>
        <button type="button" class="btn btn--light btn--block" data-qb="scan">${icon('scan-barcode')} ${common.prepaidCardScan}</button>
        <p class="input-group__hint">${common.prepaidOption}</p>
        ${FieldTmpl({ name: 'prepaidCardIDField', label: common.prepaidCardEnter, inputmode: 'numeric', isLast: true })}
      </div>
      <button type="submit" class="btn btn--primary btn--block">${common.prepaidCardSubmit}</button>
    </form>
  </div>`;
