/*
 * Lets the player pick a language from those set up for registration and saves it to the player
 * profile. The field is filled through a dialog: `selectLanguage` updates the visible name and the
 * stored code together, and `change` later reads the code.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { PlayerProfile } from 'site/externalServices/qb/js/models/PlayerProfileModel';
import { ChosenFieldTmpl } from 'site/js/templates/FieldTmpl';
import { ask } from 'site/js/utils/messages/ask';
import { common } from 'site/nls/i18n';
import { playerProfile } from '../utils/records';
import { type Entries, RecordPageView } from './RecordPageView';

/**
 * A function, so the list is read from the configuration on each use and not once at loading.
 */
const choices = () =>
  mobileconfig.registrationLanguages.map(({ code, displayName }) => ({ value: code, label: displayName }));

/** In which language the lottery writes to the player. */
export class ManageLanguageView extends RecordPageView<PlayerProfile> {
  readonly source = playerProfile;

  override events() {
    return { 'click #language': this.selectLanguage };
  }

  override getHeading() {
    return common.language;
  }

  override getFields({ language = '' }: PlayerProfile) {
    // An unknown or missing language shows the name of the first choice, while the field keeps the
    // stored code.
    const present = choices().find(({ value }) => value === language) ?? choices()[0];
    return ChosenFieldTmpl({ name: 'language', label: common.language, value: language, text: present?.label ?? '' });
  }

  override change(record: PlayerProfile, { language }: Entries) {
    record.language = language;
  }

  /**
   * Goes straight back, without the base class's own ending.
   */
  override async onSaved() {
    this.redirect(this.backUrl);
  }

  async selectLanguage() {
    const field = this.$('[name="language"]');
    const question = { title: common.language, choices: choices(), value: String(field.val()) };
    const language = await this.during(ask('choice', question));
    // A dismissed dialog or the same language leaves the field alone and triggers no `input`.
    if (!language || language === field.val()) return;
    // Falls back to the code itself if no name is found for it.
    this.$('#language').text(choices().find(({ value }) => value === language)?.label ?? language);
    field.val(language).trigger('input');
  }
}
