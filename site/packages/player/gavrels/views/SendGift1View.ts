/*
 * Collects the receiver's name and either an e-mail address or a telephone number, typed or picked
 * from the contacts. A valid form stores them in the shared gift data and leads to the second
 * step. That data also feeds the template, so coming back to this step finds the earlier entries.
 */
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { ContactPickerPlugin } from 'site/js/utils/plugins/ContactPickerPlugin';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { SendGift1Tmpl } from '../templates/SendGift1Tmpl';
import { SendGiftStepView } from './SendGiftStepView';

/**
 * These selectors also tell the two fields apart: `pickContact` compares its argument with them,
 * and the rules name the other field by them.
 */
const email = '[name="receiverEmail"]';
const number = '[name="receiverNumber"]';

/** Without the country's own prefix. A number of another country keeps its prefix, and is refused with it. */
const nationalNumber = (text: string) => text.replace(/[^\d+]/g, '').replace(/^(\+1|001)/, '');

/** Who gets the gift. */
export class SendGift1View extends SendGiftStepView {
  protected override readonly backUrl = '#gavrels';

  /**
   * Adds to the step's own handlers; without the spread the tips would stop working.
   */
  override events() {
    return {
      ...super.events(),
      'click [data-qb-selector="pickEmail"]': () => this.pickContact(email),
      'click [data-qb-selector="pickNumber"]': () => this.pickContact(number),
    };
  }

  handleChangePage() {
    if (session.isSelfExcluded) messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
    else void this.changePage();
  }

  override getTemplate() {
    const { giftReceiver } = GavrelVoucherServiceManager.getGiftData().attributes;
    return SendGift1Tmpl(giftReceiver, ContactPickerPlugin.isAvailable());
  }

  override formOptions() {
    // Evaluated at each check, so a field is required just while the other is empty. With both
    // empty, both are required; with both filled, neither is, and `onlyOneField` objects instead.
    const isAlone = (other: string) => ({ depends: () => !this.$(other).val() });
    const either = { required: common.emailOrPhoneNumberIsRequired, onlyOneField: common.onlyEmailOrPhoneAllowed };
    return {
      showsWhetherValid: true,
      rules: {
        receiverName: { required: true },
        receiverEmail: { required: isAlone(number), email: true, onlyOneField: [number] },
        receiverNumber: {
          required: isAlone(email),
          exactMaskedLength: true,
          validUsNumber: true,
          maskedInputDigits: true,
          onlyOneField: [email],
        },
      },
      messages: {
        receiverEmail: either,
        receiverNumber: {
          ...either,
          exactMaskedLength: common.personalInfoRangelength,
          maskedInputDigits: common.validUsNumberRequired,
        },
      },
    };
  }

  /** One receiver takes the place of the other. */
  async pickContact(field: string) {
    const contact = await this.during(ContactPickerPlugin.pick());
    // Nothing in the form has been touched at this point, so the entries survive a pick that
    // yields no contact.
    if (!contact) {
      this.showAlert(common.cannotGetSelectedContact);
      return;
    }
    const name = this.$('[name="receiverName"]');
    // A name that is already there is kept. `||` rather than `??`, because an empty display name
    // should also give way to the formatted one.
    if (!name.val()) name.val(contact.displayName || contact.name?.formatted || '');
    const address = contact.emails?.[0]?.value ?? '';
    // "+1 202-555-0143" first becomes "+12025550143" and then "2025550143". A contact without a
    // number gives an empty text.
    const telephone = nationalNumber(contact.phoneNumbers?.[0]?.value ?? '');
    // The field that was not picked is emptied, or `onlyOneField` would refuse the pair.
    this.$(email).val(field === email ? address : '');
    this.$(number).val(field === number ? telephone : '');
    // Setting a value by code fires no event, so listeners have to be told, and both fields are
    // checked again since their rules depend on each other.
    this.$(`${email}, ${number}`).trigger('input').valid();
  }

  override async send() {
    GavrelVoucherServiceManager.setGiftData({
      receiverName: encodeURIComponent(this.#entry('receiverName')),
      receiverEmail: this.#entry('receiverEmail'),
      receiverNumber: this.#entry('receiverNumber'),
    });
    this.redirect('#gavrels/send/2');
  }

  #entry(name: string) {
    return String(this.$(`[name="${name}"]`).val());
  }
}
