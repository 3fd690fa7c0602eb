/*
 * Lists the facts of a subscription, with its plays where these can be shown, for both the popup
 * and the page. The subscription's own facts are gathered first and then either appended to those
 * of the wager or shown alone. An active subscription also gets the switch for continuous play,
 * whose name autoRenew is what both views listen to.
 */
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerDetailsTmpl } from 'site/game/common/templates/WagerDetailsTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { type Fact, factsOf } from 'site/game/common/utils/factsOf';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { isActive } from '../utils/subscriptionList';
import { drawDate } from './SubscriptionRowsTmpl';

/**
 * The wider type lets any status text be looked up; an unknown one gives undefined, which becomes
 * an empty value below.
 */
const renewals: Record<string, string | undefined> = common.subscriptionRenewalStatus;

const ofTheSubscription = (subscription: SubscriptionModel): Fact[] => {
  const { status = '', renewalStatus = '' } = subscription.attributes;
  return [
    [common.statusColon, status],
    [common.startDateColon, drawDate(subscription.getStartDate())],
    [common.endDateColon, drawDate(subscription.getEndDate())],
    [common.renewedStatusColon, renewals[renewalStatus] ?? ''],
    [common.ticketsColon, subscription.getTicketCount()],
    [common.purchaseTotalColon, dollars(Number(subscription.getPrice()))],
  ];
};

/** What was chosen, with the numbers; a running one can be told to go on at its end. */
export const SubscriptionDetailsTmpl = (subscription: SubscriptionModel) => {
  const { wager, autoRenew = false } = subscription.attributes;
  const game = gameconfigmanager.getGameConfiguration(subscription.getGameName());
  const facts = ofTheSubscription(subscription);
  // The last fact of the wager is dropped to make way for the subscription's: five from factsOf
  // leave four, and the six from above make ten. Without a wager or a game configuration only
  // those six are shown.
  return html`
    ${
      wager && game
        ? WagerDetailsTmpl({ wager, game, facts: [...factsOf({ wager, game }, autoRenew).slice(0, -1), ...facts] })
        : html`<dl class="facts">${facts.map(([label, value]) => html`<div><dt>${label}</dt><dd>${value}</dd></div>`)}</dl>`
    }
    ${
      isActive(subscription) &&
      html`<label class="switch"><input type="checkbox" role="switch" name="autoRenew" ${autoRenew && 'checked'}> <span>${common.cartContinuousPlay}</span></label>`
    }`;
};
