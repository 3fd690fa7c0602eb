/*
 * Renders the page on which a player joins a group and buys a share: a head handed in as ready
 * markup, the boards of the wager, a statement to confirm, and a bar with the price.
 */
import { deployment } from 'deployment';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { generateBoards } from 'site/game/common/templates/BallsSubTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

interface JoinGroup {
  head: Markup;
  wager: WagerModel;
}

/**
 * Falls back to the deployment's own value where the texts have no name for the state.
 */
const stateName = () => (common.states as Record<string, string>)[deployment.state] ?? deployment.state;

/**
 * On its own as well as in the form, so new numbers can be drawn into the numbers container while
 * the tick stays.
 */
export const BoardsTmpl = (wager: WagerModel) => generateBoards(wager, { action: 'QP' });

/**
 * The submit button only has the class btn--disabled, not the attribute, so it still takes clicks
 * and submits the form. Whoever handles the submit has to check the confirmation.
 */
export const JoinGroupTmpl = ({ head, wager }: JoinGroup) => html`
  ${head}
  <form class="page" data-qb-selector="form" novalidate>
    <div class="group-list" data-qb-selector="numbers">${BoardsTmpl(wager)}</div>
    <div class="card">
      <label class="checkbox">
        <input type="checkbox" name="confirmation">
        <span class="checkbox__text">I certify I am the registered user of this account, am 18 years of age or older, and am completing this transaction within the boundaries of the state of ${stateName()}.</span>
      </label>
    </div>
    <div class="bottom-bar">
      <p class="bottom-bar__total">Total <b data-qb-selector="total">${dollars(wager.get('price') ?? 0)}</b></p>
      <button type="submit" class="btn btn--gold btn--block btn--disabled" data-qb-selector="submitBtn">Purchase and Join the Group</button>
      <button type="button" class="btn btn--text btn--block" data-qb-selector="cancelBtn">Cancel</button>
    </div>
  </form>`;
