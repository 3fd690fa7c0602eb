/*
 * Supplies what happens at the end of a registration or upgrade: an ending sends the entries to
 * the platform, may then sign the player in or renew the session, and finally greets with a page
 * or popup. `register` and `upgrade` do the sending and are shared between endings, while the
 * greeting sets them apart. The flow's entries live in the walk kept by
 * `RegistrationStateManager`, so a greeting that needs a name from them has to read it before
 * `resetAll`.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { ConsentsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/consents/ConsentsServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { html } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { GroupPlayInviteManager } from 'site/packages/player/groupPlay/js/GroupPlayInviteManager';
import type { Ending } from './endFlow';
import type { RegistrationData } from './RegistrationData';
import { RegistrationStateManager } from './RegistrationStateManager';
import { signInBy } from './signIn';
import { okHome, readWelcome } from './WelcomePopupContent';
import { watchPoints } from './watchPoints';

const { cms } = mobileconfig;

/**
 * Gives back the platform's sentence, which `registered` shows as its greeting; a missing or null
 * one becomes `undefined`.
 */
const register = async (entries: RegistrationData) => {
  const { Replystatus } = await externalservicemanager.registerPlayer({ ...entries, syncHeader: true });
  // This comes after the request on purpose: when the request is rejected the line is not reached,
  // and the token is still there for the next try.
  mobileapp.registration.referToken = undefined;
  return Replystatus ?? undefined;
};

/**
 * The billing state falls back to the mailing state with `||`, so an empty string counts as not
 * given: '' and 'KS' send 'KS'. An `undefined` answer means that there is no sentence to show.
 */
const upgrade = async (entries: RegistrationData) => {
  await externalservicemanager.upgradePlayer({
    ...entries,
    billing_state: entries.billing_state || entries.state,
    hasVoucher: session.anonymousVoucherLogin,
  });
  return undefined;
};

/** Whoever played with a voucher does not need it any more: it goes when its key has gone with the request. */
const upgradeGuest = async (entries: RegistrationData) => {
  // A rejected upgrade leaves the function here, before the voucher is touched, so the guest can
  // go on playing with it.
  await upgrade({ ...entries, syncHeader: true });
  // Looked up before the sign-in that follows in `upgradedFromVoucher`, while the session still
  // counts as a guest's. For a player without a voucher login this is falsy and nothing is
  // deleted.
  const voucher = session.anonymousVoucherLogin && StoredVouchers.getGuestVoucher();
  if (voucher) StoredVouchers.deleteStoredVoucher(voucher.code);
  return undefined;
};

/** The new account's greeting is the platform's own sentence; the player signs in later. */
export const registered: Ending = {
  send: register,
  // The name is taken out before `resetAll` drops the entries. The reply goes through `html`,
  // which escapes it, so 'Please <sign in>.' appears as text and not as a tag. The redirect waits
  // until the popup is closed.
  greet({ walk, reply }) {
    const { firstName } = walk.entries;
    RegistrationStateManager.resetAll();
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'fullWelcome',
      createElTemplateParams: {
        firstName,
        contentModel: { contentBody: reply && String(html`${reply}`), contentButton: okHome },
      },
      onClose: () => navutils.redirect('#'),
    });
  },
};

/** A registration has no place for consents: those given are saved as soon as there is an account. */
const saveConsents = async ({ consents = [] }: RegistrationData) => {
  // One after the other, so the first failure ends the loop and the consents behind it are not
  // sent. Consents that are not enabled are left out, and without consents the loop does nothing.
  for (const consent of consents.filter(({ enabled }) => enabled)) {
    await ConsentsServiceManager.updateConsent({ ...consent, nextVersion: null, new: null, updateDate: Date.now() });
  }
};

export const registeredAndSignedIn: Ending = {
  isReported: true,
  send: register,
  // Consents need a signed-in player, so the sign-in comes first. When it fails, `signInBy` has
  // already reset the flow and told the player, and `false` is passed on. Failing consents are
  // just logged, because the account and the session exist by then.
  async enter(entries) {
    if (!(await signInBy('email')(entries))) return false;
    await saveConsents(entries).catch(() => console.log('[endings] the consents could not be saved'));
    return true;
  },
  checksConnection: true,
  // The redirect goes first and the popup opens over the new page once its content has been read.
  // The name comes from the session, since `resetAll` has dropped the entries by then.
  // `takeInvitationMessage` is called while the popup is being asked for, and its result serves as
  // the callback.
  async greet({ connection }) {
    navutils.redirect(connection ? '#player/managepersonalinfo/mobile' : '#');
    RegistrationStateManager.resetAll();
    watchPoints();
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    const contentModel = await readWelcome(cms.endPoints.fullRegistrationWelcomePopup);
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'fullWelcome',
      createElTemplateParams: { firstName: session.getPlayerData()?.firstName, contentModel },
      onSubButtonCallback: GroupPlayInviteManager.takeInvitationMessage(),
    });
  },
};

