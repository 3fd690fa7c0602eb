/*
 * Builds the second step of sending a gift: a choice of four fixed amounts and a personal message.
 * Both are filled from the gift model, so an earlier choice and text are kept when the step is
 * drawn again.
 */
import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { html } from 'site/js/utils/common/html';
import { decoded } from 'site/js/utils/common/urls';
import { common } from 'site/nls/i18n';
import { GiftStepsTmpl, TipTmpl } from './GiftStepsTmpl';

/**
 * Whole dollars, while the model counts in cents: 15 is shown as 15 but has the value 1500, and is
 * checked when voucherValue.value is the number 1500. The comparison is strict, so a string "1500"
 * would check nothing, and neither would an amount outside this list, such as 1200. Despite its
 * name, this is not the formatter that GiftFactsTmpl imports.
 */
const dollars = [10, 15, 20, 50];

export const SendGift2Tmpl = ({ attributes: { voucherValue, giftReceiver } }: GavrelVoucherModel) => html`
  ${GiftStepsTmpl(2)}
  <form class="page" novalidate>
    <h2 class="card__title">${common.addAPersonalMessage}</h2>
    <section class="card">
      <div class="card__head">
        <h3>${common.selectGavrelAmount}</h3>
        ${TipTmpl({ title: common.amountInfo, text: common.selectValueOfTheGift, label: common.moreInformationOnGavrelAmount })}
      </div>
      <fieldset class="input-group" data-qb-selector="group-error-container">
        <legend class="sr-only">${common.gavrelAmountOptions}</legend>
        <div class="choices choices--four">
          ${dollars.map(
            (amount) => html`
              <label class="choice"><input type="radio" name="amount" value="${amount * 100}" ${amount * 100 === voucherValue.value && 'checked'}>${common.currencySymbol}${amount}</label>`,
          )}
        </div>
      </fieldset>
    </section>
    <section class="card">
      <div class="card__head">
        <h3><label for="personalMessage">${common.personalMessage}</label></h3>
        ${TipTmpl({
          title: common.personalMessageInfo,
          text: common.addAMessageForTheReceiverMessage,
          label: common.moreInformationOnPersonalMessage,
        })}
      </div>
      <div class="input-group">
        <textarea class="input-group__field" id="personalMessage" name="personalMessage" rows="6" placeholder="Write your message..." aria-label="${common.enterYourPersonalMessage}">${decoded(giftReceiver.message ?? '')}</textarea>
      </div>
    </section>
    <div class="bottom-bar">
      <button type="submit" class="btn btn--primary btn--block">${common.reviewAndSend}</button>
    </div>
  </form>`;
