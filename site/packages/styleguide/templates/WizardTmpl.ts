/*
 * Builds the styleguide section on the wager wizard from fixed markup: the header with jackpot and
 * steps, the rows that choose a way to play, the bar that adds plays, and the options of a draw.
 * One Part holds four Sample calls, and each gets a line that spells out the class structure,
 * followed by one or more html templates that show it. The stylesheets are imported for their
 * effect alone, so loading this module is what brings in the looks of these classes.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import { Part, Sample } from './SampleTmpl';
import 'site/skin/add-plays.css';
import 'site/skin/option.css';
import 'site/skin/play-choice.css';
import 'site/skin/wizard-header.css';
import 'site/skin/wizard-steps.css';

/**
 * The first argument of each Sample is text typed by hand, so a class renamed in the markup has to
 * be renamed there too. States are part of the markup as well: is-complete, is-active, is-selected
 * and aria-pressed are written in, and no handler here moves them when a button is pressed.
 */
export const WizardTmpl = () =>
  Part(
    'Building a wager',
    Sample(
      'wizard-header > img + wizard-header__jackpot + wizard-steps',
      html`
        <div class="wizard-header game--powerball">
          <img src="${gameImage('powerball')}" alt="Powerball">
          <div class="wizard-header__jackpot">
            <p class="wizard-header__label">Est. Jackpot</p>
            <p class="wizard-header__amount">$284 Million</p>
            <p class="wizard-header__date">Next Draw: Thu, Dec 24</p>
          </div>
          <ol class="wizard-steps">
            <li class="wizard-steps__step is-complete">Play Options</li>
            <li class="wizard-steps__step is-active">Add Plays</li>
            <li class="wizard-steps__step">Draw Options</li>
          </ol>
        </div>`,
    ),
    Sample(
      'play-choice (--gold) > icon + span + icon',
      html`<button type="button" class="play-choice">${icon('grid-3x3')}<span>My Numbers</span>${icon('chevron-right')}</button>`,
      html`<button type="button" class="play-choice play-choice--gold">${icon('dices')}<span>Quick Pick</span>${icon('chevron-right')}</button>`,
    ),
    Sample(
      'add-plays > add-plays__button + add-plays__shake',
      html`
        <div class="add-plays">
          <button type="button" class="add-plays__button">${icon('grid-3x3')}<span>Select Numbers</span></button>
          <button type="button" class="add-plays__button">${icon('dices')}<span>Quick Pick</span></button>
          <p class="add-plays__shake">${icon('vibrate')}<span>Shake</span></p>
        </div>`,
    ),
    Sample(
      'option > option__label + option__picker (is-selected) | segmented option__choice',
      html`
        <div class="option">
          <span class="option__label">Number of Draws:</span>
          <button type="button" class="option__picker is-selected"><span>2 DRAWS</span>${icon('chevron-down')}</button>
        </div>`,
      html`
        <div class="option">
          <span class="option__label">Add Power Play? <small>(Extra $1.00 per Play)</small></span>
          <div class="segmented option__choice">
            <button type="button" class="segmented__item" aria-pressed="true">YES</button>
            <button type="button" class="segmented__item" aria-pressed="false">NO</button>
          </div>
        </div>`,
    ),
  );
