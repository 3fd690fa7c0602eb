/*
 * Builds the header from the page's settings, the player and the site's configuration.
 * `HeaderTmpl` lays out the bar, the title and the balance row, and asks a small function for each
 * larger part; a part that has no place gives null or false instead of markup. The helpers stand
 * below the code that uses them, which works because they are called when a header is drawn, after
 * the module has loaded.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { dollars } from 'site/game/common/utils/costLabels';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { clean, html } from 'site/js/utils/common/html';
import type { PlayerData } from 'site/js/utils/session/Session';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';

interface HeaderData {
  settings: PanelSettings;
  /** Nobody is signed in without it. */
  player: PlayerData | null;
  /**
   * With it the header shows an icon in place of the name, money in place of points, and the
   * winnings as well.
   */
  voucherLogin: boolean;
  cartItemCount: number;
  isRefreshing: boolean;
}

export const HeaderTmpl = (data: HeaderData) => {
  const { settings, player } = data;
  // Governs the login button, the player's button and the balance row together. The cart does not
  // depend on it.
  const showsUser = !settings.hideUserbar && mobileconfig.allowLogin;
  // The login button is there by default: leaving `showLogin` out keeps it, and just an explicit
  // false removes it. An empty title draws no heading.
  return html`
    <div id="defaultHeader" class="header">
      <div class="header__bar">
        <div class="header__start">${Navigation(settings)}</div>
        <a href="#" id="header-center-logo" class="header__logo" aria-label="${common.menuNavHome}">
          <img class="qvs-logo-header" src="${image('qvs_header_logo')}" alt="">
        </a>
        <div class="header__end">
          ${showsUser && player && !settings.hidePlayerInfo && PlayerLink(player, data.voucherLogin)}
          ${showsUser && !player && settings.showLogin !== false && LoginButton()}
          ${Cart(data)}
          ${
            settings.headerFlowCancel &&
            html`<button type="button" class="header__text-button" data-qb-selector="headerFlowCancel">cancel</button>`
          }
          ${
            (settings.headerCancelFunction || settings.showHeaderCancelButton) &&
            html`<button type="button" id="headerCancelButton" class="header__button" data-qb-selector="closeBtn" aria-label="${common.close}">${icon('x')}</button>`
          }
        </div>
      </div>
      ${!!settings.title && html`<h1 class="header__title" id="headerTitle" tabindex="-1" data-qb-selector="headerTitle">${clean(settings.title)}</h1>`}
      ${showsUser && player && Balance(data, player)}
    </div>`;
};

/**
 * The back button needs an address. An empty string counts as one, undefined does not, and
 * `hideBackButton` overrules both.
 */
const Navigation = ({ showNav, backUrl, hideBackButton }: PanelSettings) => [
  backUrl !== undefined &&
    !hideBackButton &&
    html`<button type="button" id="headerBackButton" class="header__button" aria-label="${common.back}">${icon('chevron-left')}</button>`,
  showNav &&
    html`<span id="slideNav"><button type="button" id="slideNavButton" class="header__button" aria-label="navigation menu">${icon('menu')}</button></span>`,
];

const LoginButton = () => html`
  <span data-qb-selector="headerLoginButtonContainer">
    <button type="button" class="header__text-button" data-qb="loginModal">Login</button>
  </span>`;

const PlayerLink = ({ firstName = '' }: PlayerData, voucherLogin: boolean) =>
  voucherLogin
    ? html`<button type="button" class="header__button header__user" data-qb-selector="headerPlayer" aria-label="${common.ariaLabel.manageLimits}">${icon('user')}</button>`
    : html`
      <button type="button" class="header__player header__user" data-qb-selector="headerPlayer">
        ${icon('user')}<span id="userHeaderUsername">${capitalized(firstName)}</span>
      </button>`;

/**
 * 'ALEX' becomes 'Alex'. An empty name stays empty, as `charAt(0)` then gives an empty string.
 */
const capitalized = (name: string) => name.charAt(0).toUpperCase() + name.slice(1).toLowerCase();

