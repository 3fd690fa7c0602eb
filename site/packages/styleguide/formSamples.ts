/*
 * Shows a sample form with masked input, a state picker and the usual rules for required fields.
 * The state is chosen in a popup, whose answer goes both to the visible button and to the field
 * that the form checks. Sending is only a wait.
 */
import { mask } from 'site/js/utils/common/mask';
import { ask } from 'site/js/utils/messages/ask';
import type { BaseView } from 'site/js/views/BaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { common } from 'site/nls/i18n';
import { FormsTmpl } from './templates/FormsTmpl';

const states: Record<string, string> = common.states;
const phone = { required: true, trimSpaces: true, validUsNumber: true, exactMaskedLength: true };
const partOfDate = { required: true, trimSpaces: true, digits: true };

/** A form that answers as all forms do; it sends nothing. */
export const formSamples = {
  Tmpl: FormsTmpl,
  start(page: BaseView) {
    mask(page.$('#guidePhone'), '000-000-0000');
    page.$('#guideState').on('click', async ({ currentTarget }) => {
      const choices = Object.entries(states).map(([value, label]) => ({ value, label }));
      const field = page.$('[name="state"]');
      const state = await ask('choice', { title: 'Select State', choices, value: String(field.val()) });
      // Without an answer the earlier choice stays.
      if (!state) return;
      // The button shows the full name, while the field holds the short key.
      currentTarget.textContent = states[state] ?? '';
      // Setting a value by script fires no event, so "input" is triggered for whatever listens to
      // the field.
      field.val(state).trigger('input');
    });
    new FormWidget(page.$('#guideForm'), {
      rules: {
        firstName: { required: true, trimSpaces: true },
        dobMM: partOfDate,
        dobDD: partOfDate,
        dobYYYY: partOfDate,
        state: 'required',
        phone,
        gender: 'required',
      },
      groups: { DateofBirth: 'dobMM dobDD dobYYYY' },
      // Resolves after one second, long enough to see how the form behaves while it is sending.
      send: () => page.during(new Promise((resolve) => setTimeout(resolve, 1000))),
      onFailure: (error) => page.showError(error),
    });
  },
};
