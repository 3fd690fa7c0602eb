/*
 * Draws the page of saved playslips: a list with a total and buttons below it, or a hint when
 * there are none. Each playslip goes through the shared `WagerItemTmpl`, which gets extra facts, a
 * button to view the code and buttons to edit or delete. The templates only build markup and
 * change no state.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { NoPlaysTmpl } from 'site/game/common/templates/NoPlaysTmpl';
import { WagerItemTmpl } from 'site/game/common/templates/WagerItemTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { type Fact, factsOf } from 'site/game/common/utils/factsOf';
import { type GameWager, totalOf } from 'site/game/common/utils/gameWagers';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

const PlayslipTmpl = (playslip: GameWager, isNew: boolean) => {
  const { wager, game } = playslip;
  // The buttons carry this id in `data-wager-cid`, which tells a click handler which wager is
  // meant.
  const { cid } = wager;
  // A wager without a price is shown as costing 0. The same text also ends the delete button's
  // label, which tells apart two plays of one game at different prices.
  const cost = dollars(wager.get('price') ?? 0);
  // A retailer's terminal sells the draws that the code names and renews nothing.
  const subscriptionFacts: Fact[] = wager.get('originSource') === 'sub' ? [[common.cartContinuousPlay, common.no]] : [];
  return WagerItemTmpl({
    ...playslip,
    cost,
    isNew,
    isPlayslip: true,
    facts: [...factsOf(playslip), ...subscriptionFacts],
    body: html`<button type="button" class="btn btn--light btn--small" data-qb-selector="showPlayslipPopupForWager" data-wager-cid="${cid}">${icon('qr-code')} ${common.viewPlayslip}</button>`,
    actions: html`
      <button type="button" class="btn btn--icon" data-qb-selector="editTicket" data-wager-cid="${cid}" aria-label="${common.editTicket}">${icon('pencil')}</button>
      <button type="button" class="btn btn--icon" data-trigger="deleteWager" data-wager-cid="${cid}" aria-label="${common.deleteLabel} ${game.displayName} ${cost}">${icon('trash-2')}</button>`,
  });
};

interface Playslips {
  /**
   * Shown in the order given, with no sorting here.
   */
  playslips: readonly GameWager[];
  /** Ids of those that the player has not seen here yet. */
  unseen: readonly (number | undefined)[];
}

/**
 * The total and the buttons are drawn only when there is at least one playslip. A playslip is
 * marked as new when its `playslipId` is among `unseen`. Both buttons for the whole list share one
 * `data-qb-selector`: only `data-popup` sets the first apart, and it appears just when
 * `allowMultiWagerQRCode` is on.
 */
export const PlayslipHolderTmpl = ({ playslips, unseen }: Playslips) => html`
  <div class="page">
    <h1 class="page__title" tabindex="-1">${common.menuNavPlayslips}</h1>
    ${
      playslips.length
        ? html`
          <ul class="wager-list">${playslips.map((playslip) => PlayslipTmpl(playslip, unseen.includes(playslip.wager.get('playslipId'))))}</ul>
          <div class="bottom-bar bottom-bar--side-by-side">
            <div class="bottom-bar__total"><span>Total</span><b data-qb-selector="playTotal">${dollars(totalOf(playslips))}</b></div>
            ${
              mobileconfig.allowMultiWagerQRCode &&
              html`<button type="button" class="btn btn--light" data-qb-selector="showPlayslipPopupForCart" data-popup="qCode">Playslip</button>`
            }
            <button type="button" class="btn btn--gold" data-qb-selector="showPlayslipPopupForCart">${t(common.viewAllPlayslips)}</button>
          </div>`
        : NoPlaysTmpl('You currently do not have any saved playslips.', common.addPlayslip)
    }
  </div>`;