/** With the cart switched off the playslips have a button of their own. */
const Cart = ({ settings, cartItemCount }: HeaderData) => {
  const { allowShoppingCart, convenience } = mobileconfig;
  if (allowShoppingCart) {
    // Undefined leaves the cart in place; it takes an explicit false or the hiding switch to
    // remove it.
    if (settings.showShoppingCart === false || settings.hideShoppingCartButton) return null;
    return html`
      <button type="button" id="headerCartButton" class="header__button">
        ${icon('shopping-cart')}<span class="sr-only">Shopping cart</span>${Badge(cartItemCount)}
      </button>`;
  }
  // Here the setting works the other way round: a page that sets `showShoppingCart` to true gets
  // no playslip button.
  if (!convenience || settings.showShoppingCart || settings.hideHeaderPlayslipHolderButton) return null;
  return html`
    <button type="button" id="headerPlayslipHolderButton" class="header__button" data-qb-apptype="convenience">
      ${icon('tickets')}<span class="sr-only">Playslip</span>${Badge(cartItemCount)}
    </button>`;
};

/**
 * At 0 the badge stays in the document and gets a class for the empty state. The count is written
 * twice, as an attribute and as text.
 */
const Badge = (count: number) => html`
  <span id="cartItemTotal" class="header__badge ${count === 0 && 'header__badge--empty'}" data-cartItemTotal="${count}">
    <span id="cartItemAmount">${count}</span><span class="sr-only"> items</span>
  </span>`;

const Balance = ({ settings, voucherLogin, isRefreshing }: HeaderData, player: PlayerData) => {
  const showsBalance = !settings.hideHeaderBalanceSection;
  const showsWinnings = voucherLogin && !settings.hideheaderWinningAmtSection;
  // With both parts hidden the row itself is left out, so no empty strip remains.
  if (!showsBalance && !showsWinnings) return null;
  return html`
    <div class="header__balance header__user">
      ${showsBalance && html`<div class="header__points" data-qb-selector="headerBalanceSection">${Points(player, voucherLogin, isRefreshing)}</div>`}
      ${
        showsWinnings &&
        html`<button type="button" class="header__points" data-qb-selector="headerWinningAmtSection">
          ${common.cashout}: <b id="userWinningAmount">${dollars(player.winningAmount ?? 0)}</b>
        </button>`
      }
    </div>`;
};

/**
 * Shows either points or money: points where rewards are on and the player did not sign in by
 * voucher. The refresh button comes with the points alone. Where wagering is allowed, the text
 * becomes a button.
 */
const Points = ({ accountModel, balance: cents }: PlayerData, voucherLogin: boolean, isRefreshing: boolean) => {
  const showsPoints = mobileconfig.allowRewards && !voucherLogin;
  // A balance that is undefined reads 'N/A', so it cannot be taken for an amount of zero.
  const balance = showsPoints
    ? html`
      <span data-qb-selector="headerBalancePoints">${common.prizeHeader} <b id="userHeaderPoints">${points(accountModel?.PointsBalance)}</b></span>
      <span data-qb-selector="headerBalancePoints">${common.drawPointsHeader} <b id="userHeaderDrawPoints">${points(accountModel?.PFDBalance)}</b></span>`
    : html`${common.balance}: <b>${cents === undefined ? unknown : dollars(cents)}</b>`;
  // `aria-disabled` tells screen readers that a refresh is running but keeps the button in the
  // focus order. It does not stop clicks by itself.
  return html`
    ${
      mobileconfig.allowWagering
        ? html`<button type="button" class="header__text-button" data-qb-selector="headerBalance">${balance}</button>`
        : balance
    }
    ${
      showsPoints &&
      html`
        <button type="button" id="headerRefreshButton" class="header__button" data-qb-selector="refreshButton" aria-label="Refresh points" aria-disabled="${isRefreshing ? 'true' : 'false'}">
          <span class="refresh-icon ${isRefreshing && 'rotating'}">${icon('refresh-cw')}</span>
        </button>`
    }`;
};

/** What the platform has not told yet. */
const unknown = 'N/A';

/**
 * The default covers undefined alone, which gives 'N/A', while null counts as 0. A number is
 * grouped, so 1300 becomes '1,300'.
 */
const points = (value: number | string | null = unknown) => commonutils.formatNumber(value ?? 0);
