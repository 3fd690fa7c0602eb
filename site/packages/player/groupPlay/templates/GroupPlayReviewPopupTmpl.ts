/*
 * Shows a new group and its wager for a last look before the purchase. Facts about the group come
 * from the GroupModel, those about the plays from the WagerModel, and the game's display name from
 * the configuration. The player has to tick a box; the popup starts with its purchase button
 * disabled and the error text hidden, and changing either is up to the code that shows it.
 */
import { deployment } from 'deployment';
import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { dollars } from 'site/game/common/utils/costLabels';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { multiplierLabel } from '../utils/multiplierLabel';
import { avatarUrl } from '../utils/picture';
import { GroupAvatarTmpl } from './GroupAvatarTmpl';
import 'site/skin/purchase.css';

const texts = common.groupPlay;

export interface GroupReview {
  group: GroupModel;
  /** With its price. */
  wager: WagerModel;
}

const Fact = (label: string, value: string | number) => html`<div><dt>${label}</dt><dd>${value}</dd></div>`;

/**
 * The cast lets any string be looked up, though the texts may have no entry for it; then the
 * deployment's own value is shown instead of "undefined".
 */
const stateName = () => (common.states as Record<string, string>)[deployment.state] ?? deployment.state;

export const GroupPlayReviewPopupTmpl = ({ group, wager }: GroupReview) => {
  // May be missing. Then the game's name stays empty and the multiplier row is left out, as it is
  // for a lotto game.
  const game = gameconfigmanager.getGameConfiguration(wager.get('gameName'));
  // These defaults stand in for undefined only; a null would go through as it is. startDate has no
  // default and reaches formatDate unchanged.
  const { name = '', leader = '', type = '', maxMembers = 0, startDate, avatarId } = group.attributes;
  // Computed once and shown twice, as the cost of joining and as the total, so the two can't
  // differ. A wager without a price counts as 0.
  const amount = dollars(wager.get('price') ?? 0);
  // The start date is formatted in UTC because it is a day and not a moment: midnight UTC on the
  // 2nd would read as the 1st in any zone west of Greenwich.
  return html`
    <div class="popup__dialog purchase" id="groupPlayReviewTmpl">
      <h3 class="popup__title">${texts.reviewAndPurchase}</h3>
      ${GroupAvatarTmpl({ url: avatarUrl(avatarId), name, isLarge: true })}
      <p>${texts.groupName} <b>${name}</b></p>
      <h4 class="card__title">${texts.groupInfo}</h4>
      <dl class="facts">
        ${Fact(texts.groupCaptain, leader)}
        ${Fact(texts.groupType, type)}
        ${Fact(texts.maxNumberofPlayer, maxMembers)}
        ${Fact(texts.groupStartDate, commonutils.formatDate(startDate, common.dateFormats.groupPlayDateFormat, 'UTC'))}
        ${Fact(texts.groupJoiningCost, amount)}
      </dl>
      <h4 class="card__title">${texts.gameInfo}</h4>
      <dl class="facts">
        ${Fact(texts.gameName, game?.displayName ?? '')}
        ${Fact(texts.numberOfPlays, wager.get('rows')?.length ?? 0)}
        ${Fact(texts.numberOfDraws, wager.get('duration'))}
        ${game && !game.isLotto && Fact(multiplierLabel(game), wager.isPowerplay() ? common.yes : common.no)}
      </dl>
      <label class="checkbox">
        <input type="checkbox" data-qb-selector="confirmCheckbox">
        <span>${common.customControlMsg} ${stateName()}.</span>
      </label>
      <p class="input-error" data-qb-selector="confirmCheckboxErrorContainer" role="alert" hidden>${common.playslipAgeCondition}</p>
      <p class="purchase__total"><span>${common.total}</span> <b>${amount}</b></p>
      <div class="popup__actions">
        <button type="button" class="btn btn--gold btn--block" data-qb-selector="purchaseConfirm" disabled>${texts.confirmPurchase}</button>
        <button type="button" class="btn btn--text btn--block" data-qb-selector="cancelButton">${common.cancel}</button>
      </div>
    </div>`;
};
