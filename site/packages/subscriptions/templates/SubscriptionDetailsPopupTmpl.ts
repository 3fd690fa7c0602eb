/*
 * Holds the two faces of the subscription popup: first the details with a button to copy or renew,
 * then the form that asks for the number of draws. Whether the subscription is active decides
 * between the words for copying and those for renewing. The names and data-qb marks in the markup
 * are what the popup view listens to and fills in, so they have to change together.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { isActive } from '../utils/subscriptionList';
import { SubscriptionDetailsTmpl } from './SubscriptionDetailsTmpl';

export const SubscriptionDetailsPopupTmpl = (subscription: SubscriptionModel) => html`
  <div class="popup__dialog">
    <h2 class="popup__title">${common.subscriptionDetails}</h2>
    <div id="message" role="alert"></div>
    <h3 class="card__title">${subscription.getFullGameName()}</h3>
    ${SubscriptionDetailsTmpl(subscription)}
    <div class="popup__actions">
      <button type="button" class="btn btn--primary btn--block" data-qb="copy">${isActive(subscription) ? common.copySubscription : common.renewSubscription}</button>
    </div>
  </div>`;

/** For how many draws the same plays are had once more, and what that costs. */
export const SubscriptionCopyTmpl = (subscription: SubscriptionModel) => {
  const present = subscription.get('wager')?.get('duration') ?? 1;
  const game = gameconfigmanager.getGameConfiguration(subscription.getGameName());
  const durations = game?.subscriptionRules.durations ?? [];
  // A game without configuration or durations still offers one choice, the present one: with none
  // listed and 26 draws played, the select holds just 26. If durations are listed but the present
  // one is not among them, no option is marked and the browser takes the first.
  const offered = durations.length ? durations : [present];
  const isCopy = isActive(subscription);
  // The cost stays empty here; the view writes it in after rendering and at each change of the
  // select. With mobileconfig.convenience there is no checkbox, and the view then reads continuous
  // play as off.
  return html`
    <form class="popup__dialog form" novalidate>
      <h2 class="popup__title">${subscription.getFullGameName()}</h2>
      <div id="message" role="alert"></div>
      <p>${t(isCopy ? common.subscriptionToCopy : common.subscriptionToRenew)}</p>
      <div class="input-group">
        <label class="input-group__label" for="subDuration">${common.howLong}</label>
        <select class="input-group__field" id="subDuration" name="subDuration">
          ${offered.map((draws) => html`<option value="${draws}"${draws === present && html` selected`}>${draws}</option>`)}
        </select>
      </div>
      ${!mobileconfig.convenience && html`<label class="switch"><input type="checkbox" role="switch" name="copyAutoRenew"> <span>${common.cartContinuousPlay}</span></label>`}
      <p class="card__head">${isCopy ? common.costToCopyCapital : common.costToRenewCapital} <b class="card__title" data-qb="cost" aria-live="polite"></b></p>
      <button type="submit" class="btn btn--gold btn--block">${mobileconfig.convenience ? common.addToDigitalPlayslip : common.addToCart}</button>
    </form>`;
};
