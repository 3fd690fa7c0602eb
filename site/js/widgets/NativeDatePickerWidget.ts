/*
 * Opens the phone's own date picker for a text field and writes the chosen day back into it. The
 * start date is what was typed, or else the default; after that Android and iOS go separate ways,
 * each with its own options and its own kind of answer. Where neither picker is there,
 * showNativeDatePicker does nothing and the field stays a plain text field. The exported instance
 * is shared, and so is its lock against double taps.
 */
import dayjs from 'dayjs';
import { native } from 'site/js/native/native';
import { isIos, isPhone, platform } from 'site/js/native/platform';
import type { AndroidDatePicker } from 'site/js/native/shell';
import { common } from 'site/nls/i18n';

const tapTime = 500;
const oldestAge = 113;
const left = 384;
const { dateFormats } = common;

/**
 * Only the year is worked out, as in 2000 - 113 = 1887; month and day are today's.
 */
const yearsBefore = (year: number) => {
  const date = new Date();
  date.setFullYear(year - oldestAge);
  return date;
};

/**
 * A number is taken as it is, 0 included, because the type is tested and not the value. With
 * 'auto' a field 200 pixels below the top of the window gives 232.
 */
const topFor = (field: HTMLElement, position: 'auto' | number | undefined) => {
  if (typeof position === 'number') return position;
  // Offset on the page, less what is scrolled away: what the browser measures from.
  if (position === 'auto') return field.getBoundingClientRect().top + 32;
  return devicePixelRatio === 1 ? 285 : 305;
};

/** Lets a text field be filled by the phone's own date picker. */
class DatePicker {
  /** One tap opens one picker. */
  openingWidget = false;

  showNativeDatePicker(
    event: { target: EventTarget | null; preventDefault(): void },
    defaultDate: Date,
    maxDate: Date,
    position?: 'auto' | number,
  ) {
    const field = event.target as HTMLInputElement;
    // An empty field is turned into null, which dayjs holds to be invalid, so the picker opens on
    // the default date. An undefined value would mean today instead.
    const typed = dayjs(field.value || null);
    const date = typed.isValid() ? typed.toDate() : defaultDate;
    const picker = native.datePicker;
    if (platform() === 'Android' && picker && 'android' in picker) {
      this.#showOnAndroid(picker.android, field, date);
    } else if (isIos() && picker && 'ios' in picker) {
      event.preventDefault();
      const minDate = yearsBefore(defaultDate.getFullYear());
      picker.ios.show({ date, mode: 'date', minDate, maxDate, x: left, y: topFor(field, position) }, (chosen) => {
        // Nothing is chosen when the player cancels: the typed text stays, but the field still
        // loses the focus.
        if (chosen) this.setDate(chosen, field);
        field.blur();
      });
    }
  }

  getDatePickerFieldType() {
    return 'type="text"';
  }

  getDatePickerFieldClass() {
    return `class="${isPhone() && !isIos() ? 'mobipick' : 'nativedatepicker'}"`;
  }

  /** The day as the phone's calendar has it. */
  setDate(date: Date | string | number, field: HTMLInputElement) {
    const { nativeDatePickerWidget, nativeDatePickerWidgetIOS } = dateFormats;
    field.value = isPhone()
      ? dayjs(date).format(isIos() ? nativeDatePickerWidgetIOS : nativeDatePickerWidget)
      : new Date(date).toISOString().slice(0, 10);
  }

  #showOnAndroid(picker: AndroidDatePicker, field: HTMLInputElement, date: Date) {
    // The lock is released by the timer and not by the picker's answer, so a picker that is closed
    // without an answer can't block later taps.
    if (this.openingWidget) return;
    this.openingWidget = true;
    setTimeout(() => {
      this.openingWidget = false;
    }, tapTime);
    // This picker answers with finished text, which goes into the field as it is, without setDate.
    // It gets no minDate or maxDate, only the two flags for old and future dates.
    picker.show({ date, mode: 'date', allowOldDates: true, allowFutureDates: false }, (text) => {
      field.value = text;
      field.blur();
    });
  }
}

export const nativedatepickerwidget = new DatePicker();
