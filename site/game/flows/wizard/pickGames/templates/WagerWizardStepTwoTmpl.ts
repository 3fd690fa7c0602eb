/*
 * Builds the page on which a pick game's play type and time of draw are chosen. Both questions are
 * groups of radio buttons, filled from the values passed in, with the current one checked. The
 * small functions below the page build one choice each and are called by it when it is drawn.
 */
import type { BetType } from 'site/game/common/GameConfig';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { WayOnTmpl } from '../../templates/WayOnTmpl';
import 'site/skin/option.css';
import 'site/skin/play-type.css';
import 'site/skin/wizard.css';

/**
 * An absent betType or drawName matches no choice, so that group starts with nothing checked.
 */
interface PlayType {
  betTypes: readonly BetType[];
  /** What holds now. */
  betType?: string;
  drawName?: string;
}

/** Which digits have to match, and in which draws of the day. */
export const WagerWizardStepTwoTmpl = ({ betTypes, betType, drawName }: PlayType) => html`
  <div class="wizard">
    <h1 class="sr-only">Play Type</h1>
    <div data-qb-selector="fixed-transition-part"></div>
    <div class="wizard__options">
      <fieldset class="option">
        <legend class="option__label">${common.pleaseSelectBetType}:</legend>
        <div class="play-type option__choice">
          ${betTypes.map(({ id }) => BetTypeChoice(id, id === betType))}
        </div>
      </fieldset>
      <fieldset class="option">
        <legend class="option__label">${common.pleaseSelectBetTime}:</legend>
        <div class="segmented option__choice">
          ${['MIDDAY', 'EVENING', 'BOTH'].map((name) => DrawNameChoice(name, name === drawName))}
        </div>
      </fieldset>
    </div>
    <div class="bottom-bar">
      ${WayOnTmpl({ selector: 'next', text: common.continue })}
    </div>
  </div>`;

/**
 * The value keeps the id as it came, and just the visible name is reworded: "Straight/Box" is
 * sent, STR/BOX is read.
 */
const BetTypeChoice = (id: string, isChosen: boolean) => html`
  <label class="choice" data-qb-selector="betTypeButton">
    <input type="radio" name="betType" value="${id}" data-qb-selector="betType-${id}"${isChosen && t(' checked')}>
    ${BetTypeName(id)}
  </label>`;

const BetTypeName = (id: string) => {
  // The keys have to equal the ids letter for letter.
  const notes: Record<string, readonly [string, string]> = {
    Straight: ['Straight', '(Exact Order)'],
    Box: ['Box', '(Any Order)'],
    'Straight/Box': ['Str/Box', '($1 Only)'],
  };
  // An id without an entry is shown under its own name and gets no note: "Exotic" becomes EXOTIC.
  const [name = id, note] = notes[id] ?? [];
  return html`${name.toUpperCase()} ${note !== undefined && html`<small>${note}</small>`}`;
};

/**
 * The name is label, value and part of the id at once, so changing the wording would change the
 * value too. The comparison with drawName also depends on the capitals.
 */
const DrawNameChoice = (name: string, isChosen: boolean) => html`
  <label class="segmented__item" data-qb-selector="drawNameButton">
    <input type="radio" name="betName" id="betName-${name}" value="${name}"${isChosen && t(' checked')}>${name}
  </label>`;
