/*
 * Builds the page of the playslip list from wagers paired with their games: a card with facts and
 * buttons for each, then a bar with the total. The buttons carry the client id of their wager, by
 * which the view finds the playslip again after a click. The cards read the price from the wager,
 * so it must be set before drawing.
 */
import { NoPlaysTmpl } from 'site/game/common/templates/NoPlaysTmpl';
import { WagerItemTmpl } from 'site/game/common/templates/WagerItemTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import type { Fact } from 'site/game/common/utils/factsOf';
import { type GameWager, totalOf } from 'site/game/common/utils/gameWagers';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

const isSubscription = ({ wager }: GameWager) => wager.get('originSource') === 'sub';

const factsOf = (playslip: GameWager): Fact[] => {
  const { wager, game } = playslip;
  const { duration, multiplier, drawStartDate, betType, drawNames } = wager.attributes;
  const date = commonutils.formatDate(drawStartDate, common.dateFormats.cartEstimateDateFormat);
  // The asterisk points to the subscription note below the facts: two draws read "2*" for a
  // subscription and "2" otherwise.
  const facts: Fact[] = [[common.cartNumberOfDraws, `${duration}${isSubscription(playslip) ? '*' : ''}`]];
  // Depends on the game and not on the wager, so a game with this option shows "No" when the
  // player left it out.
  if (game.i18n.megaplier) facts.push([`${game.i18n.megaplier}:`, multiplier ? 'Yes' : 'No']);
  facts.push([common.cartEstimatedDrawDate, date]);
  // A bet type without a label is shown by its raw name.
  if (betType) facts.push([`${common.playStyle}:`, wagerutils.getBetTypeLabel(wager, betType) ?? betType]);
  if (drawNames) facts.push([`${common.drawSelection}:`, drawNames.join(', ')]);
  if (game.hasStake) facts.push([`${common.drawCost}:`, dollars(wagerutils.calculateStake(wager))]);
  return facts;
};

const Playslip = (playslip: GameWager) => {
  const { wager, game } = playslip;
  const cost = dollars(wager.get('price') ?? 0);
  // The cost is part of the spoken button labels, which helps to tell apart two wagers of the same
  // game.
  const name = `${game.displayName} ${cost}`;
  return WagerItemTmpl({
    ...playslip,
    cost,
    isPlayslip: true,
    isUnfolded: true,
    facts: factsOf(playslip),
    more: isSubscription(playslip) && html`<p class="wager-item__detail">${common.playslipSubDisclosure}</p>`,
    actions: html`
      <button type="button" class="btn btn--light btn--small" data-qb-selector="generateQRCode" data-wager-cid="${wager.cid}">${icon('qr-code')} ${common.generateQRCode}</button>
      <button type="button" class="btn btn--icon" data-trigger="editWager" data-wager-cid="${wager.cid}" aria-label="${common.editTicket} ${name}">${icon('pencil')}</button>
      <button type="button" class="btn btn--icon" data-trigger="deleteWager" data-wager-cid="${wager.cid}" aria-label="${common.deleteLabel} ${name}">${icon('trash-2')}</button>`,
  });
};

/**
 * The button for all codes appears from two playslips upwards, as a single one has its own button.
 * An empty list shows a message instead of cards, but the bar with the total stays.
 */
export const DigitalPlayslipTmpl = (playslips: readonly GameWager[]) => html`
  <div class="page">
    ${
      playslips.length
        ? html`<ul class="wager-list">${playslips.map(Playslip)}</ul>`
        : NoPlaysTmpl('There are no playslips to show here.')
    }
    <div class="bottom-bar">
      <div class="bottom-bar__total"><span>${common.total}</span><b data-qb-selector="playTotal">${dollars(totalOf(playslips))}</b></div>
      ${
        playslips.length > 1 &&
        html`<button type="button" class="btn btn--gold" data-qb-selector="generateMultipleQRCodes">${t(common.generateMultipleQRCodesText, playslips.length)}</button>`
      }
    </div>
  </div>`;
