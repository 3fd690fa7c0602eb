/*
 * Asks for two days in a form and hands them on as one range. Submitting either shows an error and
 * leaves the popup open, or answers and closes it.
 */
import { DateRangePopupTmpl } from 'site/js/templates/DateRangePopupTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';
import { BasePopupView, type PopupOptions } from './BasePopupView';

/** As the fields have them: "2026-03-01". */
interface DateRange {
  from: string;
  to: string;
}

interface DateRangeOptions extends PopupOptions {
  onAnswer?: (range: DateRange) => void;
}

declare module './BasePopupView' {
  interface PopupClasses {
    dateRange: DateRangeOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    dateRange: DateRange;
  }
}

/** A first and a last day, none of them in the future. */
export class DateRangePopupView extends BasePopupView<DateRangeOptions> {
  override popupType = 'centered';

  override getTemplate() {
    return DateRangePopupTmpl({
      today: commonutils.formatDate(Date.now(), common.dateFormats.myTransactionCustomDateFormat),
    });
  }

  override createEl() {
    super.createEl();
    // The listener goes on the form element itself, so the form must exist by now. `formSubmit`
    // calls `submit` with the view as `this`.
    this.formSubmit('form', this.submit);
  }

  submit() {
    const form = this.el.querySelector('form') as HTMLFormElement;
    const { startDate = '', endDate = '' } = Object.fromEntries(new FormData(form)) as Record<string, string>;
    // Compared as text, which is date order for this zero-padded, year-first form: "2026-03-09"
    // comes before "2026-03-10". The same day twice is a valid range.
    if (!form.checkValidity() || startDate > endDate) {
      this.addNotification(common.invalidDateRangeError, 'E');
      return;
    }
    this.options.onAnswer?.({ from: startDate, to: endDate });
    this.close();
  }
}
