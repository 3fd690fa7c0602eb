/*
 * Builds the popup that lists unprocessed wagers, each with its play count, its price, its boards
 * and a button to retry it. The popup maps its wagers through Wager, which also receives the index
 * from that map.
 */
import { PlayCountTmpl } from 'site/game/common/templates/PlayCountTmpl';
import { PlayedNumbersTmpl } from 'site/game/common/templates/PlayedNumbersTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';

/**
 * The index is the wager's place in the array given to the popup, so a retry must be looked up in
 * that same array, in the same order: the third wager carries 2. The boards start hidden and their
 * button says so in `aria-expanded`; both have to be switched together.
 */
const Wager = ({ wager, game: { classname, displayName } }: GameWager, index: number) => {
  // A wager without boards counts as zero plays and gets an empty list.
  const boards = wager.get('boards') ?? [];
  return html`
    <li class="wager-item game--${classname}">
      <img src="${gameImage(classname)}" alt="${displayName}">
      <p class="wager-item__detail">${PlayCountTmpl(boards.length)}</p>
      <b class="wager-item__cost">${dollars(wager.get('price') ?? 0)}</b>
      <ul class="wager-item__boards" data-qb-selector="wager-details" hidden>
        ${boards.map(({ primarySelections = [], secondarySelections, quickpick }) =>
          PlayedNumbersTmpl({
            primary: primarySelections,
            secondary: secondarySelections,
            classname,
            isQuickPick: quickpick,
          }),
        )}
      </ul>
      <div class="wager-item__actions">
        <button type="button" class="btn btn--light btn--small" data-qb-selector="retry-wager" data-target-index="${index}">Retry</button>
        <button type="button" class="btn btn--text btn--small" data-qb-selector="wager-details-trigger" aria-expanded="false">Show Boards</button>
      </div>
    </li>`;
};

export const UnknownWagerRetryPopupTmpl = (wagers: readonly GameWager[]) => html`
  <div class="popup__dialog" id="wagerRetryPopup">
    <h3 class="popup__title">Unprocessed Wagers</h3>
    <p class="popup__text">${common.unknownWagerRetryPopupTxt}</p>
    <ul class="wager-list">${wagers.map(Wager)}</ul>
  </div>`;
