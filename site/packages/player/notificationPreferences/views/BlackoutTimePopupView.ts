/*
 * Asks for a start and an end time in a popup and hands them to onAnswer as two clock strings. The
 * template draws the fields from the options, and confirm reads them back by position. The module
 * declarations make the popup and its answer known to the shared types as blackoutTime.
 */
import type { Blackout } from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { type BlackoutQuestion, BlackoutTimePopupTmpl } from '../templates/BlackoutTimePopupTmpl';
import { clockTime } from '../utils/communicationPreferences';

type BlackoutAnswer = Omit<Blackout, 'enabled'>;

interface BlackoutTimeOptions extends PopupOptions, BlackoutQuestion {
  onAnswer?: (answer: BlackoutAnswer) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    blackoutTime: BlackoutTimeOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    blackoutTime: BlackoutAnswer;
  }
}

/** From when to when no messages come. It may run past midnight. */
export class BlackoutTimePopupView extends BasePopupView<BlackoutTimeOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click [data-qb="clearAll"]': this.clearAll };
  }

  override getTemplate() {
    return BlackoutTimePopupTmpl(this.options);
  }

  override createEl() {
    super.createEl();
    this.formSubmit('form', this.confirm);
  }

  /**
   * Only fills in zeros; nothing is answered before confirm. setBlackout stores two midnights as a
   * blackout that is not enabled.
   */
  clearAll() {
    this.$('input').val(0);
  }

  confirm() {
    // The fields must stand in this order in the template. Anything but digits is dropped and an
    // empty field counts as 0, so '22', '30', '5', '75' become 22:30 and 06:15.
    const [startHours = 0, startMinutes = 0, endHours = 0, endMinutes = 0] = this.$('input')
      .toArray()
      .map((field) => Number((field as HTMLInputElement).value.replace(/\D/g, '')));
    this.options.onAnswer?.({
      startTime: clockTime(startHours, startMinutes),
      endTime: clockTime(endHours, endMinutes),
    });
    this.close();
  }
}
