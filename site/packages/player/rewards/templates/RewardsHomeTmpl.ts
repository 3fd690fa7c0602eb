/*
 * Holds the markup of the rewards start page: a place for the points and links to the other pages.
 * The page is drawn first with that place empty, and LoyaltyTmpl fills it afterwards, first as a
 * placeholder and then with the figures.
 */
import type { Loyalty } from 'site/externalServices/qb/js/models/LoyaltyModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { type IconName, icon } from 'site/skin/icons';
import 'site/skin/rewards.css';

const texts = common.rewards;

/**
 * The first item is the end of the route: webEntry makes the link #player/rewards/webEntry. It
 * must match a registered route.
 */
const ways: readonly (readonly [page: string, sign: IconName, text: string])[] = [
  ['loyaltyHistory', 'receipt', texts.loyaltyHistory],
  ['webEntry', 'ticket', texts.webEntry],
  ['createVouchers', 'gift', texts.createVouchers],
  ['viewVouchers', 'tickets', texts.viewVouchers],
  ['inviteFriend', 'users', texts.inviteAFriend],
  ['voucherValidation', 'circle-check', texts.voucherValidation],
];

/**
 * The section is aria-live, so screen readers announce the points when they arrive later.
 */
export const RewardsHomeTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${texts.myRewards}</h1>
    <section class="rewards__points" data-qb="loyalty" aria-live="polite"></section>
    <nav class="rewards__ways" aria-label="${texts.myRewards}">
      ${ways.map(([page, sign, text]) => html`<a class="rewards__way" href="#player/rewards/${page}">${icon(sign)}<span>${text}</span></a>`)}
    </nav>
  </div>`;

/** With the shape of it until it is there. A player may have no level yet. */
export const LoyaltyTmpl = (loyalty?: Loyalty) => {
  // No argument means that the points are still loading, which is not the same as having 0 points.
  if (!loyalty) return html`<span class="skeleton skeleton--card" aria-busy="true"></span>`;
  // The level is put in lowercase only when there is one, so a missing level cannot fail; "Gold"
  // would give the class rewards__level--gold. Without a next level both lines about it are left
  // out.
  const { points, allTimePoints, level, nextLevel, pointsToChangeLevel } = loyalty;
  return html`
    <div class="card rewards__summary">
      <p><span>${texts.availablePoints}:</span> <b class="rewards__available">${commonutils.formatNumber(points)}</b></p>
      <p><span>${texts.allTimePoints}:</span> <b>${commonutils.formatNumber(allTimePoints)}</b></p>
      ${
        !!level &&
        html`<p class="rewards__level rewards__level--${level.toLowerCase()}">${icon('trophy')}<span><b>${level}</b> ${texts.member}</span></p>`
      }
      ${
        !!nextLevel &&
        html`
          <p><span>${texts.nextLevel}:</span> <b>${nextLevel}</b></p>
          <p><span>${texts.pointsToChangeLevel}:</span> ${pointsToChangeLevel}</p>`
      }
    </div>`;
};
