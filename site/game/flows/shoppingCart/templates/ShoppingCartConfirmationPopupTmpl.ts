import { deployment } from 'deployment';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { dollars } from 'site/game/common/utils/costLabels';
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { html } from 'site/js/utils/common/html';
import { stateName } from 'site/js/utils/common/states';
import { common } from 'site/nls/i18n';
import 'site/skin/purchase.css';

export interface PurchaseOffer {
  /** Cents. */
  amount: number;
  /** Points that the purchase takes beside the amount. */
  cartPoints?: number;
  /** The player's points, where the purchase can be paid with them. */
  points?: number;
  /** There is no other way to pay. */
  paysWithPoints?: boolean;
  /** Of keno, whose one play is shown before it is bought. */
  wager?: WagerModel;
  /** Wagers of which the popup says for which draw they are. */
  drawn?: readonly GameWager[];
  /** Offers to keep the keno play among the favourites instead. */
  addToFavorites?: () => void;
  /** Something that is bought already is changed. */
  isEdit?: boolean;
}

/** One line for all wagers of a game that are for the same draw. */
const Draws = (drawn: readonly GameWager[]) => {
  const nameOf = ({ wager, game }: GameWager) => [game.displayName, wager.get('duration') > 1, wager.get('drawNames')];
  const lines = new Map(drawn.map((one) => [nameOf(one).join(), one]));
  return html`
    <dl class="facts">
      ${[...lines.values()].map((one) => html`<div><dt>${one.game.displayName}</dt><dd data-first-draw="${one.wager.cid}"></dd></div>`)}
    </dl>`;
};

const yesNo = (value?: boolean) => (value ? common.yes : common.no);

const KenoPlay = (wager: WagerModel) => {
  const [row] = wager.get('rows') ?? [];
  return html`
    <p class="purchase__numbers">${common.cartSelectedNumbers} <b>${row?.primary.map(({ number }) => number).join(', ')}</b></p>
    <dl class="facts">
      <div><dt>${common.consecutiveDraws}</dt><dd>${wager.get('duration')}</dd></div>
      <div><dt>${common.keno.playMultiplier}:</dt><dd>${yesNo(wager.get('multiplier'))}</dd></div>
      <div><dt>${common.keno.quickpicked}:</dt><dd>${yesNo(row?.primary[0]?.quickPick)}</dd></div>
    </dl>`;
};

const PointsOption = (points: number, amount: number, isFixed = false) => html`
  <label class="checkbox">
    <input type="checkbox" data-qb-selector="usePointsCheckbox" ${(isFixed || points < amount) && 'disabled'} ${isFixed && 'checked'}>
    <span>${common.purchaseWithPoints} ${points > 0 && html`${common.currentPointsBalance} ${points.toLocaleString('en-US')}`}</span>
  </label>
  ${points < amount && html`<p class="input-error" data-qb-selector="usePointsCheckboxErrorContainer">${common.rewards.youDontHaveEnoughPoints}</p>`}`;

export const ShoppingCartConfirmationPopupTmpl = ({
  amount,
  cartPoints = 0,
  points,
  paysWithPoints,
  wager,
  drawn = [],
  addToFavorites,
  isEdit,
}: PurchaseOffer) => html`
  <div class="popup__dialog purchase">
    <h3 class="popup__title">${common.confirmation}</h3>
    <div id="message" role="alert"></div>
    ${wager && KenoPlay(wager)}
    ${drawn.length > 0 && Draws(drawn)}
    ${addToFavorites && html`<button type="button" class="btn btn--light" data-qb-selector="addToFavorites">${common.addToFavorites}</button>`}
    ${points !== undefined && PointsOption(points, amount, paysWithPoints)}
    <label class="checkbox">
      <input type="checkbox" data-qb-selector="confirmCheckbox">
      <span>${common.customControlMsg} ${stateName(deployment.state)}.</span>
    </label>
    <p class="input-error" data-qb-selector="confirmCheckboxErrorContainer" role="alert" hidden>${common.playslipAgeCondition}</p>
    <p class="purchase__total" data-qb-selector="totalWrapper">
      <span>${common.total}</span>
      <b data-qb-selector="amount">${paysWithPoints ? html`${amount} ${common.points}` : html`${dollars(amount)}`}</b>
      ${cartPoints > 0 && html`<b data-qb-selector="pointsTotal">${cartPoints} ${common.points}</b>`}
    </p>
    <div class="popup__actions">
      <button type="button" class="btn btn--gold btn--block" data-qb-selector="purchaseConfirm" disabled>
        ${isEdit ? common.save : wager ? common.buyNow : common.confirmPurchase}
      </button>
      <button type="button" class="btn btn--text btn--block" data-qb-selector="cancelButton">${common.cancel}</button>
    </div>
  </div>`;