/** What a better account allows comes with new tokens. */
const renewSession = async () => {
  // The tokens have to be replaced before the player and the access list are loaded, so that both
  // belong to the upgraded account. A failure in one of these steps rejects, which leaves the flow
  // unfinished and open to another try.
  const { response } = await externalservicemanager.reauthorize();
  session.renewTokens(response);
  await session.loadPlayerInfo();
  await session.loadAccessList();
  return true;
};

/**
 * Used after both newer upgrades. The player stays on the page behind the popup until its cancel
 * callback leads home.
 */
const greetUpgraded = async () => {
  RegistrationStateManager.resetAll();
  const contentModel = await readWelcome(cms.endPoints.upgradeWelcomePopup);
  messagebus.publish(EVENTS.OPEN_POPUP, {
    popupClass: 'accountUpgraded',
    createElTemplateParams: { contentModel },
    cancelCallback: () => navutils.redirect('#'),
  });
};

export const upgraded: Ending = {
  isReported: true,
  send: upgrade,
  enter: renewSession,
  greet: greetUpgraded,
};

export const upgradedFromVoucher: Ending = {
  isReported: true,
  send: upgradeGuest,
  enter: signInBy('username'),
  greet: greetUpgraded,
};

const { registrationConfirmation } = common;

/** The greeting of the older flows, with what a new player may do next. */
const invitation = {
  subHeader: registrationConfirmation.welcomeMessage,
  contentBody: registrationConfirmation.body,
  contentTip: registrationConfirmation.reminder,
  contentButton: { label: registrationConfirmation.addFundsButton, href: '#player/depositAmount' },
  subButton: { label: registrationConfirmation.rejection, href: '' },
};

/** Players who can only be found by their mobile phone have one more page to confirm. */
const greetOrConfirm =
  (confirmPage: string): Ending['greet'] =>
  ({ walk, connection }) => {
    // The entries are kept here, because the confirm page is a step of the same flow and its
    // ending still works with them. The paths below are final and reset.
    if (connection === 'MOBILE') {
      navutils.redirect(confirmPage);
      return;
    }
    const { firstName } = walk.entries;
    RegistrationStateManager.resetAll();
    navutils.redirect('#');
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'fullWelcome',
      createElTemplateParams: { firstName, contentModel: invitation },
    });
  };

/**
 * Unlike `greetOrConfirm` this resets in both cases, as no page of the flow follows. A player
 * whose connection is still 'MOBILE' goes on to the page for the phone number instead of seeing
 * the success message.
 */
const greetConfirmed: Ending['greet'] = ({ connection }) => {
  RegistrationStateManager.resetAll();
  if (connection === 'MOBILE') {
    navutils.redirect('#player/managepersonalinfo/mobile');
    return;
  }
  messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
  globalmessagenotifier.showInfo(
    common.messagePlayerRegistrationRegisterSuccessful,
    common.successCallbackGenericTitle,
    '#player/managePayments/addCard',
  );
};

/**
 * The account page and the confirm page share this sending and signing in, and differ in their
 * greeting.
 */
const registration = { isReported: true, send: register, enter: signInBy('email'), checksConnection: true };

export const classicRegistration: Ending = { ...registration, greet: greetOrConfirm('#player/register/confirm') };
export const confirmedRegistration: Ending = { ...registration, greet: greetConfirmed };

const classic = {
  isReported: true,
  send(entries: RegistrationData) {
    // Changes the entries themselves and not a copy, so the sign-in by username that follows uses
    // the same spelling as the upgrade: 'Ana.Rivera' becomes 'ana.rivera' for both.
    entries.username = entries.username?.toLowerCase();
    return upgradeGuest(entries);
  },
  enter: signInBy('username'),
  checksConnection: true,
};

export const classicUpgrade: Ending = { ...classic, greet: greetOrConfirm('#player/upgrade/confirm') };
export const confirmedUpgrade: Ending = { ...classic, greet: greetConfirmed };
