/*
 * Draws the form that starts a game from typed folders and parameters. The page template puts the
 * remembered games on top when there are any, then the fixed fields, then a fieldset with one
 * control for each entry of `fields`. It keeps no state: the view hands in what was entered and
 * later reads the form back through the `name` of the controls, so a changed name here also
 * changes the key that the game is started with.
 */
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import type { TestParameters } from '../../utils/EinstantTestConfigProvider';
import { i18n } from '../nls/i18n';
import type { ParameterField } from '../utils/testParameters';

interface TestPage {
  recent: readonly TestParameters[];
  entered: TestParameters;
  fields: readonly ParameterField[];
  /**
   * Whether the further parameters are in sight; it sets both the tick of the checkbox and the
   * `hidden` of the fieldset.
   */
  showsAll: boolean;
}

/**
 * A game is known by its folder alone, which is the value as well as the text of its option. The
 * first option has an empty value, which stands for no choice.
 */
const RecentTmpl = (recent: readonly TestParameters[], chosen = '') => html`
  <div class="input-group">
    <label class="input-group__label" for="recentConfig">${i18n.recentConfigs}</label>
    <select class="input-group__field" id="recentConfig" name="recentConfig">
      <option value="">${common.select}</option>
      ${recent.map(({ urlGameFolder: folder = '' }) => html`<option value="${folder}" ${folder === chosen && 'selected'}>${folder}</option>`)}
    </select>
  </div>`;

/**
 * A record arrives as indented JSON of several lines, so it gets a textarea; a single-line input
 * would drop the line breaks. Anything else fits the common field.
 */
const ParameterTmpl = ({ name, value, isRecord }: ParameterField) =>
  isRecord
    ? html`
        <div class="input-group">
          <label class="input-group__label" for="${name}">${name}</label>
          <textarea class="input-group__field" id="${name}" name="${name}" rows="9" spellcheck="false">${value}</textarea>
        </div>`
    : FieldTmpl({ name, label: name, value, inputmode: 'email' });

/**
 * `configUrl` gets no value because it is never kept among the entered parameters. `ticketId` may
 * have become a number when the form was read, hence the `String`. Hiding the fieldset leaves its
 * controls in the form, so what they hold outlasts the toggling.
 */
export const TestPageTmpl = ({ recent, entered, fields, showsAll }: TestPage) => html`
  <div class="page">
    <form id="einstantsTestPageForm" class="form" novalidate aria-label="${i18n.basicParameters}">
      ${recent.length > 0 && RecentTmpl(recent, entered.urlGameFolder)}
      ${FieldTmpl({ name: 'configUrl', label: 'configUrl', inputmode: 'email' })}
      ${FieldTmpl({ name: 'urlGameFolder', label: 'urlGameFolder', value: entered.urlGameFolder, inputmode: 'email' })}
      ${FieldTmpl({ name: 'urlPindleFolder', label: 'urlPindleFolder', value: entered.urlPindleFolder, inputmode: 'email' })}
      ${FieldTmpl({ name: 'ticketId', label: 'ticketId', value: String(entered.ticketId ?? ''), inputmode: 'email' })}
      <label class="checkbox"><input type="checkbox" name="additionalParamsControl" value="no" ${showsAll && 'checked'}> ${i18n.sendAdditionalParameters}</label>
      <fieldset id="additionalParams" class="form input-group" ${!showsAll && 'hidden'}>
        <legend class="input-group__label">${i18n.additionalParameters}:</legend>
        ${fields.map(ParameterTmpl)}
      </fieldset>
      <button type="submit" id="einstantsTestPageFormSubmit" class="btn btn--primary btn--block">${common.load}</button>
      <button type="button" id="getConfigBtn" class="btn btn--light btn--block">${common.loadConfigFile}</button>
      <button type="button" id="addCustomParameter" class="btn btn--light btn--block">${common.addCustomParameter}</button>
      <button type="button" id="clearLocalStorage" class="btn btn--danger btn--block">${common.clearLocalStorage}</button>
    </form>
  </div>`;
