/*
 * Turns links that come from outside the app into a service call, a route change or a popup. Each
 * handler takes the whole url, picks out the parameters it needs and passes the work on to the
 * manager or package concerned. Gift codes, group ids and tokens are still encoded when they are
 * read and are decoded just before use. Packages that only some links need are imported when such
 * a link arrives.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { write } from 'site/externalServices/qb/js/utils/request';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { BaseModel } from 'site/js/models/BaseModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { decoded } from 'site/js/utils/common/urls';
import { loader } from 'site/js/utils/loader/Loader';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { BrowserOverlayPlugin } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { drawsOf } from 'site/packages/player/groupPlay/utils/drawsOf';
import { showLinkedPlayslip } from './linkedPlayslip';

/** The last part of a link that names an id, as one segment of a path; some links hold it encoded already. */
const linkId = (url: string) => {
  // Any piece that contains `id=` counts, and the last one wins. Cutting after the first `=` keeps
  // later ones: `id=a/b=` gives `a/b=`. Without such a piece the id is an empty string.
  const part = url
    .split(/[?&]/)
    .filter((text) => text.includes('id='))
    .at(-1);
  // Decoding first brings both spellings together: `a/b=` and `a%2Fb%3D` each end as `a%2Fb%3D`.
  // Encoding alone would turn the second into `a%252Fb%253D`.
  return encodeURIComponent(decoded(part?.slice(part.indexOf('=') + 1) ?? ''));
};

/** What links from outside open. */
export const ExternalUrlManager = {
  async activateAccount(url: string) {
    loader('show', common.activationOnGoing);
    try {
      // The id travels in the path, so the model and the body are empty.
      await write(new BaseModel(), 'ERROR.KTS.Activation', {
        url: `${mobileconfig.serviceHostExact}/api/v1/players/activate-account/${linkId(url)}`,
        dataType: 'text',
        data: '',
      });
      globalmessagenotifier.showInfo(common.accountActivated, common.successCallbackGenericTitle);
    } catch (error) {
      // Success and failure use the same kind of popup and differ in header and text. The loader
      // is hidden after either one.
      globalmessagenotifier.showInfo(UserError.textOf(error), common.failureCallbackGenericTitle);
    } finally {
      loader('hide');
    }
  },

  resetPassword(url: string) {
    navutils.redirect(`#player/resetPassword/newPassword/${linkId(url)}`);
  },

  /** ".../powerball.html" opens Powerball; a home page that is drawn only later goes on to the game too. */
  async launchGame(url: string) {
    // Needs a file extension of three or four word characters at the very end. `/lotto.html` gives
    // `lotto`, while `/lotto` or a link with a query after the file name gives nothing.
    const name = /(\w+)\.\w{3,4}$/.exec(url)?.[1];
    // Has to come before the lookup, so that a link arriving during the start does not miss a game
    // that is still to be registered.
    await gameflowconfigmanager.isLoaded();
    const game = name && gameconfigmanager.getGameConfiguration(name);
    if (!game) return;
    mobileapp.redirectAfterLoad = commonutils.getGamePageUrl(game.classname);
    navutils.redirect(mobileapp.redirectAfterLoad);
  },

  /** Somebody has sent money: the player takes it, or signs in first. */
  async receivedGift(url: string) {
    const code = commonutils.getAllUrlParams(url)['gift-code'];
    // A link without a code is dropped silently, before the gift package is loaded.
    if (!code) return;
    const { receiveGift } = await import('site/packages/player/gavrels/utils/receiveGift');
    await receiveGift(decoded(code));
  },

  async cancelReceivedGift(url: string) {
    const code = commonutils.getAllUrlParams(url)['gift-rejection-code'];
    if (!code) return;
    const { rejectGift } = await import('site/packages/player/gavrels/utils/receiveGift');
    await rejectGift(decoded(code));
  },

  /** Opens the details of an instant game; one that is not sold opens nothing. */
  async openRevealDetailsPage(url: string) {
    if (mobileconfig.convenience) return;
    const { id, versionId } = commonutils.getAllUrlParams(url);
    try {
      const { EinstantsCatalogUtils } = await import('site/game/einstants/utils/EinstantsCatalogUtils');
      const games = await EinstantsCatalogUtils.getCatalogItems(true);
      // Link parameters are strings, so the catalog's values are turned into strings for the
      // comparison. Both the id and the version must match; a link lacking either finds no game,
      // since `String` never returns undefined.
      const game = games.models.find(
        (one) => String(one.get('id')) === id && String(one.get('versionId')) === versionId,
      );
      if (game) messagebus.publish(EVENTS.LAUNCH_EINSTANT_GAME, game);
    } catch (error) {
      globalmessagenotifier.showError(error);
    }
  },

  /** A friend asks the player into a group. */
  async groupInvitationEvent(url: string) {
    const { groupId = '', token = '' } = commonutils.getAllUrlParams(url);
    try {
      const { model: group } = await externalservicemanager.getGroupDetails(decoded(groupId));
      // Its own `catch` keeps a failure here away from the outer one: the invitation is still
      // worth showing without draws, but not without its group.
      const draws = await drawsOf(group).catch(() => undefined);
      const createElTemplateParams = { group, draws, token: decoded(token) };
      messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'groupInvitation', createElTemplateParams });
    } catch (error) {
      globalmessagenotifier.showError(error);
    }
  },

  /** A new account is for somebody who is signed out. */
  async openRegistration(url: string) {
    const { rafToken } = commonutils.getAllUrlParams(url);
    if (session.isAuthenticated()) {
      const data = {
        header: common.registerAccount,
        body: common.registrationLoggedIn,
        confirmButtonLabel: common.menuNavLogOut,
      };
      // Nothing has changed up to here, so a player who declines keeps both the session and the
      // page.
      if (!(await ask('confirm', { data }))) return;
      // Awaited so that the registration opens only after the sign-out has finished.
      await session.logout();
    }
    // A link without a token leaves a token stored earlier in place.
    if (rafToken) mobileapp.registration.referToken = rafToken;
    navutils.redirect(mobileconfig.gdprEnabled ? '#player/newRegistration' : '#player/register');
  },

  /** The cashier asks for a payment with the phone's wallet. */
  async applePayEvent(url: string) {
    const { MobilePaymentManager } = await import('site/packages/player/mobilePayment/utils/MobilePaymentManager');
    await MobilePaymentManager.openLink(url);
  },

  closeCashierApp() {
    // The route changes first, so the account page is already the current one when the overlay
    // goes away. Nobody waits for the closing.
    navutils.redirect('#myAccount');
    void BrowserOverlayPlugin.close();
  },

  generateQRCode(url: string) {
    // The parameters go on undecoded, because `showLinkedPlayslip` decodes them itself and a
    // second pass could change a value.
    return showLinkedPlayslip(commonutils.getAllUrlParams(url));
  },
};
