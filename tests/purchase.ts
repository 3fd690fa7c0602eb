import Backbone from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import { showUnanswered } from 'site/game/common/utils/buying/showUnanswered';
import { interception, type Registration } from 'site/js/mock/Interception';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { expect, onTestFinished, vi } from 'vitest';
import { silenceGamePage } from './gamePage';
import { startGames } from './games';
import { startOffline } from './offline';
// The code of popups and receipts is there from the start, so that no test waits for it.
import 'site/game/common/views/AddPaymentSourcePopupView';
import 'site/game/flows/shoppingCart/views/DrawGameReceiptView';
import 'site/game/flows/shoppingCart/views/ShoppingCartConfirmationPopupView';
import 'site/game/flows/shoppingCart/views/ShoppingCartReceiptView';

export const popup = () => document.querySelector('.popup:not([aria-hidden])');

/** On a busy machine a popup takes its time. */
const patience = { timeout: 5000 };

export const shows = (text: string) => vi.waitFor(() => expect(popup()?.textContent).toContain(text), patience);
export const tap = (name: string) => $(`[data-qb-selector="${name}"]`).trigger('click');
export const tick = (name: string) => $(`[data-qb-selector="${name}"]`).prop('checked', true).trigger('change');

export const confirmPurchase = async () => {
  await shows(common.confirmation);
  tick('confirmCheckbox');
  tap('purchaseConfirm');
};

/** Money in cents, and points. */
export const wealth = async () => {
  await session.loadPlayerAccount();
  const { balance, accountModel } = session.getPlayerData() ?? {};
  return [balance, accountModel?.PointsBalance];
};

/** Demo leaves, comes back, and hears of what was bought without an answer. */
export const signInAgain = async () => {
  await session.logout(true);
  navutils.redirect('#');
  await session.login('Demo', 'sunshine');
  await showUnanswered();
};

/** The player leaves while this request is on its way, and the next one signs in. The answer tells whether that has happened. */
export const leaveDuring = (verb: Registration['verb'], path: string, body: object) => {
  let hasLeft = false;
  const reply = async () => {
    hasLeft = true;
    await session.logout(true);
    await session.login('LowBalanceUser', 'sunshine');
    return { body };
  };
  interception.register({ verb, path, isOn: () => !hasLeft, reply });
  return () => hasLeft;
};

/** The platform itself does not know any more what became of the wager that was bought last. */
export const unsettleLastWager = () => {
  const [order] = ledger.of().orders;
  const [item] = order?.items ?? [];
  if (!order || !item) throw new Error('Nothing was bought.');
  order.status = 'PENDING';
  Object.assign(item, { status: 'PENDING', data: JSON.stringify({ ...JSON.parse(item.data), status: 'UNKNOWN' }) });
};

/** The games are on sale, popups open, and nobody is signed in. Gives the switches for the platform's failures. */
export const startSelling = () => {
  silenceGamePage();
  const switches: typeof mobileconfig.dynamicMockLoader = {};
  mobileconfig.dynamicMockLoader = switches;
  mobileconfig.transactionPollingStartingDelay = 1;
  startOffline();
  startGames();
  Backbone.history.start({ silent: true });
  // Those of the sign-in and the upgrade are only asked for.
  messagebus.subscribe(EVENTS.OPEN_POPUP, popupviewmanager, popupviewmanager.openPopup);
  onTestFinished(async () => {
    popupviewmanager.getCurrentPopup()?.close();
    await session.logout(true);
  });
  return switches;
};
