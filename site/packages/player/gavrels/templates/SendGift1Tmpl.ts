/*
 * Builds the first step of sending a gift: the receiver's name, and an email address or a phone
 * number. The fields are filled from the receiver passed in, so details entered earlier are there
 * again when the player comes back to change them. The form only collects; nothing here checks the
 * input.
 */
import type { GavrelVoucher } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { html } from 'site/js/utils/common/html';
import { decoded } from 'site/js/utils/common/urls';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { GiftStepsTmpl, TipTmpl } from './GiftStepsTmpl';
import 'site/skin/gift.css';
import 'site/skin/or.css';

/**
 * The kind is added to the label because both buttons show the same icon: without it a screen
 * reader would announce the email and the phone button alike. The action becomes the
 * data-qb-selector, so the two can also be told apart in code.
 */
const ContactsButton = (action: string, kind: string) => html`
  <button type="button" class="input-group__reveal" data-qb-selector="${action}" aria-label="${`${common.openContacts}: ${kind}`}">${icon('user')}</button>`;

/**
 * With novalidate the browser does not check the fields on submit, not even the one of type email,
 * so the rules have to be applied by whoever handles the form. The names receiverName,
 * receiverEmail and receiverNumber are the keys under which the gift data is set, so renaming a
 * field here breaks that link. Without contacts both pick buttons are left out.
 */
export const SendGift1Tmpl = (
  { name, email, phoneNumber }: GavrelVoucher['giftReceiver'],
  /** Whether the phone lets the player pick one. */
  hasContacts: boolean,
) => html`
  ${GiftStepsTmpl(1)}
  <form class="page" novalidate>
    <h2 class="card__title">${common.contactDetailsAndAmount}</h2>
    <section class="card form">
      <div class="card__head">
        <h3>${common.sendAnGavrelTo}</h3>
        ${TipTmpl({
          title: common.sendAnGavrelInfo,
          text: common.fillTheFormWithANameAndAnEmailAddresMessage,
          label: common.moreInformationOnSendAnGavrel,
        })}
      </div>
      <div class="input-group">
        <label class="input-group__label" for="receiverName">${common.namePlaceHolder}</label>
        <input class="input-group__field" id="receiverName" name="receiverName" value="${decoded(name ?? '')}" aria-label="${common.enterReceiverName}"
          autocomplete="off" autocorrect="off" autocapitalize="words" spellcheck="false" enterkeyhint="next">
      </div>
      <div class="input-group">
        <label class="input-group__label" for="receiverEmail">${common.emailInfo}</label>
        <div class="${hasContacts && 'input-group__box'}">
          <input class="input-group__field" id="receiverEmail" name="receiverEmail" type="email" value="${email}" placeholder="${common.enterAnEmailAddress}" aria-label="${common.enterAnEmailAddress}"
            autocomplete="off" autocorrect="off" autocapitalize="off" spellcheck="false" enterkeyhint="next">
          ${hasContacts && ContactsButton('pickEmail', common.emailInfo)}
        </div>
      </div>
      <p class="or">${common.or.toUpperCase()}</p>
      <div class="input-group">
        <label class="input-group__label" for="receiverNumber">${common.phoneNumber}</label>
        <div class="gift-number ${hasContacts && 'input-group__box'}">
          <span class="gift-number__prefix">${common.plusOne}</span>
          <input class="input-group__field" id="receiverNumber" name="receiverNumber" type="tel" value="${phoneNumber}" placeholder="XXX-XXX-XXXX" aria-label="${common.enterAValidPhoneNumber}"
            autocomplete="off" enterkeyhint="go">
          ${hasContacts && ContactsButton('pickNumber', common.phoneNumber)}
        </div>
      </div>
    </section>
    <div class="bottom-bar">
      <button type="submit" class="btn btn--primary btn--block">${common.next}</button>
    </div>
  </form>`;
