/*
 * Builds the fields of the account step as a run of cards, from username to terms. It keeps no
 * state: the one input, the key of the security question, passes untouched to SecurityTmpl, which
 * derives from it both the text shown and whether the answer can be typed.
 */
import { FieldTmpl, RadioFieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { CardTmpl } from './fields/CardTmpl';
import { SecurityTmpl } from './fields/SecurityTmpl';
import { TermsTmpl } from './fields/TermsTmpl';

/**
 * Without a question the answer field comes out disabled. The loyalty values 444 and 333 and their
 * labels are repeated in RegisterConfirmTmpl, so change both together. An unticked marketing box
 * is simply absent from submitted form data.
 */
export const AccountInfoTmpl = ({ question }: { question?: string }) => html`
  ${CardTmpl({
    fields: FieldTmpl({
      name: 'username',
      label: common.usernameStar,
      placeholder: common.usernamePlaceholder,
      inputmode: 'email',
      autocomplete: 'username',
    }),
  })}
  ${CardTmpl({
    heading: common.referFriend,
    tip: { title: common.registrationReferTokenHeader, body: common.registrationReferToken },
    fields: FieldTmpl({ name: 'referToken', label: common.referFriendPromoId }),
  })}
  ${SecurityTmpl({ question })}
  ${CardTmpl({
    heading: common.selectLoyaltyProgram,
    tip: { title: common.registrationLoyaltyHeader, body: common.registrationLoyalty },
    fields: RadioFieldTmpl({
      name: 'loyalty',
      label: common.registrationLoyaltyHeader,
      choices: [
        { value: '444', label: common.loyalty },
        { value: '333', label: common.loyaltyNoFinance },
      ],
    }),
  })}
  ${CardTmpl({
    heading: common.notifications,
    fields: html`<label class="checkbox"><input type="checkbox" name="marketing" value="marketing"><span class="checkbox__text">${common.lotterySpecialOfferMsg}.</span></label>`,
  })}
  ${TermsTmpl()}`;
