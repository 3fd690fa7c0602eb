import { mobileconfig } from 'site/config/MobileConfig';
import { ApplePayModel, type ApplePayment } from 'site/externalServices/qb/js/models/ApplePayModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { decoded } from 'site/js/utils/common/urls';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { BrowserOverlayPlugin } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { messages } from 'site/nls/messages';
import { cashierOrigin } from 'site/packages/player/kelvra/utils/cashierAddress';
import { MobilePaymentPlugin } from '../plugins/MobilePaymentPlugin';
import { refreshBalance } from './refreshBalance';

const tests = {
  transactionId: (value) => value !== '',
  txAmount: (value) => !Number.isNaN(Number.parseFloat(value)),
  currencyId: (value) => value.length <= 3,
  countryId: (value) => value.length <= 2,
  sessionHash: (value) => value !== '',
  redirectorBase: (value) => decoded(value) === mobileconfig.cashierRedirectorBase,
} satisfies Record<string, (value: string) => boolean>;

/** What the cashier's link says, as it stands there. */
type Payment = Partial<Record<keyof typeof tests, string>>;

const isKnown = (name: string): name is keyof typeof tests => Object.hasOwn(tests, name);

/** Where the last payment has led; from there the player may go on to the next one. */
let returnPage: string | undefined;

/** Anybody can send a link: the cashier that asks for a payment lies over the app of its player. */
const isCashierOpen = () =>
  session.isAuthenticated() &&
  [cashierOrigin(), returnPage].some((address) => address && BrowserOverlayPlugin.showsSiteOf(address));

const account = '#myAccount';
const { failureCallbackGenericTitle } = common;

const tell = (text: string) => globalmessagenotifier.showAlert(text, failureCallbackGenericTitle, account);

const complete = async ({ transactionId, txAmount = '', countryId = '', currencyId = '', sessionHash }: Payment) => {
  const sent = { transactionId, txAmount, sessionHash, responseMessage: '' } as const;
  const payment: ApplePayment = await MobilePaymentPlugin.addFunds(txAmount, countryId, currencyId).then(
    (PKPaymentToken) => ({ ...sent, PKPaymentToken, responseCode: 'OK' }),
    (failure) => ({ ...sent, PKPaymentToken: null, responseCode: String(failure) }),
  );
  return new Promise<{ responseCode?: string; returnUrl?: string }>((resolve, reject) => {
    // A link cannot name another place than this one.
    new ApplePayModel(mobileconfig.cashierRedirectorBase, payment).save(null, {
      success: (_: unknown, reply = {}) => resolve(reply),
      error: reject,
    });
  });
};

const showReturnPage = (url = '') => {
  if (!/^https?:/i.test(url)) {
    navutils.redirect(account);
    return;
  }
  returnPage = url;
  BrowserOverlayPlugin.open(url, (event, reason) => {
    if (event === 'error') globalmessagenotifier.showAlert(html`${String(reason)}`, common.error, '#');
    if (event !== 'closed' && event !== 'notavailable') return;
    inBackground('MobilePaymentManager', refreshBalance());
    navutils.redirect(account);
  });
};

/** Loads money into the wallet by the phone's own way of paying, which the cashier asks for by a link. */
export const MobilePaymentManager = {
  /** A link that the cashier has not sent, or with anything that is not expected, starts no payment. */
  async openLink(url: string) {
    const parameters = commonutils.getAllUrlParams(url);
    const isValid = Object.entries(parameters).every(([name, value = '']) => isKnown(name) && tests[name](value));
    if (isValid && isCashierOpen()) {
      await MobilePaymentManager.handleApplePayPayment(parameters);
      return;
    }
    await BrowserOverlayPlugin.close();
    // The account asks a visitor to sign in, and that would take the alert's place.
    tell(common.deeplinkParamsError);
  },

  async handleApplePayPayment(payment: Payment) {
    await BrowserOverlayPlugin.close();
    try {
      const { responseCode = '', returnUrl } = await complete(payment);
      const texts: Record<string, string | undefined> = messages;
      if (responseCode === 'OK') showReturnPage(returnUrl);
      else tell(texts[responseCode] ?? common.confirmApplePayError);
    } catch {
      navutils.redirect(account);
      globalmessagenotifier.showAlert(common.confirmApplePayError, failureCallbackGenericTitle);
    }
  },
};
