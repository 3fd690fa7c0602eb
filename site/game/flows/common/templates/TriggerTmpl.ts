/*
 * Builds the form of a standing order: a switch, the caller's content, the acceptance of the
 * terms, and the buttons. ThresholdTmpl yields one piece of such content, an amount field with
 * preset buttons, and TriggerWaitingTmpl a placeholder for the page. TriggerEditor finds the
 * switch, the content, the save button and the presets by the names and attributes written here,
 * so the two must change together.
 */
import { deployment } from 'deployment';
import { html, type Markup } from 'site/js/utils/common/html';
import { stateName } from 'site/js/utils/common/states';
import { common } from 'site/nls/i18n';
import 'site/skin/choice.css';
import 'site/skin/trigger.css';

interface TriggerData {
  question: string;
  /**
   * Decides only how the form starts; later the checkbox, `inert` and `disabled` have to be
   * changed together on the page.
   */
  isEnabled: boolean;
  /** When something is bought, and what. */
  content: Markup;
  /**
   * Stands in the bottom bar, outside the part that turns inert.
   */
  total?: Markup;
}

/** A standing order: whether it holds, and below that what it does. */
export const TriggerTmpl = ({ question, isEnabled, content, total }: TriggerData) => html`
  <form class="trigger" novalidate>
    <label class="trigger__switch switch">
      <input type="checkbox" role="switch" name="triggerEnable"${isEnabled && html` checked`}>
      <span>${question}</span>
    </label>
    <div class="trigger__content" data-qb-selector="purchaseWizardAggregation"${!isEnabled && html` inert`}>
      ${content}
      <div class="option">
        <label class="checkbox">
          <input type="checkbox" name="acceptTandC">
          <span class="checkbox__text">${common.triggers.tAncC.replace('the [State]', stateName(deployment.state))}</span>
        </label>
      </div>
    </div>
    <div class="bottom-bar">
      ${total}
      <div class="wizard__buttons">
        <button type="button" class="btn btn--light" data-qb-selector="cancelBtn">${common.cancel}</button>
        <button type="submit" class="btn btn--gold" data-qb-selector="saveBtn"${!isEnabled && html` disabled`}>${common.save}</button>
      </div>
    </div>
  </form>`;

/** `amount` is what the field takes. */
interface Level {
  name: string;
  amount: number;
}

interface Threshold {
  instruction: string;
  /**
   * A click copies a level's amount into the input of the same `.option` block, so buttons and
   * field must stay inside one.
   */
  levels: readonly Level[];
  field: string;
  label: string;
  /**
   * The level buttons start unpressed, even if one of them has this amount.
   */
  amount?: number;
}

/** From which amount on something is bought: typed, or taken from a level. */
export const ThresholdTmpl = ({ instruction, levels, field, label, amount }: Threshold) => html`
  <div class="option">
    <p class="option__label">${instruction}</p>
    <div class="trigger__levels">
      ${levels.map((level) => html`<button type="button" class="choice" data-amount="${level.amount}" aria-pressed="false">${level.name}</button>`)}
    </div>
    <label class="input-group">
      <span class="input-group__label">${label}</span>
      <input class="input-group__field" name="${field}" type="text" inputmode="numeric" maxlength="10" autocomplete="off" enterkeyhint="go" value="${amount}">
    </label>
  </div>`;

export const TriggerWaitingTmpl = () => html`
  <div class="page" aria-busy="true">
    ${Array.from({ length: 3 }, () => html`<div class="card"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></div>`)}
  </div>`;
