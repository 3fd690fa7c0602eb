import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import type { AnonymousVoucherModel } from 'site/externalServices/qb/js/models/AnonymousVoucherModel';
import { AnonymousVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/AnonymousVoucherServiceManager';
import type { StoredVoucher } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { tellOfUnanswered } from 'site/game/common/utils/buying/tellOfUnanswered';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { ErrorCodes } from 'site/packages/barcodeScanner/sdk/ErrorCodes';
import { ScanError } from 'site/packages/barcodeScanner/sdk/ScanError';
import { Symbology } from 'site/packages/barcodeScanner/sdk/Symbology';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { sampleVoucher } from './sampleVoucher';

/** How a guest has come: each is the name of the popup that greets. */
const voucherLoginModes = {
  NEW_VOUCHER_SCAN: 'voucherScanned',
  RETURNING_VOUCHER_BIG_BALANCE: 'voucherBigBalance',
  RETURNING_VOUCHER_SMALL_BALANCE: 'voucherSmallBalance',
} as const;

type Voucher = Pick<StoredVoucher, 'code' | 'rawcode'>;
type VoucherLoginMode = (typeof voucherLoginModes)[keyof typeof voucherLoginModes];

/** Where the text of the last scan stays. */
const lastScan = '_scanvoucher_pdf_raw';

const balance = () => session.getPlayerData()?.balance ?? 0;

const returningMode = () =>
  balance() < mobileconfig.bigBalanceThreshold
    ? voucherLoginModes.RETURNING_VOUCHER_SMALL_BALANCE
    : voucherLoginModes.RETURNING_VOUCHER_BIG_BALANCE;

/**
 * One that is almost used up does not become active again. The newest counts as the guest's own, so it is that even
 * where the phone's clock was put back.
 */
const remember = ({ code, rawcode }: Voucher) => {
  const { dateUsed = 0 } = AnonymousVoucherServiceManager.getGuestVoucher() ?? {};
  AnonymousVoucherServiceManager.addStoredVoucher({ code, rawcode });
  AnonymousVoucherServiceManager.updateStoredVoucher(code, {
    dateUsed: Math.max(Date.now(), dateUsed + 1),
    ...(balance() > mobileconfig.gameOverThreshold && { status: 'active' }),
  });
};

let isSigningIn = false;

/** When it fails nobody comes back as a guest who was not expected before: that would be with another voucher. */
const enter = async (code: string) => {
  const isExpected = store.get<boolean>(keptPlayer.guest) === true;
  session.voucherLogin();
  try {
    await session.login(code, deployment.accounts.voucherLoginPassword);
  } catch (error) {
    if (!session.playerData) {
      session.registeredLogin();
      store.set(keptPlayer.guest, isExpected);
    }
    throw error;
  }
};

/** A voucher that cannot be played with after all leaves nobody signed in. */
const validateAgain = async (model: AnonymousVoucherModel) => {
  try {
    await AnonymousVoucherServiceManager.validateVoucher(model);
  } catch (error) {
    await session.logout();
    throw error;
  }
  await session.loadPlayerAccount();
};

/**
 * Until the voucher has proved valid everything stays as it is. Then whoever was signed in is signed out first, so that
 * the guest does not get that player's cart.
 */
const signIn = async (voucher: Voucher, isWanted: () => boolean) => {
  let model = await AnonymousVoucherServiceManager.getVoucher(voucher.code);
  if (!model.isValidated()) model = await AnonymousVoucherServiceManager.validateVoucher(model);
  if (!isWanted()) throw new Error('Somebody else signs in, or has done so meanwhile.');
  if (session.playerData) await session.logout();
  await enter(voucher.code);
  store.remove(keptPlayer.typed);
  if (model.isActive()) await validateAgain(model);
  remember(voucher);
  messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
  tellOfUnanswered();
};

/** Playing with a paper voucher, whose code is as good as its money: it stands in no log. */
export const AnonymousUtils = {
  /** Keeps what was read from a voucher, and gives its code. */
  parsePDFResult(text: string): string | undefined {
    store.set(lastScan, text);
    return AnonymousUtils.lastScannedCode();
  },

  lastScannedCode: () => store.get<string>(lastScan)?.split('-')[1],

  /** Signs a voucher's guest in, if that is still wanted once the voucher has proved valid. Gives the popup that greets. */
  async login(voucher: Voucher, isScanned = false, isWanted = () => true): Promise<VoucherLoginMode> {
    isSigningIn = true;
    try {
      await signIn(voucher, isWanted);
    } finally {
      isSigningIn = false;
    }
    return isScanned ? voucherLoginModes.NEW_VOUCHER_SCAN : returningMode();
  },

  /** A guest who comes back goes on with the voucher used last, unless somebody signs in meanwhile. */
  async resume(isExpected: () => boolean) {
    const voucher = AnonymousVoucherServiceManager.getLastUsedVoucher();
    if (!voucher || isSigningIn) return;
    const popupClass = await AnonymousUtils.login(voucher, false, isExpected);
    // Whoever has begun to type a sign-in meanwhile goes on with it.
    if (mobileapp.currentPopup?.popupName !== 'login') messagebus.publish(EVENTS.OPEN_POPUP, { popupClass });
  },

  /** Scans a voucher, signs its guest in and greets. Of every failure the player has been told. */
  scanBarcode(): Promise<ScanEnd> {
    scanning ??= scan().finally(() => {
      scanning = undefined;
    });
    return scanning;
  },
};

type ScanEnd = 'signedIn' | 'cancelled' | 'failed';

/** A second tap waits for the same scan. */
let scanning: Promise<ScanEnd> | undefined;

const scan = async (): Promise<ScanEnd> => {
  try {
    const { data } = await BarcodeScannerPlugin.scan({ barcodeTypes: [Symbology.PDF417] });
    const rawcode = sampleVoucher(AnonymousUtils.lastScannedCode()) ?? data;
    const code = AnonymousUtils.parsePDFResult(rawcode);
    if (!code) {
      navutils.redirect('#');
      throw new UserError(common.voucherCodeCannotBeFound);
    }
    navmanager.reset();
    messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    const popupClass = await AnonymousUtils.login({ code, rawcode }, true);
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass });
    return 'signedIn';
  } catch (error) {
    if (error instanceof ScanError && error.code === ErrorCodes.CANCELLED) return 'cancelled';
    globalmessagenotifier.showError(error);
    return 'failed';
  }
};
