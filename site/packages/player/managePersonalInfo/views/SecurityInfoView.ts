/*
 * Lets the player replace the security question together with its answer. The base view reads and
 * saves the personal record. In between, a popup supplies the question and a first answer,
 * `chooseQuestion` puts them into the form, and `change` turns the form's entries into the
 * record's hint.
 */
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { securityQuestion } from 'site/packages/player/utils/securityQuestion';
import { SecurityInfoTmpl } from '../templates/SecurityInfoTmpl';
import { personalInfo } from '../utils/records';
import { type Entries, RecordPageView } from './RecordPageView';

/** The question that the player answers who has forgotten the password. */
export class SecurityInfoView extends RecordPageView<PersonalInfo> {
  readonly source = personalInfo;

  override events() {
    // The answer opens the popup only while it is read-only. Once a question is chosen the
    // selector no longer matches, and a click just places the cursor.
    return {
      'click #securityQuestion, #securityWord1[readonly]': this.chooseQuestion,
      'click [data-qb="tip"]': this.showTip,
    };
  }

  override getHeading() {
    return common.changeSecurityQuestion;
  }

  override getFields({ passwordHints }: PersonalInfo) {
    return SecurityInfoTmpl(passwordHints?.[0]?.securityQuestion?.question ?? '');
  }

  override rules() {
    return {
      rules: { securityWord1: { required: true, trimSpaces: true, maxlength: 255 } },
      messages: {
        securityWord1: { required: common.registrationAnwserReq, maxlength: common.registrationAnwserLen },
      },
    };
  }

  /**
   * The whole list gives way to this one pair, so an old answer cannot stay beside a new question.
   */
  override change(record: PersonalInfo, { securityQuestion, securityWord1 }: Entries) {
    record.passwordHints = [
      { securityQuestion: { question: securityQuestion }, securityAnswer: { answer: securityWord1 } },
    ];
  }

  /** A new question takes a new answer. */
  async chooseQuestion() {
    const chosen = await this.during(ask('securityQuestion', {}));
    // Closed without a choice, the popup leaves the form as it was.
    if (!chosen) return;
    this.$('#securityQuestion').text(securityQuestion(chosen.question));
    // The field holds the key of the question, such as 'securityQuestion.city', and that is what
    // gets saved; the line above shows its text.
    this.$('[name="securityQuestion"]').val(chosen.question);
    // Setting a value from a script raises no input event, so it is raised by hand for whatever
    // listens for edits.
    this.$('#securityWord1').prop('readonly', false).val(chosen.answer).trigger('input');
  }

  showTip() {
    const tip = { tipTitle: common.securityQuestion, tipInfo: common.securityInfoTooltip };
    messagebus.publish(EVENTS.OPEN_TOOL_TIP_POPUP, tip);
  }
}
