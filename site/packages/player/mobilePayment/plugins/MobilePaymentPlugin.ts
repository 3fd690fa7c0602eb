/*
 * Wraps the callback calls of the native wallet plugin in promises. Paying takes three calls in a
 * fixed order: the payment sheet gives the payment data, the transaction is reported as complete,
 * and the overlay is closed. Failures leave as plain strings that tell how far the payment came.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { isIos } from 'site/js/native/platform';
import type { NativePlugins, PaymentRequest } from 'site/js/native/shell';

type Failed = (reason?: unknown) => void;

type PaymentFailure = 'APPLEPAY_ERR_NOT_FINISHED' | 'APPLEPAY_ABANDONED';

type Plugin = NonNullable<NativePlugins['applePay']>;

/**
 * The plugin's two callbacks become the promise's own resolve and reject.
 */
const answerOf = <T>(call: (done: (value: T) => void, failed: Failed) => void) => new Promise<T>(call);
const closed = (plugin: Plugin) => new Promise<void>((resolve) => plugin.closeOverlay(resolve));

/** Pays with the phone's wallet: on iPhones only. */
export const MobilePaymentPlugin = {
  async isAvailable() {
    const plugin = native.applePay;
    if (!isIos() || !mobileconfig.enableApplePay || !plugin) return false;
    // A refusal by the plugin becomes false rather than a rejection, so callers need no catch for
    // it.
    return answerOf<void>((done, failed) => plugin.canMakePayments(done, failed)).then(
      () => true,
      () => false,
    );
  },

  /** Gives the token of the payment; rejects with a `PaymentFailure`. */
  async addFunds(amount: string, countryCode: string, currencyCode: string): Promise<unknown> {
    const plugin = native.applePay;
    if (!plugin) throw 'APPLEPAY_ABANDONED' satisfies PaymentFailure;
    const request: PaymentRequest = {
      items: [{ label: 'Value Load', amount }],
      merchantIdentifier: mobileconfig.merchant,
      currencyCode,
      countryCode,
      billingAddressRequirement: 'none',
      shippingAddressRequirement: 'none',
    };
    // Holds the name of the failure that would apply at this point. It changes once the payment
    // data is there: a closed sheet gives 'APPLEPAY_ABANDONED', a failing completion
    // 'APPLEPAY_ERR_NOT_FINISHED'.
    let failure: PaymentFailure = 'APPLEPAY_ABANDONED';
    try {
      const paymentData = await answerOf((done, failed) => plugin.makePaymentRequest(request, done, failed));
      failure = 'APPLEPAY_ERR_NOT_FINISHED';
      await answerOf<void>((done, failed) => plugin.completeLastTransaction('success', done, failed));
      return paymentData;
    } catch {
      console.log(`[MobilePaymentPlugin] ${failure}`);
      // Thrown bare and not as an Error, because MobilePaymentManager sends String(failure) as the
      // response code.
      throw failure;
    } finally {
      // Awaited, so the caller hears of success or failure only after the plugin has reported the
      // overlay closed.
      await closed(plugin);
    }
  },
};
