import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import { PlayCountTmpl } from 'site/game/common/templates/PlayCountTmpl';
import { PlayedNumbersTmpl } from 'site/game/common/templates/PlayedNumbersTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage, image } from 'site/skin/images';

type Fact = [label: string, value: string | number];

const yesNo = (flag: boolean | undefined) => (flag ? common.yes : common.no);

/** What was chosen for the playslip beside its numbers. */
const factsOf = ({ wager, game }: GameWager): Fact[] => {
  const facts: Fact[] = [[common.numberOfDrawsColon, wager.get('duration')]];
  if (game.isPickGame) {
    facts.push([common.wagerType, wager.get('betType') ?? ''], [common.drawTime, wager.get('drawNames')?.[0] ?? '']);
  } else if (game.isKeno) {
    const { multiplierKeno = '', QXkeno = '', DQXkeno = '' } = game.i18n;
    facts.push(
      [`${multiplierKeno}:`, yesNo(wager.get('multiplier'))],
      [`${QXkeno}:`, yesNo(wager.get('trevix'))],
      [`${DQXkeno}:`, yesNo(wager.get('doubleTrevix'))],
    );
  } else if (game.i18n.megaplier) facts.push([`${game.i18n.megaplier}:`, yesNo(wager.get('multiplier'))]);
  if (game.isPowerball) facts.push(['Double Play:', yesNo(wager.get('doubleplay'))]);
  // A retailer's terminal sells the draws that the code names and renews nothing.
  if (wager.get('originSource') === 'sub') facts.push([common.cartContinuousPlay, common.no]);
  return facts;
};

export const SavedPlayTmpl = ({ primary, secondary }: WagerRow, classname: string) => {
  const faces = (numbers: WagerRow['primary']) => numbers.map(({ number }) => Number(number));
  return PlayedNumbersTmpl({
    primary: faces(primary),
    secondary: faces(secondary),
    classname,
    isQuickPick: [...primary, ...secondary].every(({ quickPick }) => quickPick),
  });
};

const PlayslipTmpl = (playslip: GameWager, isNew = false) => {
  const { wager, game } = playslip;
  const { cid } = wager;
  const price = dollars(wager.get('price') ?? 0);
  return html`
    <li class="wager-item game--${game.classname} ${isNew && 'is-new'}" data-qb-selector="wagerItem">
      <img src="${gameImage(game)}" alt="${game.displayName}">
      <div>
        <b class="wager-item__title">${game.displayName}</b>
        <p class="wager-item__detail">${PlayCountTmpl(wager.get('rows')?.length ?? 0)}</p>
      </div>
      <b class="wager-item__cost" data-qb-selector="wager-item-cost">${price}</b>
      <div class="wager-item__boards" id="details-${cid}" data-qb-selector="wager-details" hidden>
        <ul data-qb-selector="wager-boards"></ul>
        <dl class="facts">${factsOf(playslip).map(([label, value]) => html`<div><dt>${label}</dt><dd>${value}</dd></div>`)}</dl>
      </div>
      <div class="wager-item__actions">
        <button type="button" class="btn btn--light btn--small" data-qb-selector="showPlayslipPopupForWager" data-wager-cid="${cid}">${icon('qr-code')} ${common.viewPlayslip}</button>
        <button type="button" class="btn btn--text btn--small" data-qb-selector="wager-details-trigger" data-wager-cid="${cid}" aria-expanded="false" aria-controls="details-${cid}"><span data-qb-selector="toggleLabel">${common.showDetails}</span></button>
        <button type="button" class="btn btn--icon" data-qb-selector="editTicket" data-wager-cid="${cid}" aria-label="${common.editTicket}">${icon('pencil')}</button>
        <button type="button" class="btn btn--icon" data-trigger="deleteWager" data-wager-cid="${cid}" aria-label="${common.deleteLabel} ${game.displayName} ${price}">${icon('trash-2')}</button>
      </div>
    </li>`;
};

/** By the prices at which the playslips were saved. */
const totalOf = (playslips: readonly GameWager[]) =>
  playslips.reduce((total, { wager }) => total + (wager.get('price') ?? 0), 0);

interface Playslips {
  playslips: readonly GameWager[];
  /** Ids of those that the player has not seen here yet. */
  unseen: readonly (number | undefined)[];
}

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
        : html`
          <section class="empty-state">
            <img class="empty-state__picture" src="${image('playslips-empty')}" alt="">
            <p class="empty-state__text">You currently do not have any saved playslips.</p>
            <button type="button" class="btn btn--gold" data-qb-selector="showAllGamesPopup">${common.addPlayslip}</button>
          </section>`
    }
  </div>`;
