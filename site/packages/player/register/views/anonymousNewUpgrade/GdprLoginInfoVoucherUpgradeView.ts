/*
 * Runs the sign-in page of a voucher player's upgrade, on top of AccountInfoView. The language is
 * picked in a popup instead of typed: chooseLanguage writes the label on the button and the code
 * into the named input, and getFields finds the label again from the kept code when the page is
 * rendered anew.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { ask } from 'site/js/utils/messages/ask';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { GdprLoginInfoVoucherUpgradeTmpl } from '../../templates/newVoucherUpgrade/GdprLoginInfoVoucherUpgradeTmpl';
import { AccountInfoView } from '../register/AccountInfoView';

const languages = mobileconfig.registrationLanguages.map(({ code, displayName }) => ({
  value: code,
  label: displayName,
}));

/** How somebody who played with a voucher will sign in from now on. */
export class GdprLoginInfoVoucherUpgradeView extends AccountInfoView {
  override place = 1;

  override events(): Record<string, (event: ViewEvent) => unknown> {
    // Spreads the inherited handlers first; without them the form would no longer keep its entries
    // on change.
    return { ...super.events(), 'click #language': this.chooseLanguage };
  }

  override getHeading() {
    return common.registrationHeader.loginInformation;
  }

  override getFields() {
    const { securityPrompt1, language } = this.entries;
    return GdprLoginInfoVoucherUpgradeTmpl({
      question: securityPrompt1,
      language: languages.find(({ value }) => value === language),
    });
  }

  /** The security question is no duty here. */
  override formOptions() {
    const options = super.formOptions();
    // The rules go for both question and answer, as one without the other would still hold the
    // player up.
    delete options.rules?.securityPrompt1;
    delete options.rules?.securityWord1;
    return options;
  }

  async chooseLanguage() {
    const question = { title: common.language, choices: languages, value: this.entries.language };
    const code = await this.during(ask('choice', question));
    const language = languages.find(({ value }) => value === code);
    // Closing the popup without a choice gives no code that matches, so the field stays as it was.
    if (!language) return;
    this.$('#language').text(language.label);
    this.$('[name="language"]').val(language.value);
    // Setting a value through val() fires no change event, so the entries would miss the new
    // language without this call.
    this.keepEntries();
  }
}
