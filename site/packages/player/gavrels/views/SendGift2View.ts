/*
 * Takes the amount and the message, adds them to the receiver from the first step and opens the
 * review. Before that, a receiver with an e-mail address is compared with the player's own, so
 * that nobody sends a gift to themselves.
 */
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { common } from 'site/nls/i18n';
import { SendGift2Tmpl } from '../templates/SendGift2Tmpl';
import { reviewGift } from '../utils/sendGift';
import { SendGiftStepView } from './SendGiftStepView';

/**
 * Counted as typed, before `send` encodes the message; encoded, a single space already takes three
 * characters.
 */
const longestMessage = 150;

/** By the platform's record: the address may have changed since the sign-in. */
const isOwnAddress = async (email: string) => {
  const { model: person } = await externalservicemanager.getPlayerPersonalInfo();
  // Without an address on record the left side is undefined, which equals no text, so the gift
  // passes as one for somebody else.
  return person.get('emails')?.PERSONAL?.address?.toLowerCase() === email.toLowerCase();
};

/** How much it is, and what is said with it. */
export class SendGift2View extends SendGiftStepView {
  protected override readonly backUrl = '#gavrels/send';

  override getTemplate() {
    return SendGift2Tmpl(GavrelVoucherServiceManager.getGiftData());
  }

  override formOptions() {
    return {
      showsWhetherValid: true,
      rules: { amount: { required: true }, personalMessage: { maxlength: longestMessage } },
      messages: { personalMessage: { maxlength: common.formValidateMessageMaxLength } },
    };
  }

  override async send() {
    // The returned gift holds both steps. The `required` rule matters here: with no amount
    // checked, `String` would store the text "undefined".
    const gift = GavrelVoucherServiceManager.setGiftData({
      amount: String(this.$('[name="amount"]:checked').val()),
      personalMessage: encodeURIComponent(String(this.$('[name="personalMessage"]').val())),
    });
    const { email } = gift.get('giftReceiver');
    // A gift to a telephone number has no address to compare and skips the request.
    if (email && (await this.during(isOwnAddress(email)))) this.showAlert(common.cannotSentGiftToYourself);
    else void reviewGift(gift);
  }
}
