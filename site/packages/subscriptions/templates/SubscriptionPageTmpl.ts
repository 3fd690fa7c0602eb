/*
 * Lays out the page of one subscription: its title, the card with the details and, where a copy
 * can be made, the button for it. The empty status paragraph is where the view reports a saved
 * change.
 */
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { isActive } from '../utils/subscriptionList';
import { SubscriptionDetailsTmpl } from './SubscriptionDetailsTmpl';
import { SubscriptionsWaitingTmpl } from './SubscriptionRowsTmpl';

/** Without a subscription while it is on its way. */
export const SubscriptionPageTmpl = (subscription?: SubscriptionModel) => {
  if (!subscription)
    return html`<div class="page"><h1 class="page__title">${common.subscription}</h1>${SubscriptionsWaitingTmpl()}</div>`;
  // This can be false, a configuration or undefined, so Boolean() below makes a plain yes or no of
  // it. The configuration is required because the view needs it to find the wizard's route.
  const canCopy = isActive(subscription) && gameconfigmanager.getGameConfiguration(subscription.getGameName());
  return html`
    <div class="page">
      <h1 class="page__title">${subscription.getFullGameName()}</h1>
      <section class="card">${SubscriptionDetailsTmpl(subscription)}<p role="status"></p></section>
      ${Boolean(canCopy) && html`<button type="button" class="btn btn--light btn--block" data-qb-selector="copySubscription">${common.copySubscription}</button>`}
    </div>`;
};
