/*
 * Turns subscriptions into rows of a list, and supplies what stands in for them: placeholders
 * while they load, a sentence when the group is empty, and the games on offer for a player who has
 * none. The caller's hasPages decides whether a row is a link to a page or a button that carries
 * the id. Both carry the id encoded, so one with a slash, such as a/b, becomes a%2Fb and stays a
 * single part of the address. For dates only an empty string counts as unknown; a time of 0 is
 * formatted like any other.
 */
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { dollars } from 'site/game/common/utils/costLabels';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';

/** Of a draw whose time is not known yet the page says so. */
export const drawDate = (time: number | '') =>
  time === '' ? common.dateNotAvailable : commonutils.formatDate(time, common.subscriptionDateFormat);

/** Where the details open over the list, it is about how the subscriptions stand; else about whether they go on. */
const Face = (subscription: SubscriptionModel, hasPages: boolean) => {
  const { status, autoRenew } = subscription.attributes;
  // Without a configuration only the picture is left out; names, dates and price come from the
  // subscription itself.
  const game = gameconfigmanager.getGameConfiguration(subscription.getGameName());
  // With hasPages, an active subscription that renews shows the word for yes in capitals, while an
  // expired one has no such line at all. Without hasPages every row shows its status instead,
  // whatever it is.
  return html`
    ${game && html`<img class="list__picture" src="${gameImage(game)}" alt="">`}
    <span class="list__main">
      <span class="list__title">${subscription.getFullGameName()}</span>
      ${!hasPages && html`<span class="list__detail">${common.statusColon} ${status}</span>`}
      <span class="list__detail">${common.startDateColon} ${drawDate(subscription.getStartDate())}</span>
      <span class="list__detail">${common.endDateColon} ${drawDate(subscription.getEndDate())}</span>
      <span class="list__detail">${common.ticketsColon} ${subscription.getTicketCount()}</span>
      <span class="list__detail">${common.purchaseTotalColon} <b>${dollars(Number(subscription.getPrice()))}</b></span>
      ${hasPages && status === 'ACTIVE' && html`<span class="list__detail">${common.continuousPlayColon} ${(autoRenew ? common.yes : common.no).toUpperCase()}</span>`}
    </span>
    ${icon('chevron-right')}`;
};

/** Each row opens its subscription: on a page where it has one, else where it stands. */
export const SubscriptionRowsTmpl = (
  subscriptions: readonly SubscriptionModel[],
  { group, hasPages }: { group: string; hasPages: boolean },
) =>
  subscriptions.length
    ? html`
      <ul class="list">
        ${subscriptions.map((subscription) => {
          const id = encodeURIComponent(String(subscription.id));
          return html`
            <li>
              ${
                hasPages
                  ? html`<a class="list__row" href="#player/mytransactions/subscription/detail/${id}">${Face(subscription, true)}</a>`
                  : html`<button type="button" class="list__row" data-subscription="${id}">${Face(subscription, false)}</button>`
              }
            </li>`;
        })}
      </ul>`
    : html`<p class="card">${common.subscriptionNone1} ${group} ${common.subscriptionNone2} ${common.lotteryAccount}</p>`;

/** For who has none yet. */
export const NewGameSubscriptionTmpl = () => html`
  <p class="card">${common.subscriptionNone}</p>
  <ul class="list">
    ${gameconfigmanager
      .getAllGames()
      .filter(({ canSubscribe }) => canSubscribe)
      .map(
        (game) => html`
          <li>
            <button type="button" class="list__row newGameSubscription" data-href="#game/${game.classname}/wizard/0">
              <img class="list__picture" src="${gameImage(game)}" alt="">
              <span class="list__main list__title">${game.displayName}</span>
              <span class="list__detail">${common.subscribeNow}</span>${icon('chevron-right')}
            </button>
          </li>`,
      )}
  </ul>`;

/**
 * Three empty rows in the classes of the real list, so that little moves when the rows arrive. The
 * page of a single subscription uses them too, and aria-busy tells a screen reader that the
 * content is still loading.
 */
export const SubscriptionsWaitingTmpl = () => html`
  <ul class="list" aria-busy="true">
    ${Array.from({ length: 3 }, () => html`<li><div class="list__row"><span class="list__main"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></span></div></li>`)}
  </ul>`;
